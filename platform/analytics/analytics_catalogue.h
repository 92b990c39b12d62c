/*
 * Supplies compile-time texts for analytics calls, plus two small value types that wrap a text and
 * compare by it. An event takes its name from the first struct and its parameter keys from the
 * second, as when AdMediationService logs AD_REQUESTED with PLACEMENT and AD_FORMAT; the third
 * struct holds texts for values. Nothing here keeps state or checks which keys go with which
 * event. Constant and text often differ in wording, so a search in reports has to start from the
 * text.
 */
#pragma once
#include <QString>

// The catalogue of what the client reports: names of events, of their parameters, and fixed values. The texts are what
// reaches the analytics service; reports over years rely on them as they stand.
namespace Platform {

// The constants are plain texts of one type, so the compiler does not notice when a parameter key
// or a fixed value is passed where an event name belongs.
struct Events {
    // Both consent texts contain "terms", which the constants leave out; they are still separate
    // from the tutorial's terms_and_conditions events.
    static constexpr QLatin1String ATT_ACCEPTED{"att_terms_accepted"};
    static constexpr QLatin1String ATT_DISPLAYED{"att_terms_displayed"};
    // The three printing events turn the words around: SHARE_PRINTING_AGENT is sent as
    // "print_shares_agent". The common prefix to filter by is "print_shares_".
    static constexpr QLatin1String SHARE_PRINTING_PORTFOLIO{"print_shares_portfolio"};
    static constexpr QLatin1String SHARE_PRINTING_AGENT{"print_shares_agent"};
    static constexpr QLatin1String SHARE_PRINTING_NEARBY{"print_shares_nearby"};
    // The constants that begin with TUTORIAL_ have texts that begin with "tutorial_". The reverse
    // does not hold, as LANDING_PAGE_OPENED shows, and SKIP_TUTORIAL is missed by a filter on that
    // prefix.
    static constexpr QLatin1String TUTORIAL_VENUE_BUY{"tutorial_venue_buy"};
    static constexpr QLatin1String TUTORIAL_START{"tutorial_start"};
    // Easily confused with TUTORIAL_SCREEN_RETURNING_PLAYER, whose text has "screen" in it and
    // ends in the plural "players".
    static constexpr QLatin1String TUTORIAL_RETURNING_PLAYER{"tutorial_returning_player"};
    // Two GPS steps have separate events: this one, and TUTORIAL_GPS_ACCEPTED, whose text adds
    // "system".
    static constexpr QLatin1String TUTORIAL_GPS_ALLOW{"tutorial_gps_allow"};
    // OPENED in the constant does not map to one word in the text. Here it becomes "requested",
    // while in the next two constants it becomes "displayed"; picking by the constant alone can
    // mix up the terms events.
    static constexpr QLatin1String TUTORIAL_TOS_PRIVACY_SCREEN_OPENED{"tutorial_terms_and_conditions_requested"};
    static constexpr QLatin1String TUTORIAL_PRIVACY_POLICY_OPENED{"tutorial_privacy_policy_displayed"};
    static constexpr QLatin1String TUTORIAL_TERMS_OF_SERVICE_OPENED{"tutorial_terms_and_conditions_displayed"};
    static constexpr QLatin1String TUTORIAL_TOS_PRIVACY_ACCEPT{"tutorial_terms_and_conditions_accepted"};
    static constexpr QLatin1String TUTORIAL_GPS_ACCEPTED{"tutorial_gps_system_accepted"};
    static constexpr QLatin1String TUTORIAL_INTRO_1{"tutorial_intro_1"};
    static constexpr QLatin1String TUTORIAL_INTRO_2{"tutorial_intro_2"};
    static constexpr QLatin1String TUTORIAL_INTRO_3{"tutorial_intro_3"};
    static constexpr QLatin1String TUTORIAL_VENUE_CLICKED{"tutorial_venue_icon_clicked"};
    // The constant says certificate, the text says document. The premium certificate further down
    // has its own event and does keep the word.
    static constexpr QLatin1String TUTORIAL_PROPERTY_CERTIFICATE_CLOSED{"tutorial_property_document_closed"};
    static constexpr QLatin1String TUTORIAL_CASH_RECEIVED{"tutorial_cash_received"};
    static constexpr QLatin1String TUTORIAL_SIGN_IN{"tutorial_sign_in_information"};
    static constexpr QLatin1String TUTORIAL_SCREEN_RETURNING_PLAYER{"tutorial_screen_returning_players"};
    static constexpr QLatin1String TUTORIAL_CHOOSE_NAME{"tutorial_choose_name"};
    static constexpr QLatin1String TUTORIAL_CHOOSE_AVATAR{"tutorial_choose_avatar"};
    static constexpr QLatin1String TUTORIAL_CREATE_PROFILE{"tutorial_create_profile"};
    static constexpr QLatin1String TUTORIAL_ENTER_GAME{"tutorial_enter_game"};
    // The SCREEN_LOAD_ constants of Param are named after this event. SCREEN_VIEW is a different
    // one, sent as "view_screen".
    static constexpr QLatin1String SCREEN_LOAD{"screen_load"};
    static constexpr QLatin1String SKIP_TUTORIAL{"skip_tutorial"};
    // This text is also the beginning of "sign_up_screen", "sign_up_attempt" and "sign_up_failed",
    // so it has to be matched whole to count this event alone.
    static constexpr QLatin1String SIGN_UP{"sign_up"};
    static constexpr QLatin1String BANNER_CLICKED{"banner_clicked"};
    // Both session texts carry the prefix "mk_", which the constants do not show. A query for a
    // bare "session_start" does not find this event.
    static constexpr QLatin1String SESSION_START{"mk_session_start"};
    static constexpr QLatin1String SESSION_END{"mk_session_end"};
    static constexpr QLatin1String ADMIN_SOUNDS_TOGGLED{"admin_sounds_toggled"};
    static constexpr QLatin1String ADMIN_MUSIC_TOGGLED{"admin_music_toggled"};
    // Unlike the two toggles above, this text does not end in "_toggled", so a filter on that
    // ending leaves it out.
    static constexpr QLatin1String ADMIN_PUSH_NOTIFICATIONS_TOGGLED{"admin_push_notifications"};
    // TAB in the constant becomes "displayed" in the text, here and in ANNOUNCEMENTS_TAB.
    static constexpr QLatin1String PLAYER_ACTIVITY_TAB{"player_activity_displayed"};
    static constexpr QLatin1String AGENT_TOGGLED{"agent_toggled"};
    static constexpr QLatin1String AGENT_BUY_PROPERTY{"agent_buy_property"};
    static constexpr QLatin1String AGENT_MOVE{"agent_move"};
    static constexpr QLatin1String AGENT_SPEED_UP{"agent_speed_up"};
    // Venues in the constant are properties in the text, as in VENUES_NEARBY_LIST. The "agent_"
    // prefix is what tells the two lists apart.
    static constexpr QLatin1String AGENT_VENUES_NEARBY_LIST{"agent_properties_nearby_list"};
    static constexpr QLatin1String NOTIFICATION_ENTER_GAME{"notification_enter_game"};
    static constexpr QLatin1String VIEW_DASHBOARD_PROFILE{"view_dashboard_profile"};
    static constexpr QLatin1String VIEW_DASHBOARD_ACHIEVEMENTS{"view_dashboard_achievements"};
    static constexpr QLatin1String VIEW_DASHBOARD_ANNOUNCEMENTS{"view_dashboard_announcements"};
    static constexpr QLatin1String VIEW_DASHBOARD_SETTINGS{"view_dashboard_settings"};
    static constexpr QLatin1String VIEW_DASHBOARD_SKILLS{"view_dashboard_skills"};
    // Sent as "view_buy_properties"; the word nearby does not appear, so it cannot be found in
    // reports by the constant's name.
    static constexpr QLatin1String VIEW_NEARBY{"view_buy_properties"};
    static constexpr QLatin1String VIEW_PORTFOLIO{"view_portfolio"};
    static constexpr QLatin1String VIEW_MARKETPLACE{"view_marketplace"};
    static constexpr QLatin1String VIEW_LEADERBOARD{"view_leaderboard"};
    static constexpr QLatin1String VIEW_IAP_BUNDLE{"view_iap_bundle"};
    static constexpr QLatin1String APP_ERROR_HANDLER{"app_error_handler"};
    static constexpr QLatin1String VENUES_IN_PORTFOLIO{"venues_in_portfolio"};
    // EventParams has a constant of the same name and the same text. This one is the event, that
    // one a key, and swapping them would compile and send the same characters.
    static constexpr QLatin1String LEADERBOARD_RANK{"leaderboard_rank"};
    static constexpr QLatin1String INFLUENCE_BOUGHT{"influence_bought"};
    // The dashboard clicks share the prefix "dashboard_" and the ending "_clicked".
    // DASHBOARD_GO_TO_MAP has the prefix but not the ending.
    static constexpr QLatin1String DASHBOARD_CHEST_CLICKED{"dashboard_chest_clicked"};
    static constexpr QLatin1String DASHBOARD_COINS_CLICKED{"dashboard_coins_clicked"};
    static constexpr QLatin1String DASHBOARD_BOOST_CLICKED{"dashboard_boost_clicked"};
    static constexpr QLatin1String DASHBOARD_INFLUENCE_CLICKED{"dashboard_influence_clicked"};
    static constexpr QLatin1String GPS_MOCK{"gps_mock"};
    static constexpr QLatin1String PURCHASE_CUSTOM{"purchase_custom"};
    static constexpr QLatin1String VENUES_NEARBY_LIST{"properties_nearby_list"};
    static constexpr QLatin1String AR_ACTIVATED{"ar_activated"};
    static constexpr QLatin1String ANNOUNCEMENTS_TAB{"announcements_displayed"};
    static constexpr QLatin1String MAP_MODE_SWITCH{"map_mode_switch"};
    static constexpr QLatin1String BANK_ENTERED{"bank_entered"};
    static constexpr QLatin1String BANK_COINS_ATTEMPT{"bank_coins_attempt"};
    static constexpr QLatin1String PROMO_OFFER_SCREEN{"promo_offer_screen"};
    static constexpr QLatin1String PROMO_OFFER_TRIGGERED{"promo_offer_triggered"};
    static constexpr QLatin1String RENT_RECOVERY{"rent_recovery"};
    static constexpr QLatin1String CHANGE_LANGUAGE{"change_language"};
    // The event's text is the plural "admin_external_links"; the key EventParams::EXTERNAL_LINK is
    // the singular without "admin_".
    static constexpr QLatin1String EXTERNAL_LINK_EVENT{"admin_external_links"};
    static constexpr QLatin1String AVATAR_CHANGE{"admin_change_avatar"};
    static constexpr QLatin1String NAME_CHANGE{"admin_edit_name"};
    // Contains the whole text of PROPERTY_CONSTRUCTION_SPEEDUP, "property_construction_speed_up",
    // behind "level_up_". A search by part of the text finds both events.
    static constexpr QLatin1String LEVEL_UP_CONSTRUCTION_SPEED_UP{"level_up_property_construction_speed_up"};
    static constexpr QLatin1String LEVEL_UP_PROPERTY{"level_up_property"};
    // The player's level is the bare "level_up", which is also how both property texts above
    // begin. A prefix filter on it would count levels of properties as levels of the player.
    static constexpr QLatin1String LEVEL_UP_PLAYER{"level_up"};
    // The text begins with the action, "upgrade_property", and has no "buy" in it, unlike
    // BUY_SKILL just below.
    static constexpr QLatin1String BUY_UPGRADE{"upgrade_property"};
    static constexpr QLatin1String BUY_SKILL{"buy_skill"};
    // Collecting rent has one event for each of three places. A total has to add the three texts,
    // which share the prefix "get_rent_".
    static constexpr QLatin1String GET_RENT_QUICKACCESS{"get_rent_quick_access_bar"};
    static constexpr QLatin1String GET_RENT_WELCOME_BACK{"get_rent_welcome_back"};
    static constexpr QLatin1String GET_RENT_DASHBOARD{"get_rent_dashboard"};
    // The texts of the six offer events begin with "p2p_", which no constant mentions, and put the
    // verb first: OFFER_REJECTED is sent as "p2p_reject_offer".
    static constexpr QLatin1String REJECT_COUNTER_OFFER{"p2p_reject_counter_offer"};
    static constexpr QLatin1String COUNTER_OFFER_ACCEPTED{"p2p_accept_counter_offer"};
    static constexpr QLatin1String COUNTER_OFFER{"p2p_make_counter_offer"};
    static constexpr QLatin1String OFFER_REJECTED{"p2p_reject_offer"};
    static constexpr QLatin1String OFFER_ACCEPTED{"p2p_accept_offer"};
    static constexpr QLatin1String MAKE_OFFER{"p2p_make_offer"};
    // The direction is part of the text: selling is "to_bank", buying is "from_bank". Trades
    // between players have the "p2p_" events instead.
    static constexpr QLatin1String PROPERTY_BANK_SELL{"property_to_bank_sell"};
    static constexpr QLatin1String PROPERTY_CONSTRUCTION_SPEEDUP{"property_construction_speed_up"};
    static constexpr QLatin1String PROPERTY_BUY{"property_from_bank_buy"};
    // Begins with the whole text of PROPERTY_BUY, so a prefix filter takes in both. The capitals
    // belong to the name that is sent.
    static constexpr QLatin1String PROPERTY_BUY_PORTFOLIO{"property_from_bank_buy_PORTFOLIO"};
    static constexpr QLatin1String MARKETPLACE_MAKE_BID{"marketplace_make_bid"};
    static constexpr QLatin1String MARKETPLACE_LIST_EVENT{"marketplace_list_property"};
    // EVENT is a suffix of the constant only and is not sent. The beginner task for refilling has
    // yet another text, "refill".
    static constexpr QLatin1String REFILL_EVENT{"refill_cash"};
    static constexpr QLatin1String BOOST_RENT_EVENT{"boost_rent"};
    static constexpr QLatin1String COLLECT_EVENT{"collect_briefcase"};
    // The three texts ending in "_coins" are not the ones AdMediationService logs for a rewarded
    // video; those are the "ad_" events below and REWARDED_VIDEO_COMPLETED.
    static constexpr QLatin1String STARTED_REWARD_VIDEO{"rewarded_video_start_coins"};
    static constexpr QLatin1String CLICKED_REWARD_VIDEO{"rewarded_video_clicked_coins"};
    static constexpr QLatin1String FINISHED_REWARD_VIDEO{"rewarded_video_finished_coins"};
    // AdMediationService logs this only if an action is registered for the placement in
    // OnRewardedAdStarted(); a start that nobody listens for leaves no event.
    static constexpr QLatin1String AD_STARTED{"ad_start"};
    // Logged when a rewarded video closes, whether or not it was watched to its end.
    // REWARDED_VIDEO_COMPLETED marks those that were.
    static constexpr QLatin1String AD_FINISHED{"ad_finished"};
    // Logged for a rewarded video that could not be shown, and only if its pay callback was still
    // waiting. Since that callback has been called by then, this event also stands for a payment.
    static constexpr QLatin1String AD_FAILED{"ad_failed"};
    static constexpr QLatin1String AD_REWARDED{"ad_reward"};
    // The same text serves as a parameter key in EventParams, so the event and its key look alike
    // in reports.
    static constexpr QLatin1String LANG_USED{"lang_used"};
    static constexpr QLatin1String PROMO_OFFER_PURCHASE{"promo_offer_purchase"};
    static constexpr QLatin1String INFO_POPUP_TRIGGERED{"info_popup_triggered"};
    static constexpr QLatin1String INFO_POPUP_PURCHASE{"info_popup_purchase"};
    static constexpr QLatin1String INFO_POPUP_SCREEN{"info_popup_screen"};
    static constexpr QLatin1String TUTORIAL_ONLINE_SKILL{"tutorial_online_skill"};
    static constexpr QLatin1String PROPERTY_CARD_SCREEN{"property_card_screen"};
    static constexpr QLatin1String SIGN_UP_SCREEN_OPENED{"sign_up_screen"};
    static constexpr QLatin1String SIGN_UP_ATTEMPT{"sign_up_attempt"};
    static constexpr QLatin1String SIGN_UP_FAILED{"sign_up_failed"};
    static constexpr QLatin1String DASHBOARD_GO_TO_MAP{"dashboard_go_to_map"};
    // A tutorial event by its text, though the constant stands outside the TUTORIAL_ group.
    static constexpr QLatin1String LANDING_PAGE_OPENED{"tutorial_landing_page"};
    static constexpr QLatin1String SCREEN_VIEW{"view_screen"};
    // Three separate texts cover failures of network, server and connection. None contains
    // another, so a count of all such failures has to name each.
    static constexpr QLatin1String NETWORK_ERROR{"network_error"};
    static constexpr QLatin1String SERVER_ERROR{"server_error"};
    static constexpr QLatin1String INTERNET_CONNECTION_FAILED_ERROR{"internet_connection_failed_error"};
    static constexpr QLatin1String STARTER_PACK_PURCHASE{"starter_pack_purchase"};
    static constexpr QLatin1String STARTER_PACK_SCREEN{"starter_pack_screen"};
    static constexpr QLatin1String DASHBOARD_TRENDS_CLICKED{"dashboard_trends_clicked"};
    static constexpr QLatin1String DASHBOARD_ZANTHO_CLICKED{"dashboard_zantho_clicked"};
    static constexpr QLatin1String DASHBOARD_LAWYER_CLICKED{"dashboard_lawyer_clicked"};
    static constexpr QLatin1String DASHBOARD_PROFILE_CLICKED{"dashboard_profile_clicked"};
    static constexpr QLatin1String VIEW_INVENTORY{"view_inventory"};
    static constexpr QLatin1String VIEW_TASKS{"view_tasks"};
    static constexpr QLatin1String TASK_INFO{"task_info"};
    static constexpr QLatin1String GO_TO_TASK{"go_to_task"};
    static constexpr QLatin1String ALL_TASKS_COMPLETED{"all_tasks_completed"};
    // POPUP and BUTTON are absent from the texts; both begin with "areas_icon_your_location_" and
    // differ in "list_displayed" against "clicked".
    static constexpr QLatin1String AREAS_LIST_POPUP_DISPLAYED{"areas_icon_your_location_list_displayed"};
    static constexpr QLatin1String AREAS_BUTTON_CLICKED{"areas_icon_your_location_clicked"};
    static constexpr QLatin1String PREMIUM_LOOTBOX_SCREEN{"premium_lootbox_screen"};
    static constexpr QLatin1String PREMIUM_LOOTBOX_PURCHASE_INIT{"premium_lootbox_purchase_init"};
    static constexpr QLatin1String PREMIUM_LOOTBOX_PURCHASE_RESULT{"premium_lootbox_purchase_result"};
    static constexpr QLatin1String PREMIUM_LOOTBOX_OPEN{"premium_lootbox_open"};
    static constexpr QLatin1String PREMIUM_LOOTBOX_TOOLTIP_OPEN{"premium_lootbox_tooltip_open"};
    static constexpr QLatin1String PREMIUM_CERTIFICATE_OF_OWNERSHIP_DISPLAYED{
        "premium_certificate_of_ownership_displayed"};
    static constexpr QLatin1String PREMIUM_CONGRATS_SCREEN_DISPLAYED{"premium_congrats_screen_displayed"};
    static constexpr QLatin1String PREMIUM_OPEN_ALL_LOOTBOXES{"premium_open_all_lootboxes"};
    // Has no "premium_" in front, so a filter for the premium lootbox events above does not
    // include clicks on this icon.
    static constexpr QLatin1String LOOTBOX_ICON_CLICKED{"lootbox_icon_clicked"};
    static constexpr QLatin1String INTERSTITIAL_DISPLAYED{"interstitial_displayed"};
    static constexpr QLatin1String BANNER_DISPLAYED{"banner_displayed"};
    // AdMediationService logs requests for interstitials and banners, and AD_FORMAT tells the two
    // apart. Only the interstitial's request carries a placement.
    static constexpr QLatin1String AD_REQUESTED{"ad_requested"};
    // Shared by all three kinds of advert. AdMediationService gives the format for interstitials
    // and banners, while a rewarded video's event comes without one.
    static constexpr QLatin1String AD_LOADED{"ad_loaded"};
    // About loading, in contrast to AD_FAILED, which is about showing. For rewarded videos it is
    // sent when availability turns false.
    static constexpr QLatin1String AD_FAILED_TO_LOAD{"ad_failed_to_load"};
    static constexpr QLatin1String REWARDED_VIDEO_SCREEN_VIEW{"rewarded_video_screen_view"};
    static constexpr QLatin1String REWARDED_VIDEO_DISPLAYED{"rewarded_video_displayed"};
    // Logged at the end of the video, separately from the reward, so it does not depend on a
    // waiting pay callback as AD_REWARDED does.
    static constexpr QLatin1String REWARDED_VIDEO_COMPLETED{"rewarded_video_completed"};
    // MAP is in the constant only; the text is "tasks_icon_clicked".
    static constexpr QLatin1String TASKS_MAP_ICON_CLICKED{"tasks_icon_clicked"};
    static constexpr QLatin1String TASKS_FROM_DASHBOARD{"tasks_from_dashboard"};
    static constexpr QLatin1String NOT_ENOUGH_COINS_BANK{"not_enough_coins_screen_displayed"};
    static constexpr QLatin1String NOT_ENOUGH_COINS_BANK_PURCHASE{"not_enough_coins_screen_purchase"};
    static constexpr QLatin1String TASK_COMPLETED{"task_completed"};
    // The constant has the singular TASK, the text the plural "tasks_", while TASK_CLAIM is
    // singular in both.
    static constexpr QLatin1String TASK_CHEST_INFO{"tasks_chest_info"};
    static constexpr QLatin1String TASK_CLAIM{"task_claim"};
    static constexpr QLatin1String TASKS_OPEN_CHEST{"tasks_open_chest"};
};

// Keys of the values sent with an event. Some constants share one text, and in reports they are
// then one and the same key, whichever constant was used.
struct EventParams {
    static constexpr QLatin1String BUNDLE_ID{"bundle_id"};
    static constexpr QLatin1String CURRENT_LEVEL{"current_level"};
    static constexpr QLatin1String CURRENT_CASH{"current_cash"};
    static constexpr QLatin1String CURRENT_COINS{"current_coins"};
    static constexpr QLatin1String CURRENT_EMPIRE_VALUE{"current_empire_value"};
    static constexpr QLatin1String SIGN_UP_SERVICE{"sign_up_service"};
    static constexpr QLatin1String SIGN_UP_EMAIL{"sign_up_email"};
    static constexpr QLatin1String SIGN_UP_FACEBOOK_ID{"sign_up_facebook_id"};
    static constexpr QLatin1String LEVEL_EARNED{"level_earned"};
    static constexpr QLatin1String COINS_EARNED{"coins_earned"};
    static constexpr QLatin1String COINS_SPENT{"coins_spent"};
    static constexpr QLatin1String CASH_EARNED{"cash_earned"};
    static constexpr QLatin1String CASH_SPENT{"cash_spent"};
    static constexpr QLatin1String SPEED_UP_MINUTES{"speed_up_minutes"};
    static constexpr QLatin1String SPEED_UP_PERCENT{"speed_up_percent"};
    static constexpr QLatin1String INFLUENCE_EARNED{"influence_earned"};
    static constexpr QLatin1String INFLUENCE_SPENT{"influence_spent"};
    static constexpr QLatin1String DAYS_BOOST{"days_boost"};
    static constexpr QLatin1String RENT_RECOVERED{"rent_recovered"};
    // AdMediationService fills this from two separate fields: the placement of the last rewarded
    // video, or that of the last interstitial.
    static constexpr QLatin1String PLACEMENT{"placement"};
    static constexpr QLatin1String CLAIM{"claim"};
    static constexpr QLatin1String VENUE_CASH_ASKING_PRICE{"venue_cash_asking_price"};
    static constexpr QLatin1String VENUE_MAX_ASKING_PRICE{"venue_max_asking_price"};
    static constexpr QLatin1String VENUE_SHARES{"venue_shares"};
    static constexpr QLatin1String SHARES_LEFT{"shares_left"};
    static constexpr QLatin1String VENUE_TRANSACTION_ID{"venue_transaction_id"};
    static constexpr QLatin1String VENUE_ID{"venue_id"};
    static constexpr QLatin1String VENUE_NAME{"venue_name"};
    static constexpr QLatin1String VENUE_CURRENT_VALUE{"venue_current_value"};
    static constexpr QLatin1String VENUE_CURRENT_LVL{"venue_current_lvl"};
    static constexpr QLatin1String VENUE_CATEGORY{"venue_category"};
    static constexpr QLatin1String VENUE_TIER_LVL{"venue_tier_lvl"};
    static constexpr QLatin1String VENUE_COLLECTION{"venue_collection"};
    static constexpr QLatin1String VENUE_COUNTRY{"venue_country"};
    static constexpr QLatin1String VENUE_CITY{"venue_city"};
    static constexpr QLatin1String VENUE_LAT{"venue_lat"};
    static constexpr QLatin1String VENUE_LON{"venue_lon"};
    static constexpr QLatin1String TREND_VALUE{"trend_value"};
    // ASSISTANT_ENABLED, AGENT_ENABLED and the plain ENABLED are three different keys; a value
    // sent under one is not found under the others.
    static constexpr QLatin1String ASSISTANT_ENABLED{"assistant_enabled"};
    static constexpr QLatin1String SKILL_ID{"skill_id"};
    // The text says "skill_lvl_purchased", in line with VENUE_LVL_PURCHASED. SKILL_LEVEL is
    // another key, written out as "skill_level".
    static constexpr QLatin1String SKILL_LVL{"skill_lvl_purchased"};
    static constexpr QLatin1String UPGRADE_ID{"upgrade_id"};
    static constexpr QLatin1String VENUE_LVL_PURCHASED{"venue_lvl_purchased"};
    static constexpr QLatin1String ENABLED{"enabled"};
    static constexpr QLatin1String AVATAR_ID{"avatar_id"};
    static constexpr QLatin1String LANG_USED{"lang_used"};
    static constexpr QLatin1String LOCATION_MODE{"location_mode"};
    static constexpr QLatin1String EXTERNAL_LINK{"external_link"};
    static constexpr QLatin1String PROPERTY_COUNT{"property_count"};
    static constexpr QLatin1String PROPERTY_COUNT_ON_TREND{"property_count_on_trend"};
    static constexpr QLatin1String PROPERTY_COUNT_NO_SHARES{"property_count_no_shares"};
    static constexpr QLatin1String PLAYER_LAT{"player_lat"};
    static constexpr QLatin1String PLAYER_LON{"player_lon"};
    static constexpr QLatin1String CURRENT_PLAYER_RANK{"current_player_rank "};
    static constexpr QLatin1String PLAYER_NAME{"player_name"};
    // Same text as PROMO_CASH_OFFERED near the end of this struct. The coin and skill keys are
    // paired in the same way, so a change to one of a pair splits the key in two.
    static constexpr QLatin1String CASH_OFFERED{"cash_offered"};
    static constexpr QLatin1String COIN_OFFERED{"coin_offered"};
    static constexpr QLatin1String SKILL_OFFERED{"skill_offered"};
    static constexpr QLatin1String UUID{"uuid"};
    static constexpr QLatin1String BANNER_UUID{"banner_uuid"};
    static constexpr QLatin1String VALIDITY{"validity"};
    static constexpr QLatin1String OFFER_LOCATION{"offer_location"};
    static constexpr QLatin1String SUCCESS{"success"};
    static constexpr QLatin1String POINT_OF_FAILURE{"point_of_failure"};
    // A general key whose meaning depends on the event; AdMediationService sends the player's id
    // under it.
    static constexpr QLatin1String ID{"id"};
    static constexpr QLatin1String MODE{"mode"};
    static constexpr QLatin1String LEADERBOARD_RANK{"leaderboard_rank"};
    static constexpr QLatin1String CURRENT_LANGUAGE{"current_language"};
    static constexpr QLatin1String NEW_LANGUAGE{"new_language"};
    static constexpr QLatin1String AGENT_TRAVEL_TIME{"agent_travel_time"};
    static constexpr QLatin1String AGENT_DISTANCE{"agent_distance"};
    static constexpr QLatin1String AGENT_LAT{"agent_lat"};
    static constexpr QLatin1String AGENT_LON{"agent_lon"};
    static constexpr QLatin1String NOTIFICATION_TXT{"notification_txt"};
    static constexpr QLatin1String NOTIFICATION_TITLE{"notification_title"};
    // Both error texts contain "handled", which the constants omit: "app_error_handled_stacktrace"
    // and "app_error_handled_message".
    static constexpr QLatin1String APP_ERROR_STACKTRACE{"app_error_handled_stacktrace"};
    static constexpr QLatin1String APP_ERROR_MESSAGE{"app_error_handled_message"};
    static constexpr QLatin1String NOTIFICATION_ID{"notification_id"};
    static constexpr QLatin1String LEADERBOARD_POSITION{"leaderboard_position"};
    static constexpr QLatin1String VENUE_IN_PORTFOLIO{"venues_in _portfolio"};
    static constexpr QLatin1String LOCALE_KEY{"locale_key"};
    static constexpr QLatin1String SOURCE_SCREEN{"source_screen"};
    static constexpr QLatin1String AGENT_ENABLED{"agent_enabled"};
    static constexpr QLatin1String ERROR{"error"};
    static constexpr QLatin1String ERROR_SUBCODE{"error_subcode"};
    static constexpr QLatin1String TIME{"time"};
    // Sent as plain "type", so the key alone does not say that a screen is meant; TASKS_TYPE keeps
    // its prefix.
    static constexpr QLatin1String SCREEN_TYPE{"type"};
    // Not the same key as SOURCE_SCREEN, which is sent as "source_screen".
    static constexpr QLatin1String SOURCE{"source"};
    // Param has the same text as a fixed value, so "from_dashboard" can stand on either side of a
    // pair.
    static constexpr QLatin1String FROM_DASHBOARD{"from_dashboard"};
    static constexpr QLatin1String LOOTBOX_ID{"lootbox_id"};
    static constexpr QLatin1String LOOTBOX_TIER{"lootbox_tier"};
    static constexpr QLatin1String COINS{"coins"};
    static constexpr QLatin1String INFLUENCE{"influence"};
    static constexpr QLatin1String CASH{"cash"};
    static constexpr QLatin1String SKILL{"skill"};
    static constexpr QLatin1String SKILL_LEVEL{"skill_level"};
    static constexpr QLatin1String FREE_UPGRADE_CARD{"free_upgrade_card"};
    static constexpr QLatin1String INSTANT_TRAVEL_CARD{"instant_travel_card"};
    static constexpr QLatin1String PRINTING_CARD{"printing_card"};
    static constexpr QLatin1String SHARES{"shares"};
    static constexpr QLatin1String VENUE_NAME_PREMIUM{"venue_name_premium"};
    static constexpr QLatin1String VENUE_ID_PREMIUM{"venue_id_premium"};
    static constexpr QLatin1String SHARES_PREMIUM{"shares_premium"};
    // The word order differs from the constant: the kind comes before the noun, as in
    // "number_of_basic_lootboxes".
    static constexpr QLatin1String NUMBER_OF_LOOTBOXES_BASIC{"number_of_basic_lootboxes"};
    static constexpr QLatin1String NUMBER_OF_LOOTBOXES_EXTRA{"number_of_extra_lootboxes"};
    static constexpr QLatin1String PENDING_PURCHASE_TOKEN{"pending_purchase_token"};
    static constexpr QLatin1String TASK_NAME{"task_name"};
    static constexpr QLatin1String COMPLETED_TASK{"completed_task"};
    static constexpr QLatin1String TASKS_TYPE{"tasks_type"};
    static constexpr QLatin1String CHEST_STARS{"chest_stars"};
    static constexpr QLatin1String TASK_STARS{"task_stars"};
    static constexpr QLatin1String TASK_PROGRESS{"task_progress"};
    static constexpr QLatin1String INFLUENCE_FEE{"influence_fee"};
    static constexpr QLatin1String JOIN_DATE{"join_date"};
    static constexpr QLatin1String ENVIRONMENT{"environment"};
    static constexpr QLatin1String PROMO_CASH_OFFERED{"cash_offered"};
    static constexpr QLatin1String PROMO_COIN_OFFERED{"coin_offered"};
    static constexpr QLatin1String PROMO_SKILL_OFFERED{"skill_offered"};
    static constexpr QLatin1String PRICE{"price"};
    // AdRevenue writes "currency" as a literal of its own, so a change here would not reach the
    // revenue events.
    static constexpr QLatin1String CURRENCY{"currency"};
    // Sent as "format". AdRevenue::LogImpression() uses a different key, "ad_format", so the two
    // do not meet in one column.
    static constexpr QLatin1String AD_FORMAT{"format"};
    // A key of its own beside CURRENT_LEVEL. AdMediationService sends nullopt under it while there
    // is no player to ask.
    static constexpr QLatin1String AD_PLAYER_LEVEL{"ad_player_level"};
};

// Fixed values.
struct Param {
    // The value says "terms_of_use", while the tutorial events speak of "terms_and_conditions";
    // one search does not find both.
    static constexpr QLatin1String TOS{"terms_of_use"};
    static constexpr QLatin1String FAQ{"faq"};
    static constexpr QLatin1String CREDITS{"credits"};
    static constexpr QLatin1String SEND_FEEDBACK{"send_feedback"};
    static constexpr QLatin1String SUPPORT{"support"};
    static constexpr QLatin1String JOIN_COMMUNITY{"join_community"};
    static constexpr QLatin1String MAIN_POPUP{"main_pop_up"};
    static constexpr QLatin1String FROM_DASHBOARD{"from_dashboard"};
    static constexpr QLatin1String FROM_QUICKACCESS{"quickAcccessBar"};
    // The texts are only "store" and "backend". That they belong to a failed purchase is told by
    // the constants, not by the value that is sent.
    static constexpr QLatin1String PURCHASE_FAILED_STORE{"store"};
    static constexpr QLatin1String PURCHASE_FAILED_BACKEND{"backend"};
    // The prefix SCREEN_LOAD_ is not part of the texts, so these values make sense only together
    // with the event or key they are sent with.
    static constexpr QLatin1String SCREEN_LOAD_DASHBOARD_RENT{"dashboard_rent"};
    static constexpr QLatin1String SCREEN_LOAD_DASHBOARD_EMPIRE_VALUE{"dashboard_empire_value"};
    static constexpr QLatin1String SCREEN_LOAD_DASHBOARD_TREND{"dashboard_trend"};
    static constexpr QLatin1String SCREEN_LOAD_STARTUP_TO_DASHBOARD{"startup_to_dashboard"};
    // Singular "property" here, against "properties_nearby_list" for the event VENUES_NEARBY_LIST;
    // the two texts are not interchangeable.
    static constexpr QLatin1String SCREEN_LOAD_PROPERTY_NEARBY_LIST{"property_nearby_list"};
    static constexpr QLatin1String SCREEN_LOAD_PROPERTY_AGENT_LIST{"property_agent_list"};
    static constexpr QLatin1String SCREEN_LOAD_MARKETPLACE_LIST{"marketplace_list"};
    static constexpr QLatin1String SCREEN_LOAD_LEADERBOARD_LIST{"leaderboard_list"};
    static constexpr QLatin1String SCREEN_LOAD_PORTFOLIO_LIST{"portfolio_list"};
};

// Where the player came from; payloads carry it.
struct SourceScreen {
    // Public and unchecked, so a source can be built from any text and not only from those below.
    // A default-constructed one holds a null text and does not equal Undefined().
    QString Value;
    // Compares the texts exactly, including case; C++20 derives != from it.
    friend bool operator==(const SourceScreen&, const SourceScreen&) = default;

