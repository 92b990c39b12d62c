#include "bank/free/influence_claim_button.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/reward_popup_payload.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Bank {
namespace {

// No member of the row: what was earned is paid, also when the bank closes meanwhile.
Engine::Task<bool> redeemInfluence(Services::IRewardsService* rewards, Engine::CancellationToken shown)
{
    const auto issued = co_await rewards->GetFreeInfluenceForAdsToken({});
    if (issued.Content && !issued.Content->Token.isEmpty())
        co_return succeeded(co_await rewards->PostClaimInfluenceForAds(issued.Content->Token, {}), shown);

    if (succeeded(issued, shown))
        showFault(QStringLiteral("Influence token is null or empty"));
    co_return false;
}

}  // namespace

void InfluenceClaimButton::onStarted()
{
    AllowanceItem::onStarted();
    claimButton->onClick.add([this] { claim(State::CLAIM); });
    adButton->OnAdFinished.add([this] { claim(State::WATCH); });
    adButton->PayWithoutView = [rewards = rewardsService, shown = CTS.token()] { redeemInfluence(rewards, shown); };
    backgroundButton->onClick.add([this] { claimButton->isActive() ? claimButton->click() : adButton->Press(); });
}

InfluenceClaimButton::State InfluenceClaimButton::stateOf(const Allowance& current)
{
    if (current.LeftToWatch >= current.DailyLimit)
        return State::CLAIM;
    return current.LeftToWatch < 1 ? State::TIMER : State::WATCH;
}

Engine::Task<bool> InfluenceClaimButton::read(bool showError)
{
    const auto response = co_await rewardsService->GetInfluenceForAdsConfig(CTS.token());
    if (!response.HasNoErrors() && showError)
        showFailure(response.Error);
    co_return response.Content.has_value();
}

void InfluenceClaimButton::show(const Allowance& current)
{
    namespace Icons = Utils::StringUtils;
    const State state = stateOf(current);
    switch (state) {
    case State::CLAIM:
        amountText->setText(Icons::IconInfluence + QString::number(current.Reward));
        break;
    case State::WATCH:
        amountText->setText(Icons::IconAds
                            + QStringLiteral(" %1/%2").arg(current.LeftToWatch).arg(current.DailyLimit - 1));
        break;
    case State::TIMER:
        amountText->setText(Icons::IconInfluence + u' ' + QString::number(current.Reward));
        break;
    }

    claimButton->setActive(state == State::CLAIM);
    claimButton->setInteractable(canClaim());
    adButton->setActive(state != State::CLAIM);
    if (state == State::WATCH && !adButton->IsInitialized())
        adButton->Initialize(AdMediationService::FREE_INFLUENCE);
    adButton->SetOffered(state == State::WATCH && canClaim());
}

Engine::Task<> InfluenceClaimButton::claim(State earnedIn)
{
    setClaiming(true);
    const qint64 amount = allowance->Reward;
    if (!co_await redeemInfluence(rewardsService, CTS.token())) {
        Engine::Log::error(QStringLiteral("Cannot claim influence!"));
    } else if (earnedIn == State::CLAIM) {
        using namespace Popups::Reward;
        const DefaultPayload reward(QStringLiteral("influence_text"), QStringLiteral("free_influence_bank_key"),
                                    QStringLiteral("action_claim"), QStringLiteral("daily_text"), {}, {}, {},
                                    RewardType::Influence, amount);
        ScreensController::Instance()->EnqueuePopup(
            PopupIdentifier::RewardPopup,
            std::make_shared<RewardPopupPayload>(QList<Popups::Reward::IPayload>{reward}));
    }
    co_await read(false);
    setClaiming(false);
}

}  // namespace UI::Screens::Bank
