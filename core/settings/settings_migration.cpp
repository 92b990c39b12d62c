/*
 * Carries the values of an earlier native version over to the keys of this one. Migrate sets its
 * mark, reads the whole old store as one JSON value, and then copies entry by entry, leaving alone
 * the keys whose old entry is absent. Offers already used are stored differently on Android and
 * iOS; both forms become one map of times and then a list of locked promotions.
 */
#include "core/native/persistence.h"
#include "core/session/backend_environment.h"
#include "core/settings/settings_service.h"
#include "engine/device/platform.h"
#include "engine/json/json_value.h"
#include "engine/text/date_time.h"
#include "engine/text/logging.h"

#include <cmath>

namespace Core {
namespace {

// As the promotions store them.
struct ExpiredPromotion {
    QString UUID;
    // Migrate fills in only the UUID and the time; the other members keep these defaults.
    QString ProductId = QStringLiteral("");
    Engine::DateTime LockedDateTime;
    int Status = 0;
    bool IsForBanner = false;

    static void Fields(auto& model, auto& field)
    {
        field("UUID", model.UUID);
        field("ProductId", model.ProductId);
        field("LockedDateTime", model.LockedDateTime);
        field("Status", model.Status);
        field("IsForBanner", model.IsForBanner);
    }
};

// Also guards usedOffers, which takes the integer out of the optional without asking again.
bool isWhole(const Engine::JsonValue& value) { return value.isNumber() && value.toInt64().has_value(); }

// The value's own type decides where it lands.
void store(SettingsService& settings, const SettingsKey& key, const Engine::JsonValue& value)
{
    // What is neither text nor boolean goes through the template of ISettingsService and so into a
    // JSON file.
    if (value.isText())
        settings.SetValue(key, value.toText());
    else if (const std::optional<bool> flag = value.toBool())
        settings.SetValue(key, *flag);
    else
        settings.SetValue(key, value);
}

QStringList toList(const Engine::JsonValue& value)
{
    QStringList list;
    for (const Engine::JsonValue& element : value.elements()) {
        // Elements of other types are dropped: 7, "a" and true leave two entries.
        if (element.isText() || element.isNumber())
            list += element.toText();
    }
    return list;
}

// Offer id to the time of its use in milliseconds since 1970.
Engine::OrderedMap<qint64> usedOffers(const Engine::JsonValue& stored)
{
    Engine::OrderedMap<qint64> offers;
    // Offers without an id or with a time below 1 are dropped, which also sorts out the zeros that
    // stand for unreadable times below.
    const auto add = [&](const QString& id, qint64 milliseconds) {
        if (!id.isEmpty() && milliseconds >= 1)
            offers[id] = milliseconds;
    };
    if (Engine::Platform::instance().isAndroid()) {
        const QString prefix = QStringLiteral("SPECIAL_OFFER_TIMESTAMP_");
        for (const auto& [key, value] : stored.members()) {
            // On Android each offer has an entry of its own, with the id after the prefix. The
            // sign is ignored, so -5000 counts as 5000. The lowest 64-bit number has no positive
            // counterpart, so it is raised by one before std::abs.
            if (key.startsWith(prefix) && isWhole(value))
                add(key.mid(prefix.size()), std::abs(std::max(-std::numeric_limits<qint64>::max(), *value.toInt64())));
        }
    } else if (Engine::Platform::instance().isIos()) {
        // On iOS one object holds all offers, with times in seconds: 1.5 becomes 1500. The upper
        // bound keeps the product at 1e17, well within 64 bits, and negative times become 0 and
        // are dropped.
        for (const auto& [id, seconds] : stored[QStringLiteral("com.tarvenorgo.specialoffer.usedOffers")].members())
            add(id, qint64(std::trunc(std::clamp(seconds.toDouble().value_or(0), 0.0, 1e14) * 1000)));
    }
    return offers;
}

}  // namespace

void SettingsService::Migrate()
{
    if (GetValue(SettingsKey::MIGRATED_SETTINGS, 0) > 0)
        return;
    // Set before the work, so a run that breaks off is not repeated over values the player has
    // changed since.
    SetValue(SettingsKey::MIGRATED_SETTINGS, 1);
    // Only a phone can hold values of the earlier version.
    if (Engine::Platform::instance().isEditor())
        return;
    std::optional<Engine::JsonValue> stored;
    try {
        stored = Persistence::GetAll();
    } catch (const std::exception& error) {
        Engine::Log::error("Cannot take over what an earlier version stored: {0}", error.what());
    }
    if (!stored)
        return;
    const auto find = [&](const char* name) { return stored->find(QString::fromLatin1(name)); };
    const auto move = [&](const char* name, const SettingsKey& key) {
        if (const Engine::JsonValue* value = find(name))
            store(*this, key, *value);
    };

    // Only a true value counts; an entry that is no boolean compares unequal. The account is taken
    // over only after a finished tutorial.
    if (const Engine::JsonValue* done = find("TUTORIAL_DONE"); done && done->toBool() == true) {
        SetValue(SettingsKey::ONLINE_TUTORIAL_DONE_KEY, true);
        // All three or none, so that no token arrives without its player.
        if (find("AUTH_TOKEN") && find("PLAYER_ID") && find("GUEST")) {
            const bool staging = BackendEnvironmentInterpreter::IsStaging();
            move("AUTH_TOKEN", staging ? SettingsKey::STG_PLAYER_TOKEN_KEY : SettingsKey::PLAYER_TOKEN_KEY);
            move("PLAYER_ID", staging ? SettingsKey::STG_PLAYER_ID_KEY : SettingsKey::PLAYER_ID_KEY);
            move("GUEST", staging ? SettingsKey::STG_IS_GUEST_KEY : SettingsKey::IS_GUEST_KEY);
            // A player taken over with his account counts as having accepted the terms.
            SetValue(SettingsKey::TOS_ACCEPTED_KEY, 1);
        }
    }
    move("SOUND_KEY", SettingsKey::IS_SFX_ON);
    move("MUSIC_KEY", SettingsKey::IS_MUSIC_ON);
    move("NOTIFICATIONS_KEY", SettingsKey::IS_NOTIFICATIONS_ON);
    move("APP_RATED_IN_STORE", SettingsKey::RATE_US_RATED);
    if (const Engine::JsonValue* ids = find("ANNOUNCEMENT_IDS"))
        SetValue(SettingsKey::ANNOUNCEMENTS_KEY, toList(*ids));
    if (const Engine::JsonValue* campaigns = find("PROMO_CAMPAIGNS"))
        SetValue(SettingsKey::PROMO_CAMPAIGNS, toList(*campaigns));
    move("APP_LANGUAGE", SettingsKey::LANGUAGE_SAVE_KEY);

    QList<ExpiredPromotion> promotions;
    // Each used offer becomes a promotion locked at the time of its use, so 1500 gives one and a
    // half seconds after the start of 1970.
    for (const auto& [id, milliseconds] : usedOffers(*stored)) {
        ExpiredPromotion promotion;
        promotion.UUID = id;
        promotion.LockedDateTime = Engine::DateTime::fromUnixMilliseconds(milliseconds);
        promotions += promotion;
    }
    if (!promotions.isEmpty())
        SetValue(SettingsKey::LOCKED_PROMOS_DATA, promotions);
}

}  // namespace Core
