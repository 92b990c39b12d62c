/*
 * Parses four remote texts, two flags and two numbers, into typed members and notes in IsValid
 * whether all could be read.
 */
#include "core/config/remote/collect_rent_config.h"

#include "core/config/remote/remote_config_defaults.h"
#include "engine/text/culture.h"

namespace Core {

CollectRentConfig::CollectRentConfig(const QString& showWhenAdReady, const QString& adWaitTime, const QString& interval,
                                     const QString& enabled)
{
    read(showWhenAdReady, ShowWelcomeBackWhenAdRead);
    read(adWaitTime, WelcomeBackAdWaitTime);
    read(interval, WelcomeBackInterval);
    read(enabled, WelcomeBackEnabled);
}

void CollectRentConfig::read(const QString& text, bool& value)
{
    const std::optional<bool> parsed = RemoteConfigValue::ToBool(text);
    // Unreadable text becomes false, so IsValid is what tells it from a real "false".
    value = parsed.value_or(false);
    // Tests whether parsing succeeded, not the parsed bool; once false, IsValid stays false
    // through the later reads.
    IsValid = IsValid && parsed;
}

void CollectRentConfig::read(const QString& text, qint64& value)
{
    const std::optional<qint64> parsed = Engine::Culture::toInt64(text);
    value = parsed.value_or(0);
    IsValid = IsValid && parsed;
}

}  // namespace Core
