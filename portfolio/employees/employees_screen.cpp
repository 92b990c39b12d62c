#include "portfolio/employees/employees_screen.h"

#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/object/scene.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "portfolio/employees/progress_info.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Employees {

void EmployeesInfo::Initialize(int current, int max)
{
    impactCalculationSlider->setMaximum(max);
    impactCalculationSlider->setValue(current);
    Common::showHours(currentHoursCalculationsText, float(current));
}

void EmployeeElement::SetData(const Staff::Member& member, const std::shared_ptr<EmployeePopupPayload>& popup)
{
    portrait->Show(member.look());
    assistantName->SetKey(popup->TitleKey);
    Common::showHours(hoursText, float(member.hours()), QStringLiteral("+"));
    hiredMark->setActive(popup->IsHired);
    buyButton->setActive(!popup->IsHired);
    if (!popup->IsHired)
        showPrice(popup->EmployeeID);

    const auto open = [popup] { ScreensController::Instance()->EnqueuePopup(PopupIdentifier::EmployeePopup, popup); };
    button->onClick.add(open);
    buyButton->onClick.add(open);
}

Engine::Task<> EmployeeElement::showPrice(QString productID)
{
    co_await Engine::until(&Services::InAppPurchaseListener::IsInitialized);
    if (const QString price = storePriceOf(productID); !price.isEmpty()) {
        priceText->setNamedStyle(Styles::TextStyle::ButtonAsWritten);  // "kr" and "Rp" are no capitals
        priceText->setText(price);
    }
}

int EmployeesEditScreenCanvas::Identifier() const { return UI::ScreenIdentifier::EmployeesEditScreen; }

void EmployeesEditScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    closeScreenButton->onClick.add({this, &EmployeesEditScreenCanvas::goBack});
    if (auto* const store = employeeStore())
        store->OnPurchased.add({this, &EmployeesEditScreenCanvas::OnPurchased});
}

void EmployeesEditScreenCanvas::OnPurchased(const Models::Bank::BoughtBundle&)
{
    if (isLive())
        reload();
}

// The list comes by the service's stream.
Engine::Task<> EmployeesEditScreenCanvas::reload()
{
    const Engine::CancellationToken token = CTS().token();
    succeeded(co_await service<Services::IProfitService>()->GetRentExtensions(token), token);
}

void EmployeesEditScreenCanvas::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    if (payloadAs<Payload>(payload))
        followEmployees();
    else
        loader->OnStop();
}

void EmployeesEditScreenCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    clear();
}

void EmployeesEditScreenCanvas::goBack()
{
    if (const auto way = payloadAs<Payload>(ScreenPayload()))
        ScreensController::Instance()->OpenScreen(way->BackScreenIdentifier, way->BackScreenPayload, false);
    else
        ScreensController::Instance()->OpenScreen(ScreenIdentifier::DashboardScreen);
}

// Those who are known already do not wait for the answer.
Engine::Task<> EmployeesEditScreenCanvas::followEmployees()
{
    const Engine::CancellationToken token = CTS().token();
    const Engine::Task<> asked = reload();
    service<Services::IProfitService>()
        ->EmployeesModel()
        .subscribe([this](const auto& employees) { show(employees); })
        .untilHidden(this);
    co_await asked;
    if (token.isCancelled())
        co_return;
    loader->OnStop();
    if (jobsParent->childObjects().empty())
        loadFailed->show([this] { return reload(); });  // until there is a team to show
}

Engine::Task<> EmployeesEditScreenCanvas::show(QList<Models::Profit::Employee> employees)
{
    const std::optional<Staff> staff = co_await Staff::load(employees, CTS().token());
    if (!staff)
        co_return;
    loader->OnStop();
    loadFailed->hide();
    // The same again leaves the buttons under the player's finger.
    const auto stateOf = [](const Models::Profit::Employee& employee) {
        return std::pair(employee.Name, employee.IsHired);
    };
    if (std::ranges::equal(employees, m_shown, {}, stateOf, stateOf))
        co_return;
    clear();
    m_shown = employees;
    employeesInfo->Initialize(staff->hiredHours(), staff->hiredHours() + (staff->next() ? staff->next()->hours() : 0));
    for (const Staff::Member& member : staff->members()) {
        if (const auto popup = member.popupPayload())
            Engine::Scene::instance().copy<EmployeeElement>(employeeElement, jobsParent)->SetData(member, popup);
    }
}

void EmployeesEditScreenCanvas::clear()
{
    m_shown.clear();
    for (Engine::Behaviour* element : jobsParent->childObjects())
        element->destroy();
}

}  // namespace UI::Screens::Employees
