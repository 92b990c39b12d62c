/*
 * Defines the catalogue of stored values and collects the marked ones as they are constructed.
 * Each constructor with a true flag enters its own address in one shared list, and SettingsService
 * walks that list at sign-out to delete entries and files. Marking a key here is therefore all it
 * takes to have its value removed.
 */
#include "core/settings/settings_key.h"

namespace Core {
namespace {

std::vector<const SettingsKey*>& credentials()
{
    // Made at the first call, so it exists before the first static key enters itself, in whatever
    // order the files of the program are initialised.
    static std::vector<const SettingsKey*> keys;
    return keys;
}

}  // namespace

SettingsKey::SettingsKey(const QString& key, bool isCredentialToDelete)
    : Key(key), IsCredentialToDelete(isCredentialToDelete)
{
    // The list keeps the address and nothing takes it out again, so a marked key has to live as
    // long as the program, as the static ones below do.
    if (isCredentialToDelete)
        credentials().push_back(this);
}

// Gives the list itself and not a copy. It is complete once the static keys have been constructed.
const std::vector<const SettingsKey*>& SettingsKey::CREDENTIAL_KEYS() { return credentials(); }

// Unmarked, so that it outlives a sign-out. Otherwise Migrate would run again and could bring back
// the credentials of the earlier version.
const SettingsKey SettingsKey::MIGRATED_SETTINGS(QStringLiteral("MIGRATED_SETTINGS"), false);
// The member and the stored name may differ, as here. Renaming the member is harmless, while a
// changed text leaves the stored value behind. The text also becomes a file name for values kept
// as JSON, so it must be fit for one.
const SettingsKey SettingsKey::MAP_FILTER(QStringLiteral("MAP_FILTERING_SAVE_KEY"), false);
const SettingsKey SettingsKey::NEARBUY_LIST_FILTER(QStringLiteral("NEARBUY_FILTERING_SAVE_KEY"), false);
const SettingsKey SettingsKey::PORTFOLIO_FILTER(QStringLiteral("PORTFOLIO_FILTERING_SAVE_KEY"), false);
const SettingsKey SettingsKey::MARKETPLACE_FILTER(QStringLiteral("MARKETPLACE_FILTERING_SAVE_KEY"), false);
const SettingsKey SettingsKey::NEARBUY_SORTING(QStringLiteral("NEARBUY_SORTING_SAVE_KEY"), false);
const SettingsKey SettingsKey::PORTFOLIO_SORTING(QStringLiteral("PORTFOLIO_SORTING_SAVE_KEY"), false);
const SettingsKey SettingsKey::MARKETPLACE_SORTING(QStringLiteral("MARKETPLACE_SORTING_SAVE_KEY"), false);
const SettingsKey SettingsKey::LOCKED_PROMOS_DATA(QStringLiteral("LOCKED_PROMOS_DATA"), true);
const SettingsKey SettingsKey::ACTIVE_PROMO_DATA(QStringLiteral("ACTIVE_PROMO_DATA"), true);
const SettingsKey SettingsKey::ACTIVE_PERSONALIZED_DATA(QStringLiteral("ACTIVE_PERSONALIZED_DATA"), true);
// The tutorial steps lie under new names, while the two DEPRACATED keys further down still address
// the old ones. Those are marked as well, so a sign-out also clears what was left there.
const SettingsKey SettingsKey::OFFLINE_TUTORIAL_STEP_KEY(QStringLiteral("OFFLINE_TUTORIAL_STEPS_NEW"), true);
const SettingsKey SettingsKey::OFFLINE_TUTORIAL_DONE_KEY(QStringLiteral("OFFLINE_TUTORIAL_COMPLETED_KEY"), true);
const SettingsKey SettingsKey::ONLINE_TUTORIAL_STEP_KEY(QStringLiteral("TUTORIAL_STEPS_NEW"), true);
const SettingsKey SettingsKey::ONLINE_TUTORIAL_DONE_KEY(QStringLiteral("TUTORIAL_DONE"), true);
const SettingsKey SettingsKey::DEPRACATED_OFFLINE_TUTORIAL_STEP_KEY(QStringLiteral("OFFLINE_TUTORIAL_STEPS"), true);
const SettingsKey SettingsKey::DEPRACATED_ONLINE_TUTORIAL_STEP_KEY(QStringLiteral("TUTORIAL_STEPS"), true);
const SettingsKey SettingsKey::MINIMUM_VERSION(QStringLiteral("minimum-version"), false);
const SettingsKey SettingsKey::LANGUAGE_SAVE_KEY(QStringLiteral("LANGUAGE_SAVE_KEY"), false);
const SettingsKey SettingsKey::LOCALE_ETAG_KEY(QStringLiteral("LOCALE_ETAG"), false);
const SettingsKey SettingsKey::LAST_SAVED_LOCALE_CODE(QStringLiteral("LAST_SAVED_LOCALE_CODE"), false);
// This key, the next two and their three staging twins are the ones SettingsService keeps in the
// key store; a further credential has to be added to its protectedKeys too. Staging has names of
// its own, so signing in there does not overwrite the other account, but a sign-out clears both
// sets.
const SettingsKey SettingsKey::PLAYER_TOKEN_KEY(QStringLiteral("x-fs-token"), true);
const SettingsKey SettingsKey::PLAYER_ID_KEY(QStringLiteral("player-id"), true);
const SettingsKey SettingsKey::IS_GUEST_KEY(QStringLiteral("is-guest"), true);
const SettingsKey SettingsKey::STG_PLAYER_TOKEN_KEY(QStringLiteral("staging-x-fs-token"), true);
const SettingsKey SettingsKey::STG_PLAYER_ID_KEY(QStringLiteral("staging-player-id"), true);
const SettingsKey SettingsKey::STG_IS_GUEST_KEY(QStringLiteral("staging-is-guest"), true);
// Has to stay unmarked: deleting the credentials would otherwise wipe the note that a sign-out
// took place.
const SettingsKey SettingsKey::HAS_SIGNED_OUT(QStringLiteral("has-signed-out"), false);
const SettingsKey SettingsKey::TOS_ACCEPTED_KEY(QStringLiteral("tos-accepted"), false);
const SettingsKey SettingsKey::ANNOUNCEMENTS_KEY(QStringLiteral("announcementes-saved"), true);
const SettingsKey SettingsKey::LATEST_ANNOUNCEMENT_DATE(QStringLiteral("latest_announcement-date"), true);
const SettingsKey SettingsKey::LATEST_OFFER_DATE(QStringLiteral("latest_offer-date"), true);
const SettingsKey
    SettingsKey::STARTER_PACK_LAST_DISPLAYED_BUNDLE_ID(QStringLiteral("starter_pack_last_displayed_bundle_id"), true);
const SettingsKey SettingsKey::IS_COMPLETED_STARTER_PACK_PURCHASE(QStringLiteral("is_completed_starter_pack"), true);
const SettingsKey SettingsKey::RATE_US_SHOWN_ON_LEVEL(QStringLiteral("RATE_US_SHOWN_ON_LEVEL"), false);
const SettingsKey SettingsKey::RATE_US_RATED(QStringLiteral("RATE_US_RATED"), false);
const SettingsKey SettingsKey::UI_LAYOUT_SELECTED(QStringLiteral("UI_LAYOUT_SELECTED"), false);
const SettingsKey SettingsKey::IS_MUSIC_ON(QStringLiteral("IS_MUSIC_ON"), false);
const SettingsKey SettingsKey::IS_SFX_ON(QStringLiteral("IS_SFX_ON"), false);
const SettingsKey SettingsKey::IS_NOTIFICATIONS_ON(QStringLiteral("IS_NOTIFICATIONS_ON"), false);
const SettingsKey SettingsKey::REGISTERED_PUSH_TOKEN(QStringLiteral("registered-push-token"), true);
const SettingsKey SettingsKey::LEVEL_UP_LEVEL_RECEIVED_REWARD(QStringLiteral("LEVEL_UP_LEVEL_RECEIVED_REWARD"), true);
const SettingsKey SettingsKey::PROMO_CAMPAIGNS(QStringLiteral("PROMO_CAMPAIGNS"), false);
const SettingsKey SettingsKey::REFERRAL_LINK(QStringLiteral("referral-link"), false);
const SettingsKey SettingsKey::TAICHI_CACHE(QStringLiteral("TAICHI_CACHE"), false);
const SettingsKey SettingsKey::OWED_VIDEO_REWARDS(QStringLiteral("owed-video-rewards"), false);
const SettingsKey SettingsKey::DOUBLED_RENT_SENT_AT(QStringLiteral("doubled-rent-sent-at"), false);
// Marked, so the count begins again from 0 after a sign-out.
const SettingsKey SettingsKey::LAUNCH_COUNT(QStringLiteral("LAUNCH_COUNT"), true);
const SettingsKey SettingsKey::REMINDER_PORTFOLIO_COUNT(QStringLiteral("REMINDER_PORTFOLIO_COUNT"), true);
const SettingsKey SettingsKey::IS_DELETION_REQUESTED(QStringLiteral("account-deletion-requested"), false);

}  // namespace Core
