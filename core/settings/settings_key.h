#pragma once
#include <QString>

#include <vector>

namespace Core {

// Addresses one stored value. The name is a stored format: what earlier launches wrote is found under it. Values of the
// signed-in player are marked and go at sign-out.
//
//     const int count = SettingsKey::LAUNCH_COUNT.GetValue(0);
class SettingsKey {
public:
    SettingsKey(const QString& key, bool isCredentialToDelete);

    const QString Key;
    const bool IsCredentialToDelete;

    // Through the settings store of the service registry; see settings_service.h.
    template <class T>
    T GetValue(const T& defaultValue) const;
    template <class T>
    void SetValue(const T& value) const;

    // Every marked key of the catalogue, once.
    static const std::vector<const SettingsKey*>& CREDENTIAL_KEYS();

    static const SettingsKey MIGRATED_SETTINGS;
    static const SettingsKey MAP_FILTER;
    static const SettingsKey NEARBUY_LIST_FILTER;
    static const SettingsKey PORTFOLIO_FILTER;
    static const SettingsKey MARKETPLACE_FILTER;
    static const SettingsKey NEARBUY_SORTING;
    static const SettingsKey PORTFOLIO_SORTING;
    static const SettingsKey MARKETPLACE_SORTING;
    static const SettingsKey LOCKED_PROMOS_DATA;
    static const SettingsKey ACTIVE_PROMO_DATA;
    static const SettingsKey ACTIVE_PERSONALIZED_DATA;
    static const SettingsKey OFFLINE_TUTORIAL_STEP_KEY;
    static const SettingsKey OFFLINE_TUTORIAL_DONE_KEY;
    static const SettingsKey ONLINE_TUTORIAL_STEP_KEY;
    static const SettingsKey ONLINE_TUTORIAL_DONE_KEY;
    static const SettingsKey DEPRACATED_OFFLINE_TUTORIAL_STEP_KEY;
    static const SettingsKey DEPRACATED_ONLINE_TUTORIAL_STEP_KEY;
    static const SettingsKey MINIMUM_VERSION;  // that the backend still serves
    static const SettingsKey LANGUAGE_SAVE_KEY;
    static const SettingsKey LOCALE_ETAG_KEY;
    static const SettingsKey LAST_SAVED_LOCALE_CODE;
    static const SettingsKey PLAYER_TOKEN_KEY;
    static const SettingsKey PLAYER_ID_KEY;
    static const SettingsKey IS_GUEST_KEY;
    static const SettingsKey STG_PLAYER_TOKEN_KEY;
    static const SettingsKey STG_PLAYER_ID_KEY;
    static const SettingsKey STG_IS_GUEST_KEY;
    static const SettingsKey HAS_SIGNED_OUT;  // and nobody has signed in to an account since
    static const SettingsKey TOS_ACCEPTED_KEY;
    static const SettingsKey ANNOUNCEMENTS_KEY;
    static const SettingsKey LATEST_ANNOUNCEMENT_DATE;
    static const SettingsKey LATEST_OFFER_DATE;
    static const SettingsKey STARTER_PACK_LAST_DISPLAYED_BUNDLE_ID;
    static const SettingsKey IS_COMPLETED_STARTER_PACK_PURCHASE;
    static const SettingsKey RATE_US_SHOWN_ON_LEVEL;
    static const SettingsKey RATE_US_RATED;
    static const SettingsKey UI_LAYOUT_SELECTED;
    static const SettingsKey IS_MUSIC_ON;
    static const SettingsKey IS_SFX_ON;
    static const SettingsKey IS_NOTIFICATIONS_ON;
    static const SettingsKey REGISTERED_PUSH_TOKEN;
    static const SettingsKey LEVEL_UP_LEVEL_RECEIVED_REWARD;
    static const SettingsKey PROMO_CAMPAIGNS;
    static const SettingsKey REFERRAL_LINK;
    static const SettingsKey TAICHI_CACHE;
    static const SettingsKey OWED_VIDEO_REWARDS;
    static const SettingsKey DOUBLED_RENT_SENT_AT;  // in ticks, while its answer is awaited or was lost
    static const SettingsKey LAUNCH_COUNT;
    static const SettingsKey REMINDER_PORTFOLIO_COUNT;
    static const SettingsKey IS_DELETION_REQUESTED;
};

}  // namespace Core
