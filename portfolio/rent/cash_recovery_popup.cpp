/*
 * Shows lost rent and either sells it back for coins or presents the next employee to hire.
 * OnInstantiated first needs an offer, then follows the balance and the team; show picks the
 * section once the team is known. Offer and balance can change while the popup is open, so the
 * price button is bound again after each such change. An order in progress holds back the
 * automatic closing until its answer has been handled.
 */
#include "portfolio/rent/cash_recovery_popup.h"

#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/account/own_balance.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Portfolio {

using Platform::AnalyticsLogger;

int CashRecoveryPopup::Identifier() const { return Game::PopupIdentifier::CashRecoveryPopup; }

void CashRecoveryPopup::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add({this, &CashRecoveryPopup::decline});
    hireButton->onClick.add([this] { offerNextEmployee(); });
}

void CashRecoveryPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    auto& profit = *service<Game::IProfitService>();
    profit.Recovery()
        .subscribe([this](const auto& offer) {
            // An empty offer leaves the last known one in place, so cashRecovery is never cleared
            // once it is set.
            if (!offer)
                return;
            cashRecovery = offer;
            lostCashText->setText(UI::Amounts::shortCash(offer->Cash));
            showRecoverButton();
            closeIfRecovered();
        })
        .until(this);
    // The subscription above must have delivered an offer by the time it returns. The methods used
    // from here on read cashRecovery without a check.
    if (!cashRecovery) {
        Engine::Log::error("Cash recovery model is null!");
        return Close();
    }
    Game::ownBalance()
        .subscribe([this](const auto& known) {
            balance = known;
            showRecoverButton();
        })
        .until(this);
    // Keeps the recover button busy until show has found out who is hired.
    untilTeam.emplace(recoverButton);
    Engine::orNothing(profit.EmployeesModel()).subscribe([this](const auto& team) { show(team); }).until(this);
    loadEmployees();
}

Engine::Task<> CashRecoveryPopup::loadEmployees()
{
    const Engine::CancellationToken token = CTS().token();
    // The answer is checked here for failure alone; the team itself reaches show through the
    // subscription to EmployeesModel.
    UI::succeeded(co_await service<Game::IProfitService>()->GetRentExtensions(token), token);
}

// Of a team that nobody knows the backend decides whether it can recover.
Engine::Task<> CashRecoveryPopup::show(std::optional<QList<Game::Profit::Employee>> employees)
{
    using Core::EmployeeType;
    // Stays empty when the team is unknown, and also when Load yields nothing.
    const auto staff = employees ? co_await Staff::Load(*employees, CTS().token()) : std::nullopt;
    untilTeam.reset();
    // Null when nobody is left to hire; offerNextEmployee then does nothing.
    if (staff)
        nextEmployee = staff->Next() ? staff->Next()->PopupPayload() : nullptr;

    // Both checks must pass for a known team: assistant2 hired, but neither assistant nor
    // assistantxxl, is not enough. An unknown team passes.
    const bool canRecover = !staff
                            || (staff->HasHired({EmployeeType::assistant2})
                                && staff->HasHired({EmployeeType::assistant, EmployeeType::assistantxxl}));
    recoveryWithAssistant->setActive(canRecover);
    // When the team cannot recover and there is no next employee, both sections stay hidden and an
    // error is logged below.
    recoveryWithBase->setActive(!canRecover && nextEmployee);
    if (canRecover && !cashRecovery->RecoveryCost)
        Engine::Log::error("No coins amount specified for recover: {0}!", recoveryWithAssistant->name());
    if (!canRecover && nextEmployee)
        showWithBase(*staff);
    else if (!canRecover)
        Engine::Log::error("No configs for assistant!");
}

void CashRecoveryPopup::showWithBase(const Staff& staff)
{
    // Reads nextEmployee without a check, so show calls this only after testing it.
    progressInfo->Initialize(nextEmployee->CurrentExtensionHours, nextEmployee->NextExtensionHours,
                             nextEmployee->CurrentTierLabel, nextEmployee->NextTierLabel);
    profitText->SetKey(INFO_KEY, UI::filledWith(staff.HiredHours()));
}

void CashRecoveryPopup::showRecoverButton()
{
    const std::optional<qint64> price = cashRecovery->RecoveryCost;
    // An offer without a price hides the button; the 0 used below merely fills the binding and the
    // text.
    recoverButton->setActive(price.has_value());
    UI::bindCoinPrice(recoverButton, balance, price.value_or(0), [this] {
        recover();
        offerNextEmployee();
    });
    priceText->setText(UI::Amounts::coins(price.value_or(0)));
}

void CashRecoveryPopup::offerNextEmployee() const
{
    if (nextEmployee)
        UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::EmployeePopup, nextEmployee);
}

Engine::Task<> CashRecoveryPopup::recover()
{
    const Engine::CancellationToken token = CTS().token();
    // Copied before the wait, since the Recovery stream may replace cashRecovery meanwhile. The
    // event below then reports the cash and coins that were really ordered.
    const Game::Profit::CashRecovery offer = *cashRecovery;
    const UI::BusyButton busy(recoverButton);
    // While this is set, an offer that drops to 0 does not close the popup before the answer is
    // handled, and closing by hand is not logged as a refusal.
    isRecovering = true;
    auto& profit = *service<Game::IProfitService>();
    const auto answer = co_await profit.PostCashRecovery(offer.Cash, offer.RecoveryCost.value_or(0), token);
    isRecovering = false;
    // The offer may have dropped to 0 during the wait, when closeIfRecovered was held back, so it
    // is checked once more.
    if (!UI::succeeded(answer, token))
        co_return closeIfRecovered();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::RENT_RECOVERY,
                              {{AnalyticsLogger::EventParams::COINS_SPENT, offer.RecoveryCost},
                               {AnalyticsLogger::EventParams::CASH_EARNED, offer.Cash},
                               {AnalyticsLogger::EventParams::RENT_RECOVERED, true}});
    Close();
}

// On another phone, or by an order whose answer was lost.
void CashRecoveryPopup::closeIfRecovered()
{
    if (!isRecovering && cashRecovery->Cash <= 0)
        Close();
}

void CashRecoveryPopup::decline()
{
    // With an order on its way the player has not refused, so the popup closes without the event.
    if (!isRecovering)
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::RENT_RECOVERY,
                                  {{AnalyticsLogger::EventParams::RENT_RECOVERED, false}});
    Close();
}

}  // namespace Portfolio
