/*
 * Gathers the key names of the remote configuration as functions that each build a
 * RemoteConfigKey. Plain keys have the same text in every build, while withDebug and debugWith
 * alter it when ScriptDefineInterpreter::STAGING is set, the one by a suffix, the other by a
 * prefix. The result converts to QString by itself, so it can be handed to code that expects text.
 */
#pragma once
#include "core/session/backend_environment.h"

#include <QString>

namespace Core {

// A key of the remote configuration; converts to its text. Some keys have a copy of their own in staging builds.
class RemoteConfigKey {
public:
    // Explicit, so that a plain text does not turn into a key unnoticed, although a key turns into
    // text freely.
    explicit RemoteConfigKey(const QString& value) : Value(value) {}
    explicit RemoteConfigKey(const char* value) : Value(QString::fromLatin1(value)) {}
    operator QString() const { return Value; }

    // Being const, it rules out assignment between keys; copies can still be made.
    const QString Value;

    static RemoteConfigKey SOCIAL_MEDIA_ITEMS() { return RemoteConfigKey("social_media_items"); }
    static RemoteConfigKey SPECIAL_OFFERS() { return withDebug("special_offer"); }
    // The key's text differs from the function's name here: "special_offers_pack", or
    // "special_offers_pack_debug" in staging.
    static RemoteConfigKey STARTER_PACKS_ITEMS() { return withDebug("special_offers_pack"); }
    static RemoteConfigKey WELCOME_BACK_AD_WAIT_TIME() { return RemoteConfigKey("welcome_back_ad_wait_time"); }
    static RemoteConfigKey WELCOME_BACK_INTERVAL() { return RemoteConfigKey("welcome_back_interval"); }
    static RemoteConfigKey WELCOME_BACK_ENABLED() { return RemoteConfigKey("welcome_back_enabled"); }
    static RemoteConfigKey SHOW_WELCOME_BACK_WHEN_AD_READY()
    {
        return RemoteConfigKey("show_welcome_back_when_ad_ready");
    }
    static RemoteConfigKey SUPPORT_CATEGORIES() { return RemoteConfigKey("zendesk_support_categories"); }
    static RemoteConfigKey RATE_US_CONFIG() { return RemoteConfigKey("rate_us_config"); }
    static RemoteConfigKey REFERRAL_REWARDS_VALUE() { return RemoteConfigKey("invite_coins"); }
    static RemoteConfigKey BANK_CONTRACTS_VALUE() { return RemoteConfigKey("bank_contracts"); }
    // Staging gives "debug_unity_health_check", other builds "unity_health_check".
    static RemoteConfigKey APP_HEALTH_CHECK() { return debugWith("unity_health_check"); }
    static RemoteConfigKey TAICHI_THRESHOLD() { return RemoteConfigKey("taichi_threshold"); }
    static RemoteConfigKey PERSONALIZED_OFFERS_SWITCH_VALUE() { return withDebug("personal_offers"); }
    static RemoteConfigKey INFO_SPLASH_POPUP() { return withDebug("InfoSplashPopUp"); }
    static RemoteConfigKey IDFA_POPUP_STATUS() { return withDebug("IDFA_custom_popup_on_start"); }
    static RemoteConfigKey BEGINNER_TASKS() { return withDebug("beginner_tasks"); }
    static RemoteConfigKey QUEUE_PRIORITY_LIST() { return debugWith("queue_priority_list"); }
    static RemoteConfigKey INTERSITIAL_ADS() { return debugWith("intersitial_ads"); }
    static RemoteConfigKey DAILY_TASKS() { return withDebug("daily_tasks"); }

private:
    // In staging builds "key_debug" or "debug_key".
    static RemoteConfigKey withDebug(const char* key)
    {
        const QString name = QString::fromLatin1(key);
        return RemoteConfigKey(ScriptDefineInterpreter::STAGING ? name + QStringLiteral("_debug") : name);
    }
    // The helper is chosen per key, and the two forms are different texts: swapping them would
    // name another key in staging.
    static RemoteConfigKey debugWith(const char* key)
    {
        const QString name = QString::fromLatin1(key);
        return RemoteConfigKey(ScriptDefineInterpreter::STAGING ? QStringLiteral("debug_") + name : name);
    }
};

}  // namespace Core
