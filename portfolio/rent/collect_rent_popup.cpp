#include "portfolio/rent/collect_rent_popup.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "engine/ui/layout/canvas_group.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/busy_button.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/popup/failure.h"
#include "ui/particles/counter_bursts.h"

namespace UI::Popups {
namespace {

// No members of the popup: a video that was watched doubles the rent, also when the popup has closed meanwhile.
Engine::Task<bool> claimDoubleRent(Engine::CancellationToken shown)
{
    auto& portfolio = *service<Services::IPortfolioService>();
    const auto reward = co_await portfolio.GetDoubleRentToken({});
    if (succeeded(reward, shown) && !reward.Content)
        Engine::Log::error(QStringLiteral("Double rent content is null"));
    if (!reward.Content || reward.Content->Token.isEmpty())
        co_return false;
    const auto doubled = co_await portfolio.PostDoubleRentToken(reward.Content->Token, {});
    succeeded(doubled, shown);
    co_return doubled.HasNoErrors();
}

Engine::Task<> collectDoubled(Engine::CancellationToken shown)
{
    co_await claimDoubleRent(shown);
    std::ignore = co_await service<Services::IProfitService>()->PostRentCollect({});
}

}  // namespace

int CollectRentPopup::Identifier() const { return UI::PopupIdentifier::CollectRentPopup; }

void CollectRentPopup::onCreated()
{
    Popup::onCreated();
    backButton->onClick.add([this] { Close(); });
    service<Services::IProfitService>()
        ->EmployeesModel()
        .subscribe([this](const auto& list) { employees = list; })
        .until(this);
}

void CollectRentPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    rentPayload = payloadAs<Payload>(payload);
    if (!rentPayload)
        return Engine::Log::error(QStringLiteral("Payload is incorrect or null: {0}"), payload ? "other kind" : "");

    titleText->SetKey(rentPayload->IsOpenedFromDashboard ? DASH_TITLE : WB_TITLE);
    descText->SetKey(rentPayload->IsOpenedFromDashboard ? DASH_DESC : WB_DESC);
    showAmount();
    // More comes in while the popup waits in the background.
    service<Services::IProfitService>()
        ->AvailableRentToCollect()
        .subscribe([this](const auto& rent) {
            toCollect = rent.AvailableToCollect;
            followRent();
        })
        .until(this);
    collectRentButton->onClick.add([this] { collect(Claim::Single); });
    adButton->OnAdFinished.add([this] { collect(Claim::Double); });
    adButton->Initialize({AdMediationService::DOUBLE_RENT, DOUBLE_REWARD, Adverts::withVideoSign,
                          [shown = CTS().token()] { collectDoubled(shown); }});
}

void CollectRentPopup::followRent()
{
    if (isCollecting)
        return;
    if (toCollect > 0) {
        rentPayload->CashToCollect = toCollect;
        showAmount();
    } else if (hasFailed) {
        // It was collected, and only the answer was lost.
        Close();
    }
}

void CollectRentPopup::showAmount() { showAmount(rentPayload->CashToCollect * (isRewardDoubled ? 2 : 1)); }

void CollectRentPopup::showAmount(const Engine::BigInteger& amount)
{
    remainingRentText->setText(
        LocaleSystem::LocalizationManager::NumberToCultureInfo(amount, Utils::StringUtils::IconCash));
}

Engine::Task<> CollectRentPopup::collect(Claim claim)
{
    const Engine::CancellationToken token = CTS().token();
    if (std::exchange(isCollecting, true)) {
        // The video came late, while the rent was already being collected: it doubles the next one.
        if (claim == Claim::Double)
            co_await claimDoubleRent(token);
        co_return;
    }
    const Buttons::BusyButton busy(collectRentButton);
    // No advert can double what is being collected.
    auto* const advert = adButton->get<Engine::CanvasGroup>();
    advert->setInteractable(false);

    if (claim == Claim::Double) {
        adButton->setActive(false);
        isRewardDoubled = co_await claimDoubleRent(token);
        showAmount();
    }
    const auto answer = co_await service<Services::IProfitService>()->PostRentCollect(token);
    if (!succeeded(answer, token)) {
        isCollecting = false;
        advert->setInteractable(true);
        hasFailed = true;
        co_return followRent();
    }
    logCollection(answer.Content);
    // More came in during a video, and of a doubled rent the answer alone may have been lost.
    if (answer.Content)
        showAmount(answer.Content->Rent);
    co_await Particles::flyToCounter(Particles::ParticleType::CashCollectedDynamic,
                                     collectRentButton->toScreen({0, 50}));
    if (rentPayload->OnRefresh)
        co_await rentPayload->OnRefresh();
    Close();
}

void CollectRentPopup::logCollection(const std::optional<Models::Profit::RentCollect>& collected) const
{
    using Logger = GameServices::AnalyticsLogger;
    QLatin1String assistant("");
    if (employees) {
        const bool anyHired = std::ranges::any_of(*employees, &Models::Profit::Employee::IsHired);
        assistant = QLatin1String(anyHired ? "True" : "False");
    }
    Logger::LogEvent(
        Logger::Events::GET_RENT_WELCOME_BACK,
        {{Logger::EventParams::CASH_EARNED, collected ? std::optional(collected->Rent) : std::nullopt},
         {Logger::EventParams::ASSISTANT_ENABLED, assistant},
         {Logger::EventParams::CLAIM, isRewardDoubled ? DOUBLE_RENT_PARAMETER : NOT_DOUBLED_RENT_PARAMETER},
         {Logger::EventParams::FROM_DASHBOARD, rentPayload->IsOpenedFromDashboard}});
}

}  // namespace UI::Popups