    // An unknown source is a text of its own and is reported as "undefined", not left out.
    static SourceScreen Undefined() { return {QStringLiteral("undefined")}; }
    static SourceScreen Bank() { return {QStringLiteral("bank")}; }
    static SourceScreen OnGameStartup() { return {QStringLiteral("on_game_startup")}; }
    static SourceScreen Map() { return {QStringLiteral("map")}; }
    static SourceScreen Portfolio() { return {QStringLiteral("portfolio")}; }
    static SourceScreen Nearbuy() { return {QStringLiteral("nearbuy")}; }
    static SourceScreen PropertyCard() { return {QStringLiteral("property_card")}; }
    static SourceScreen LootboxRewardScreen() { return {QStringLiteral("lootbox_reward_screen")}; }
};

// The task of a beginner quest, as reported.
struct BeginnerTaskName {
    // A type apart from SourceScreen, though built alike: a function that takes one does not
    // accept the other, which plain texts would allow.
    QString Value;
    friend bool operator==(const BeginnerTaskName&, const BeginnerTaskName&) = default;

    static BeginnerTaskName Unknown() { return {QStringLiteral("unknown")}; }
    // Written "near_buy" with an underscore, unlike the source screen's "nearbuy"; comparing the
    // two texts would fail.
    static BeginnerTaskName NearBuyProperty() { return {QStringLiteral("near_buy")}; }
    static BeginnerTaskName AgentBuyProperty() { return {QStringLiteral("agent_buy")}; }
    static BeginnerTaskName UseBoost() { return {QStringLiteral("use_boost")}; }
    static BeginnerTaskName CollectIncome() { return {QStringLiteral("collect_income")}; }
    static BeginnerTaskName CollectCase() { return {QStringLiteral("collect_case")}; }
    // The text names the reward before the adverts, "earn_coins_for_ads", so it cannot be derived
    // from the function's name.
    static BeginnerTaskName WatchAdsToEarnCoins() { return {QStringLiteral("earn_coins_for_ads")}; }
    static BeginnerTaskName RefillCash() { return {QStringLiteral("refill")}; }
};

}  // namespace Platform
