#include "account/services/rate_us/rate_us_service.h"

#include "core/config/remote/remote_config_key.h"
#include "core/settings/settings_service.h"
#include "engine/json/json.h"
#include "engine/text/logging.h"
#include "platform/remote/remote_config_handler.h"

namespace Account {

void RateUsService::HookIntoEvents(Core::ServiceRegistry&)
{
    Core::PushMessages::OnCloudMessageReceived().add({this, &RateUsService::handleCloudMessage});
}

void RateUsService::handleCloudMessage(const Core::PushMessages::MessageData& message)
{
    if (message.text == MK_ACTION_RATEUS)
        isRateUsAwaiting.publish(true);
}

bool RateUsService::IsRateUsAvailable(int currentPlayerLevel)
{
    if (!rateUsConfig) {
        const QString key = Core::RemoteConfigKey::RATE_US_CONFIG();
        const QString text = Platform::RemoteConfigHandler::Text(key);
        if (text.isEmpty()) {
            Engine::Log::error("The value of {0} is null or empty", key);
            return false;
        }
        const auto rule = Engine::readJson<Server::RateUsConfig>(text.toUtf8());
        if (!rule.value) {
            Engine::Log::error("The value of {0} cannot be read", key);
            return false;
        }
        rateUsConfig = rule.value;
        rateUsConfig->RepeatPeriod = std::max(rateUsConfig->RepeatPeriod, 1);
    }
    using Core::SettingsKey;
    const int shownOnLevel = SettingsKey::RATE_US_SHOWN_ON_LEVEL.GetValue(0);
    const int levelsSince = currentPlayerLevel - rateUsConfig->InitialLevel;
    if (SettingsKey::RATE_US_RATED.GetValue(false) || levelsSince < 0)
        return false;
    return levelsSince % rateUsConfig->RepeatPeriod == 0 && shownOnLevel < currentPlayerLevel
           && levelsSince / rateUsConfig->RepeatPeriod <= rateUsConfig->RepeatCount;
}

}  // namespace Account
