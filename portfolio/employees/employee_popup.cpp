/*
 * Presents one employee and sells the contract through the store. For somebody not hired yet the
 * popup follows the service's team, and it closes as soon as that team has the employee as hired.
 * Two flags keep this in order: isHired repeats what the model last said, and isHiring marks an
 * order or refresh in progress, which then does the closing itself. After a purchase the staff is
 * asked for again, so that other views learn of it through the model.
 */
#include "portfolio/employees/employee_popup.h"

#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/reactive/patience.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "portfolio/employees/staff.h"
#include "ui/buttons/busy_button.h"
#include "ui/locale/filled_with.h"
#include "ui/text/isolated.h"

namespace Portfolio {
namespace {

constexpr QLatin1String HIRE_KEY("employee_hire_button");

Engine::Task<> refreshStaff()
{
    constexpr double BOOKING_SECONDS = 0.25;
    // Gives the purchase a moment to be booked, as lists asked for at once might still be without
    // it.
    co_await Engine::delay(BOOKING_SECONDS);
    std::ignore = co_await service<Game::IProfitService>()->GetCashRecovery({});
    std::ignore = co_await service<Game::IProfitService>()->GetRentExtensions({});
}

// Goes on when the popup is closed: whoever shows employees must hear of the new one.
Engine::Task<bool> buyEmployee(QString productID)
{
    auto* const store = employeeStore();
    if (!store || !co_await store->Purchase(productID))
        co_return false;
    co_await refreshStaff();
    co_return true;
}

}  // namespace

int EmployeePopup::Identifier() const { return Game::PopupIdentifier::EmployeePopup; }

void EmployeePopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    closeButton->onClick.add([this] { Close(); });
    const auto employee = Game::payloadAs<Payload>(payload);
    hireEmployeeButton->setActive(employee && !employee->IsHired);
    if (!employee)
        return;

    // Somebody hired already gets the next label on both sides; otherwise it goes from the current
    // label to the next.
    progressInfo->Initialize(employee->CurrentExtensionHours, employee->NextExtensionHours,
                             employee->IsHired ? employee->NextTierLabel : employee->CurrentTierLabel,
                             employee->NextTierLabel);
    portrait->Show(lookOf(employee->Type));
    translatableTitle->SetKey(employee->TitleKey);
    translatableInfo->SetKey(employee->InfoKey, UI::filledWith(employee->NextExtensionHours));
    // The label stands without a price at first, and showPrice sets it again once the store has
    // answered.
    hirePriceText->SetKey(HIRE_KEY, nullptr);
    showPrice(employee->EmployeeID);
    hireEmployeeButton->setTerms(employee->EmployeeID);
    hireEmployeeButton->onClick.add([this, id = employee->EmployeeID] { hire(id); });
    if (auto* const store = employeeStore())
        store->OnPurchased.add({this, &EmployeePopup::onPurchased});
    if (!employee->IsHired)
        followTeam(employee->Type);
}

Engine::Task<> EmployeePopup::showPrice(QString productID)
{
    const QString price = co_await storePriceOf(productID);
    hirePriceText->SetKey(HIRE_KEY,
                          [price](const QString& text) { return (text + "  " + UI::isolated(price, text)).trimmed(); });
}

// The player may have hired the same one on another phone, and would pay for nothing.
void EmployeePopup::followTeam(Core::EmployeeType type)
{
    auto* const profits = service<Game::IProfitService>();
    // Not awaited: the answer arrives through the model's subscription below.
    profits->GetRentExtensions(CTS().token());
    profits->EmployeesModel()
        .subscribe([this, type](const QList<Game::Profit::Employee>& team) {
            // One entry must match both the type and the hired mark; an empty team gives false.
            isHired = std::ranges::any_of(
                team, [type](const auto& employee) { return employee.Type == type && employee.IsHired; });
            closeIfHired();
        })
        .untilHidden(this);
}

// An order of this popup closes it by itself.
void EmployeePopup::closeIfHired()
{
    if (isHired && !isHiring)
        Close();
}

Engine::Task<> EmployeePopup::hire(QString productID)
{
    const UI::BusyButton busy(hireEmployeeButton);
    // Set before the first wait, so that neither the model nor the store's signal for this very
    // order closes the popup halfway.
    isHiring = true;
    // Asks once more before any money is spent. The answer sets isHired through followTeam, and
    // after PATIENCE the order goes on with what is known.
    co_await Engine::endsWithin(service<Game::IProfitService>()->GetRentExtensions({}), Engine::PATIENCE);
    if (!isHired && co_await buyEmployee(productID))
        co_return Close();
    // Must be lowered first, or closeIfHired would do nothing for an employee found to be hired
    // meanwhile.
    isHiring = false;
    closeIfHired();
}

// An earlier popup may have ordered it, and this one would go on offering somebody who is hired.
Engine::Task<> EmployeePopup::closeAfterOtherPurchase()
{
    // An order of this popup has the flag up already and closes by itself. Otherwise the flag goes
    // up and stays up until Close.
    if (std::exchange(isHiring, true))
        co_return;
    const UI::BusyButton busy(hireEmployeeButton);
    co_await refreshStaff();
    Close();
}

}  // namespace Portfolio
