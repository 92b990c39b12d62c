#include "account/services/rate_us/rate_us_service.h"

#include "core/config/remote/remote_config_key.h"
#include "core/settings/settings_service.h"
#include "engine/json/json.h"
#include "platform/remote/remote_config_handler.h"

namespace Services {

void RateUsService::HookIntoEvents(Game&)
{
    PushMessages::OnCloudMessageReceived().add({this, &RateUsService::HandleCloudMessage});
}

void RateUsService::HandleCloudMessage(const PushMessages::MessageData& message)
{
    if (message.text == MK_ACTION_RATEUS)
        isRateUsAwaiting.publish(true);
}

bool RateUsService::IsRateUsAvailable(int currentPlayerLevel)
{
    if (!rateUsConfig) {
        const QString key = Config::RemoteConfigKey::RATE_US_CONFIG();
        const QString text = RemoteConfigHandler::Text(key);
        if (text.isEmpty()) {
            qCritical("The value of %s is null or empty", qPrintable(key));
            return false;
        }
        const auto rule = Engine::readJson<Server::Models::RateUsConfig>(text.toUtf8());
        if (!rule.value) {
            qCritical("The value of %s cannot be read", qPrintable(key));
            return false;
        }
        rateUsConfig = rule.value;
        rateUsConfig->RepeatPeriod = std::max(rateUsConfig->RepeatPeriod, 1);
    }
    using SettingsService::SettingsKey;
    const int shownOnLevel = SettingsKey::RATE_US_SHOWN_ON_LEVEL.GetValue(0);
    const int levelsSince = currentPlayerLevel - rateUsConfig->InitialLevel;
    if (SettingsKey::RATE_US_RATED.GetValue(false) || levelsSince < 0)
        return false;
    return levelsSince % rateUsConfig->RepeatPeriod == 0 && shownOnLevel < currentPlayerLevel
           && levelsSince / rateUsConfig->RepeatPeriod <= rateUsConfig->RepeatCount;
}

}  // namespace Services
