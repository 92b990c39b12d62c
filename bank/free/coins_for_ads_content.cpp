#include "bank/free/coins_for_ads_content.h"

#include "bank/free/free_coins_popup.h"
#include "engine/reactive/patience.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/screens_controller.h"

namespace Bank {
namespace {

// No member of the row: the coins are told of also when the bank closes meanwhile.
Engine::Task<> showReward(Game::IRewardsService* rewards, Game::RewardConfig earned)
{
    using Platform::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::FINISHED_REWARD_VIDEO,
                              {{AnalyticsLogger::EventParams::COINS_EARNED, earned.Reward}});
    // The backend may name the day's end only after the first video, and without it the popup closes at once.
    const auto now = co_await Engine::orNothing(rewards->GetCoinsForAdsConfig({}));
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::FreeCoinsPopup,
        std::make_shared<FreeCoinsPopup::Payload>(earned.Reward,
                                                  now && now->Content ? now->Content->ResetDate : earned.ResetDate));
}

}  // namespace

void CoinsForAdsContent::onStarted()
{
    adButton->OnPaid.add([this] { showReward(rewardsService, *allowance); });
    backgroundButton->onClick.add([this] { adButton->Button()->click(); });
    tellFailure(rewardsService->GetCoinsForAdsConfig({}));
    AllowanceItem::onStarted();
}

void CoinsForAdsContent::show(const Allowance& current)
{
    coinsCostText->SetKey(current.LeftToWatch < 1 ? QStringLiteral("wait_for_ads")
                                                  : QStringLiteral("watch_video_spannable"),
                          UI::filledWith(current.Reward));
    watchedCounter->SetKey(QStringLiteral("watched_counter"),
                           UI::filledWith(std::abs(current.DailyLimit - current.LeftToWatch), current.DailyLimit));
    watchedCounter->setActive(true);
    if (current.LeftToWatch > 0)
        offerVideo(Platform::AdMediationService::FREE_COINS);
}

}  // namespace Bank
