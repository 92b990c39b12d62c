#include "bank/free/coins_for_ads_content.h"

#include "bank/free/free_coins_popup.h"
#include "core/session/backend_change.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Bank {
namespace {

// With the bank gone, no popup follows that would bring the coins into the balance.
void bookWithoutPopup() { BackendCalls::refresh({.Steps = {{&Services::IPlayerService::UpdateBalance}}}); }

// No member of the row: a video that was watched pays, also when the bank closes meanwhile.
Engine::Task<std::optional<Models::Bank::ClaimReward>> redeemCoins(Services::IRewardsService* rewards,
                                                                   Engine::CancellationToken shown)
{
    const auto issued = co_await rewards->GetFreeCoinsForAdsToken({});
    if (succeeded(issued, shown) && !issued.Content)
        Engine::Log::error(QStringLiteral("Get coins for ads token content is null"));
    if (!issued.Content || issued.Content->Token.isEmpty()) {
        Engine::Log::error(QStringLiteral("Double reward: token is null or empty"));
        co_return std::nullopt;
    }
    const auto claimed = co_await rewards->PostClaimCoinsForAds(issued.Content->Token, {});
    if (claimed.HasNoErrors() && shown.isCancelled())
        bookWithoutPopup();
    if (!succeeded(claimed, shown))
        co_return std::nullopt;
    co_return claimed.Content.value_or(Models::Bank::ClaimReward());
}

}  // namespace

void CoinsForAdsContent::onStarted()
{
    AllowanceItem::onStarted();
    adButton->OnAdFinished.add([this] { claim(); });
    adButton->PayWithoutView = [rewards = rewardsService, shown = CTS.token()] { redeemCoins(rewards, shown); };
    backgroundButton->onClick.add({adButton, &CoinsAdButton::Press});
    adButton->Initialize(AdMediationService::FREE_COINS);
}

void CoinsForAdsContent::onDestroyed()
{
    if (isPopupOwed)
        bookWithoutPopup();
    AllowanceItem::onDestroyed();
}

Engine::Task<bool> CoinsForAdsContent::read(bool showError)
{
    const auto response = co_await rewardsService->GetCoinsForAdsConfig(CTS.token());
    if (!response.HasNoErrors() && showError)
        showFailure(response.Error);
    else if (response.HasNoErrors() && !response.Content)
        Engine::Log::error(QStringLiteral("Get coins for ads config is null"));
    co_return response.Content.has_value();
}

void CoinsForAdsContent::show(const Allowance& current)
{
    coinsCostText->SetKey(current.LeftToWatch < 1 ? QStringLiteral("wait_for_ads")
                                                  : QStringLiteral("watch_video_spannable"),
                          filledWith(current.Reward));
    watchedCounter->SetKey(QStringLiteral("watched_counter"),
                           filledWith(std::abs(current.DailyLimit - current.LeftToWatch), current.DailyLimit));
    watchedCounter->setActive(true);
    adButton->SetOffered(canClaim());
}

Engine::Task<> CoinsForAdsContent::claim()
{
    setClaiming(true);
    const qint64 received = allowance->Reward;
    const auto claimed = co_await redeemCoins(rewardsService, CTS.token());
    if (claimed)
        allowance->LeftToWatch = claimed->LeftToWatch;
    isPopupOwed = claimed.has_value();
    co_await read(claimed.has_value());
    isPopupOwed = false;
    setClaiming(false);
    if (!claimed)
        co_return;

    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::FreeCoinsPopup,
        std::make_shared<Popups::FreeCoinsPopup::Payload>(received, allowance->ResetDate));
    using GameServices::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::FINISHED_REWARD_VIDEO,
                              {{AnalyticsLogger::EventParams::COINS_EARNED, allowance->Reward}});
    if (claimed->LeftToWatch > 0)
        adButton->Initialize(AdMediationService::FREE_COINS);
}

}  // namespace UI::Screens::Bank
