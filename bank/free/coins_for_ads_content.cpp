#include "bank/free/coins_for_ads_content.h"

#include "bank/free/free_coins_popup.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Bank {

void CoinsForAdsContent::onStarted()
{
    adButton->OnPaid.add([this] { showReward(); });
    backgroundButton->onClick.add([this] { adButton->Button()->click(); });
    rewardsService->GetCoinsForAdsConfig({});
    AllowanceItem::onStarted();
}

void CoinsForAdsContent::show(const Allowance& current)
{
    coinsCostText->SetKey(current.LeftToWatch < 1 ? QStringLiteral("wait_for_ads")
                                                  : QStringLiteral("watch_video_spannable"),
                          filledWith(current.Reward));
    watchedCounter->SetKey(QStringLiteral("watched_counter"),
                           filledWith(std::abs(current.DailyLimit - current.LeftToWatch), current.DailyLimit));
    watchedCounter->setActive(true);
    if (current.LeftToWatch > 0)
        offerVideo(AdMediationService::FREE_COINS);
}

void CoinsForAdsContent::showReward() const
{
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::FreeCoinsPopup,
        std::make_shared<Popups::FreeCoinsPopup::Payload>(allowance->Reward, allowance->ResetDate));
    using GameServices::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::FINISHED_REWARD_VIDEO,
                              {{AnalyticsLogger::EventParams::COINS_EARNED, allowance->Reward}});
}

}  // namespace UI::Screens::Bank
