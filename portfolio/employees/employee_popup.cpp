#include "portfolio/employees/employee_popup.h"

#include "engine/async/waits.h"
#include "game/bank/iap_store_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/portfolio/profit_service.h"
#include "portfolio/common/estate.h"
#include "portfolio/employees/staff.h"
#include "ui/buttons/busy_button.h"
#include "ui/locale/filled_with.h"

namespace UI::Screens::Employees {
namespace {

// Goes on when the popup is closed: whoever shows employees must hear of the new one.
Engine::Task<bool> buyEmployee(QString productID)
{
    constexpr double BOOKING_SECONDS = 0.25;
    auto* const store = Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPStoreService>();
    if (!store)
        co_return false;
    if (!co_await store->Purchase(productID))
        co_return false;
    co_await Engine::delay(BOOKING_SECONDS);
    co_await Estate::service<Services::IProfitService>().GetCashRecovery({});
    co_await Estate::service<Services::IProfitService>().GetRentExtensions({});
    co_return true;
}

}  // namespace

void EmployeePopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    closeButton->onClick.add([this] { Close(); });
    const auto employee = std::dynamic_pointer_cast<Payload>(payload);
    hireEmployeeButton->setActive(employee && !employee->IsHired);
    if (!employee)
        return;

    progressInfo->Initialize(employee->CurrentExtensionHours, employee->NextExtensionHours,
                             employee->IsHired ? employee->NextTierLabel : employee->CurrentTierLabel,
                             employee->NextTierLabel);
    portrait->Show(lookOf(employee->Type));
    translatableTitle->SetKey(employee->TitleKey);
    translatableInfo->SetKey(employee->InfoKey, filledWith(employee->NextExtensionHours));
    hirePriceText->SetKey(
        QStringLiteral("employee_hire_button"),
        [price = storePriceOf(employee->EmployeeID)](const QString& text) { return (text + "  " + price).trimmed(); });
    hireEmployeeButton->onClick.add([this, id = employee->EmployeeID] { hire(id); });
}

Engine::Task<> EmployeePopup::hire(QString productID)
{
    const Buttons::BusyButton busy(hireEmployeeButton);
    if (co_await buyEmployee(productID))
        Close();
}

}  // namespace UI::Screens::Employees
