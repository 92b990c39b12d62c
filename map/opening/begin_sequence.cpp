/*
 * Decides what greets the player at the map and lets the UISequence work through it.
 * OpenBeginScreens puts each run behind the one before; run waits for the remote config, registers
 * the checks on the first pass and then has the sequence process them. The checks share the member
 * token, which run sets for the current visit, and they test it again after their waits. A check
 * opens its popup through QueuedPopup::Open, or returns an outcome without one.
 */
#include "map/opening/begin_sequence.h"

#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/json/json.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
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
using Core::SettingsKey;
using UI::QueuedPopup;

namespace Map {

// Levels fall into steps of RepeatPeriod counted from InitialLevel, and a request is due when
// level lies in a later step than shownOnLevel. With first 5, period 3 and count 4, a request
// shown on level 5 is repeated on level 8, as (8 - 5) / 3 - 0 = 1, but not on 7, where the result
// is 0. Above 5 + 3 * 4 = 17 nothing is due.
bool isRateUsDue(const Server::RateUsConfig& rule, int level, int shownOnLevel)
{
    // A period of 0 becomes 1 because it is a divisor below. The 64-bit type keeps the product
    // with RepeatCount from overflowing an int.
    const qint64 first = rule.InitialLevel, period = rule.RepeatPeriod == 0 ? 1 : rule.RepeatPeriod;
    return level >= first && level > shownOnLevel && level <= first + period * rule.RepeatCount
           && (level - first) / period - (shownOnLevel - first) / period >= 1;
}

void BeginSequence::setActions(UI::UISequence& sequence)
{
    using Popup = Game::PopupIdentifier;
    using enum UI::ProcessingType;
    // The token is read when a check runs, not when it is registered, so actions set once serve
    // later visits too.
    const auto call = [this](Check (BeginSequence::*check)()) { return [this, check] { return (this->*check)(); }; };
    sequence.SetActions({
        {Popup::CollectRentPopup, Once, [this] { return rentGreeting.OpenRent(token); }},
        {Popup::CashRecoveryPopup, Once, [this] { return rentGreeting.OpenRecovery(token); }},
        {Popup::LevelUpPopup, Always, call(&BeginSequence::levelUpIfAvailable)},
        {Popup::RegisterReminderPopup, Once, call(&BeginSequence::checkForRegisterReminder)},
        {Popup::RateUsPopup, Always, call(&BeginSequence::showRateUsPopupPlayerLevelUpdate)},
        {Popup::PromoOfferPopUp, Always, call(&BeginSequence::spawnAvailableOfferOnScreenOpen)},
        {Popup::RewardPopup, Always, call(&BeginSequence::showReferralReward)},
        {Popup::InfoSplashPopUp, Always, call(&BeginSequence::spawnAvailableInfoPopUpOnScreenOpen)},
        {Popup::StarerPackPopup, Once, call(&BeginSequence::starerPackPopup)},
        {Popup::LootboxPromoPopup, Once, call(&BeginSequence::promoLootboxesPopup)},
    });
}

Engine::Task<> BeginSequence::OpenBeginScreens(Engine::CancellationToken visit)
{
    // The old task goes in as an argument before lastRun is replaced, so the new run has it to
    // wait for.
    lastRun = run(lastRun, visit);
    return lastRun;
}

Engine::Task<> BeginSequence::run(Engine::Task<> before, Engine::CancellationToken visit)
{
    // This wait ignores visit: even a cancelled run stays behind its predecessor. The very first
    // run finds an invalid task and goes straight on.
    co_await Engine::until([before] { return !before.isValid() || before.isDone(); });
    // Right after the first sign-in the order of the popups is not known yet.
    auto* const sequence = get<UI::UISequence>();
    if (!sequence || !co_await Engine::until([] { return Platform::RemoteConfigHandler::IsConfigured; }, visit))
        co_return;
    if (!std::exchange(areActionsSet, true))
        setActions(*sequence);
    // Set only after the earlier run has ended, because its checks read this same member and would
    // take the new visit for their own.
    token = visit;
    co_await sequence->Process(visit);
}

BeginSequence::Check BeginSequence::levelUpIfAvailable()
{
    // A video has doubled it, and it comes by itself.
    if (service<Game::IVideoRewardsService>()->IsAwaited({Platform::AdMediationService::DOUBLE_LEVEL_REWARD}))
        co_return nullptr;
    const auto profile = co_await service<Game::IPlayerService>()->GetCurrentPlayerProfile(token);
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

    const auto levelUp = co_await service<Game::IRewardsService>()->GetLevelUp(token);
    if (token.isCancelled())
        co_return nullptr;
    if (!levelUp.HasNoErrors()) {
        Log::error("Failed to receive the Level Up data {0}", textOf(levelUp.Error));
    } else if (!levelUp.Content) {
        Log::error("Failed to display the Level Up screen due to data is null");
    } else if (levelUp.Content->LevelUpRewards && !levelUp.Content->LevelUpRewards->isEmpty()) {
        co_return QueuedPopup::Open(Game::PopupIdentifier::LevelUpPopup,
                                    std::make_shared<Game::LevelUpPayload>(*levelUp.Content));
    }
    co_return nullptr;
}

BeginSequence::Check BeginSequence::checkForRegisterReminder()
{
    const int launches = SettingsKey::LAUNCH_COUNT.GetValue(0);
    // Passes at 10, 20 and so on. 0 needs its own test because 0 % 10 is 0 as well.
    if (launches == 0 || launches % REMINDER_THRESHOLD != 0)
        co_return nullptr;
    const auto profile = co_await service<Game::IPlayerService>()->GetCurrentPlayerProfile(token);
    if (!UI::hasContent(profile, token))
        co_return std::nullopt;
    // Reset only once a profile has come, so a failed request leaves the count alone. For players
    // who are not guests it is reset too, without a reminder.
    SettingsKey::LAUNCH_COUNT.SetValue(0);
    if (!profile.Content->IsGuest)
        co_return nullptr;
    co_return QueuedPopup::Open(Game::PopupIdentifier::RegisterReminderPopup,
                                std::make_shared<Game::RegisterReminderPayload>(Game::ReminderType::LOGIN));
}

BeginSequence::Check BeginSequence::showRateUsPopupPlayerLevelUpdate()
{
    const auto summary = co_await service<Game::IPlayerService>()->GetPlayerSummary(token);
    if (!UI::hasContent(summary, token))
        co_return nullptr;
    const QString key = Core::RemoteConfigKey::RATE_US_CONFIG();
    const auto rule = Engine::readJson<Server::RateUsConfig>(Platform::RemoteConfigHandler::Text(key).toUtf8());
    if (!rule.value) {
        Log::error("The value of {0} is empty or cannot be read", key);
        co_return nullptr;
    }
    const int level = summary.Content->Level;
    if (SettingsKey::RATE_US_RATED.GetValue(false)
        || !isRateUsDue(*rule.value, level, SettingsKey::RATE_US_SHOWN_ON_LEVEL.GetValue(0)))
        co_return nullptr;
    // The popup gets the level in its payload; this check itself does not write
    // RATE_US_SHOWN_ON_LEVEL.
    co_return QueuedPopup::Open(Game::PopupIdentifier::RateUsPopup, std::make_shared<UI::RateUsPopup::Payload>(level));
}

}  // namespace Map
