#include "map/opening/begin_sequence.h"

#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/json/json.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/quests_service.h"
#include "game/account/register_reminder_payload.h"
#include "game/bank/video_rewards_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/level_up_payload.h"
#include "game/rewards/rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/remote/remote_config_handler.h"
#include "server/models/remote_config.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/sequence/queued_popup.h"
#include "ui/popups/rate_us_popup.h"

using Engine::Log;
using Services::SettingsService::SettingsKey;
using UI::OpenSequence::QueuedPopup;

namespace UI::Screens::Map {

bool isRateUsDue(const Server::Models::RateUsConfig& rule, int level, int shownOnLevel)
{
    const qint64 first = rule.InitialLevel, period = rule.RepeatPeriod == 0 ? 1 : rule.RepeatPeriod;
    return level >= first && level > shownOnLevel && level <= first + period * rule.RepeatCount
           && (level - first) / period - (shownOnLevel - first) / period >= 1;
}

void BeginSequence::SetActions(OpenSequence::UISequence& sequence)
{
    using Popup = UI::PopupIdentifier;
    using enum OpenSequence::ProcessingType;
    const auto call = [this](Check (BeginSequence::*check)()) { return [this, check] { return (this->*check)(); }; };
    sequence.SetActions({
        {Popup::CollectRentPopup, Once, [this] { return rentGreeting.openRent(token); }},
        {Popup::CollectRentPopup, Once, call(&BeginSequence::GetTasks)},
        {Popup::CashRecoveryPopup, Once, [this] { return rentGreeting.openRecovery(token); }},
        {Popup::LevelUpPopup, Always, call(&BeginSequence::LevelUpIfAvailable)},
        {Popup::RegisterReminderPopup, Once, call(&BeginSequence::CheckForRegisterReminder)},
        {Popup::RateUsPopup, Always, call(&BeginSequence::ShowRateUsPopupPlayerLevelUpdate)},
        {Popup::PromoOfferPopUp, Always, call(&BeginSequence::SpawnAvailableOfferOnScreenOpen)},
        {Popup::RewardPopup, Always, call(&BeginSequence::ShowReferralReward)},
        {Popup::InfoSplashPopUp, Always, call(&BeginSequence::SpawnAvailableInfoPopUpOnScreenOpen)},
        {Popup::StarerPackPopup, Once, call(&BeginSequence::StarerPackPopup)},
        {Popup::LootboxPromoPopup, Once, call(&BeginSequence::PromoLootboxesPopup)},
    });
}

Engine::Task<> BeginSequence::OpenBeginScreens(Engine::CancellationToken visit)
{
    lastRun = run(lastRun, visit);
    return lastRun;
}

Engine::Task<> BeginSequence::run(Engine::Task<> before, Engine::CancellationToken visit)
{
    co_await Engine::until([before] { return !before.isValid() || before.isDone(); });
    // Right after the first sign-in the order of the popups is not known yet.
    auto* const sequence = get<OpenSequence::UISequence>();
    if (!sequence || !co_await Engine::until([] { return RemoteConfigHandler::IsConfigured; }, visit))
        co_return;
    if (!std::exchange(areActionsSet, true))
        SetActions(*sequence);
    token = visit;
    co_await sequence->Process(visit);
}

BeginSequence::Check BeginSequence::GetTasks()
{
    std::ignore = co_await service<Services::IQuestsService>()->GetBeginnerTasks(token);
    co_return nullptr;
}

BeginSequence::Check BeginSequence::LevelUpIfAvailable()
{
    // A video has doubled it, and it comes by itself.
    if (service<Services::IVideoRewardsService>()->IsClaimed({AdMediationService::DOUBLE_LEVEL_REWARD}))
        co_return nullptr;
    const auto profile = co_await service<Services::IPlayerService>()->GetCurrentPlayerProfile(token);
    if (token.isCancelled())
        co_return nullptr;
    if (!profile.Content) {
        Log::error(profile.HasNoErrors() ? QStringLiteral("Play profile is null")
                                         : QStringLiteral("Player profile response error"));
        co_return nullptr;
    }
    const int level = profile.Content->Level;
    if (level == SettingsKey::LEVEL_UP_LEVEL_RECEIVED_REWARD.GetValue(0))
        co_return nullptr;

    const auto levelUp = co_await service<Services::IRewardsService>()->GetLevelUp(token);
    if (token.isCancelled())
        co_return nullptr;
    if (!levelUp.HasNoErrors()) {
        Log::error(QStringLiteral("Failed to receive the Level Up data {0}"),
                   levelUp.Error ? levelUp.Error->ToString() : QString());
    } else if (!levelUp.Content) {
        Log::error(QStringLiteral("Failed to display the Level Up screen due to data is null"));
    } else if (levelUp.Content->LevelUpRewards && !levelUp.Content->LevelUpRewards->isEmpty()) {
        co_return QueuedPopup::open(UI::PopupIdentifier::LevelUpPopup,
                                    std::make_shared<Popups::LevelUpPayload>(*levelUp.Content));
    }
    co_return nullptr;
}

BeginSequence::Check BeginSequence::CheckForRegisterReminder()
{
    const int launches = SettingsKey::LAUNCH_COUNT.GetValue(0);
    if (launches == 0 || launches % REMINDER_THRESHOLD != 0)
        co_return nullptr;
    const auto profile = co_await service<Services::IPlayerService>()->GetCurrentPlayerProfile(token);
    if (!UI::hasContent(profile, token))
        co_return std::nullopt;
    SettingsKey::LAUNCH_COUNT.SetValue(0);
    if (!profile.Content->IsGuest)
        co_return nullptr;
    co_return QueuedPopup::open(UI::PopupIdentifier::RegisterReminderPopup,
                                std::make_shared<Popups::RegisterReminderPayload>(Popups::ReminderType::LOGIN));
}

BeginSequence::Check BeginSequence::ShowRateUsPopupPlayerLevelUpdate()
{
    const auto summary = co_await service<Services::IPlayerService>()->GetPlayerSummary(token);
    if (!UI::hasContent(summary, token))
        co_return nullptr;
    const QString key = Config::RemoteConfigKey::RATE_US_CONFIG();
    const auto rule = Engine::readJson<Server::Models::RateUsConfig>(RemoteConfigHandler::Text(key).toUtf8());
    if (!rule.value) {
        Log::error(QStringLiteral("The value of {0} is empty or cannot be read"), key);
        co_return nullptr;
    }
    const int level = summary.Content->Level;
    if (SettingsKey::RATE_US_RATED.GetValue(false)
        || !isRateUsDue(*rule.value, level, SettingsKey::RATE_US_SHOWN_ON_LEVEL.GetValue(0)))
        co_return nullptr;
    co_return QueuedPopup::open(UI::PopupIdentifier::RateUsPopup,
                                std::make_shared<Popups::RateUsPopup::Payload>(level));
}

}  // namespace UI::Screens::Map
