/*
 * Shows the waiting rent, collects it once and closes. The amount follows the
 * AvailableRentToCollect stream until collecting starts; then it is frozen until the answer gives
 * the real sum. A paid video doubles the amount and starts collecting at once, while a video kept
 * from before just marks it as doubled. A failed attempt unlocks the popup for another try, unless
 * the stream says that nothing is left.
 */
#include "portfolio/rent/collect_rent_popup.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "engine/ui/layout/canvas_group.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/busy_button.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/popup/failure.h"
#include "ui/particles/counter_bursts.h"

namespace Portfolio {
int CollectRentPopup::Identifier() const { return Game::PopupIdentifier::CollectRentPopup; }

void CollectRentPopup::onCreated()
{
    Popup::onCreated();
    backButton->onClick.add([this] { Close(); });
    service<Game::IProfitService>()
        ->EmployeesModel()
        .subscribe([this](const auto& list) { employees = list; })
        .until(this);
}

void CollectRentPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    rentPayload = Game::payloadAs<Payload>(payload);
    // Nothing below may run without a payload: the texts, the amount and the stream's callback all
    // read it unchecked.
    if (!rentPayload)
        return Engine::Log::error("Payload is incorrect or null: {0}", payload ? "other kind" : "");

    titleText->SetKey(rentPayload->IsOpenedFromDashboard ? DASH_TITLE : WB_TITLE);
    descText->SetKey(rentPayload->IsOpenedFromDashboard ? DASH_DESC : WB_DESC);
    showAmount();
    // More comes in while the popup waits in the background.
    service<Game::IProfitService>()
        ->AvailableRentToCollect()
        .subscribe([this](const auto& rent) {
            // Remembered even while collecting, when followRent ignores it, so that a failed
            // attempt can catch up with the latest amount.
            toCollect = rent.AvailableToCollect;
            followRent();
        })
        .until(this);
    collectRentButton->onClick.add([this] { collect(); });
    collectRentButton->setTerms(QStringLiteral("single"));  // it gives the doubling up
    const Game::VideoReward doubled{Platform::AdMediationService::DOUBLE_RENT};
    adButton->OnPaid.add([this] {
        // Marked as doubled before collecting, because the logged event reads that flag.
        showDoubled();
        collect();
    });
    adButton->Initialize({doubled, DOUBLE_REWARD, UI::Adverts::withVideoSign});
    // A video that was already watched but not yet used still counts, so the advert is not offered
    // again.
    if (service<Game::IVideoRewardsService>()->IsKept(doubled))
        showDoubled();
}

void CollectRentPopup::showDoubled()
{
    isRewardDoubled = true;
    collectRentButton->setTerms({});
    adButton->setActive(false);
    // During collecting the amount on display is left alone; the answer will set it.
    if (!isCollecting)
        showAmount();
}

void CollectRentPopup::followRent()
{
    if (isCollecting)
        return;
    // Zero closes the popup only after a failed attempt. Without one, the amount from the payload
    // stays on display.
    if (toCollect > 0) {
        rentPayload->CashToCollect = toCollect;
        showAmount();
    } else if (hasFailed) {
        // It was collected, and only the answer was lost.
        Close();
    }
}

// With 500 waiting this shows 500, or 1000 once the reward is doubled.
void CollectRentPopup::showAmount() { showAmount(rentPayload->CashToCollect * (isRewardDoubled ? 2 : 1)); }

void CollectRentPopup::showAmount(const Engine::BigInteger& amount)
{
    remainingRentText->setText(UI::LocalizationManager::NumberToCultureInfo(amount, UI::StringUtils::IconCash));
}

Engine::Task<> CollectRentPopup::collect()
{
    // The button and a paid video both lead here, so a second call during the first must end at
    // once. After success the flag stays set, which keeps the stream from changing the amount
    // while the popup closes.
    if (std::exchange(isCollecting, true))
        co_return;
    const Engine::CancellationToken token = CTS().token();
    const UI::BusyButton busy(collectRentButton);
    // No advert can double what is being collected.
    auto* const advert = adButton->get<Engine::CanvasGroup>();
    advert->setInteractable(false);

    const auto answer = co_await service<Game::IProfitService>()->PostRentCollect(token);
    if (!UI::succeeded(answer, token)) {
        isCollecting = false;
        advert->setInteractable(true);
        // Set before followRent, which closes the popup on this flag if the stream has already
        // reported 0.
        hasFailed = true;
        co_return followRent();
    }
    logCollection(answer.Content);
    // More came in during a video, and of a doubled rent the answer alone may have been lost.
    if (answer.Content)
        showAmount(answer.Content->Rent);
    co_await UI::Particles::flyToCounter(Core::Particles::ParticleType::CashCollectedDynamic,
                                         collectRentButton->toScreen({0, 50}));
    // The refresh is optional, and the popup stays open until it is done.
    if (rentPayload->OnRefresh)
        co_await rentPayload->OnRefresh();
    Close();
}

void CollectRentPopup::logCollection(const std::optional<Game::Profit::RentCollect>& collected) const
{
    using Logger = Platform::AnalyticsLogger;
    QLatin1String assistant("");
    // True or False is logged only for a known team; a known team without anyone hired, even an
    // empty one, gives False.
    if (employees) {
        const bool anyHired = std::ranges::any_of(*employees, &Game::Profit::Employee::IsHired);
        assistant = QLatin1String(anyHired ? "True" : "False");
    }
    Logger::LogEvent(
        Logger::Events::GET_RENT_WELCOME_BACK,
        {{Logger::EventParams::CASH_EARNED, collected ? std::optional(collected->Rent) : std::nullopt},
         {Logger::EventParams::ASSISTANT_ENABLED, assistant},
         {Logger::EventParams::CLAIM, isRewardDoubled ? DOUBLE_RENT_PARAMETER : NOT_DOUBLED_RENT_PARAMETER},
         {Logger::EventParams::FROM_DASHBOARD, rentPayload->IsOpenedFromDashboard}});
}

}  // namespace Portfolio
