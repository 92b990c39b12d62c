/*
 * Turns each allowance into one of three states, claim, watch or timer, and sets the row's text
 * and buttons by it. A claim takes two requests, one for a token and one that redeems it, and ends
 * with the reward popup or a logged error. After either, the allowance is asked for again.
 */
#include "bank/free/influence_claim_button.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/reward_popup_payload.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/string_utils.h"

namespace Bank {
namespace {

// No member of the row: it is paid also when the bank closes meanwhile.
Engine::Task<bool> redeemInfluence(Game::IRewardsService* rewards, Engine::CancellationToken shown)
{
    // Neither request is given the row's token. It goes to UI::succeeded alone, so hiding the row
    // does not cancel the claim through it.
    const auto issued = co_await rewards->GetFreeInfluenceForAdsToken({});
    if (issued.Content && !issued.Content->Token.isEmpty())
        co_return UI::succeeded(co_await rewards->PostClaimInfluenceForAds(issued.Content->Token, {}), shown);

    // For an answer that succeeded and yet brought no token; the claim counts as failed in any
    // case.
    if (UI::succeeded(issued, shown))
        UI::showFault(QStringLiteral("Influence token is null or empty"));
    co_return false;
}

}  // namespace

void InfluenceClaimButton::onStarted()
{
    claimButton->onClick.add([this] { claim(); });
    // Chosen at the press, not at the start: claimButton is active in the CLAIM state only, and
    // otherwise the press goes to the video.
    backgroundButton->onClick.add([this] { (claimButton->isActive() ? claimButton : adButton->Button())->click(); });
    tellFailure(rewardsService->GetInfluenceForAdsConfig({}));
    AllowanceItem::onStarted();
}

InfluenceClaimButton::State InfluenceClaimButton::stateOf(const Allowance& current)
{
    // An untouched allowance means that the first portion is still there. With a limit of 5, 5
    // left gives CLAIM, 4 to 1 give WATCH and 0 gives TIMER.
    if (current.LeftToWatch >= current.DailyLimit)
        return State::CLAIM;
    return current.LeftToWatch < 1 ? State::TIMER : State::WATCH;
}

void InfluenceClaimButton::show(const Allowance& current)
{
    const State state = stateOf(current);
    switch (state) {
    case State::CLAIM:
        amountText->setText(UI::StringUtils::IconInfluence + QString::number(current.Reward));
        break;
    case State::WATCH:
        // The first portion needs no video, so the total is one less than the limit: 4 left of 5
        // reads 4/4.
        amountText->setText(UI::StringUtils::IconAds
                            + QStringLiteral(" %1/%2").arg(current.LeftToWatch).arg(current.DailyLimit - 1));
        break;
    case State::TIMER:
        amountText->setText(UI::StringUtils::IconInfluence + u' ' + QString::number(current.Reward));
        break;
    }

    claimButton->setActive(state == State::CLAIM);
    // Matters for a limit of 0: with 0 left that is CLAIM too, and the button shows but cannot be
    // pressed.
    claimButton->setInteractable(current.LeftToWatch > 0);
    adButton->setActive(state != State::CLAIM);
    // For TIMER nothing is left to do here, as update has withdrawn the video before it calls
    // show.
    if (state == State::WATCH)
        offerVideo(Platform::AdMediationService::FREE_INFLUENCE);
}

Engine::Task<> InfluenceClaimButton::claim()
{
    const UI::BusyButton busy(claimButton);
    // Read before the wait, since an update in the meantime may replace the allowance and its
    // reward.
    const qint64 amount = allowance->Reward;
    if (!co_await redeemInfluence(rewardsService, CTS.token())) {
        Engine::Log::error("Cannot claim influence!");
    } else {
        using namespace Game;
        const DefaultPayload reward({.TitleKey = QStringLiteral("influence_text"),
                                     .MessageKey = QStringLiteral("free_influence_bank_key"),
                                     .LabelKey = QStringLiteral("daily_text"),
                                     .ButtonTextKey = QStringLiteral("action_claim")},
                                    RewardType::Influence, amount);
        UI::ScreensController::Instance()->EnqueuePopup(
            Game::PopupIdentifier::RewardPopup,
            std::make_shared<RewardPopupPayload>(QList<Game::RewardPayload>{reward}));
    }
    // The answer itself is dropped, because the row draws from the stream in allowances().
    std::ignore = co_await rewardsService->GetInfluenceForAdsConfig({});
}

}  // namespace Bank
