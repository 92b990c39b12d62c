/*
 * Lists the employees with their hours and prices, and opens the popup that hires them. Entering
 * with a payload starts a request and follows the service's model, whose teams go to show; a
 * purchase merely asks again, and the new team comes the same way. The list is rebuilt only when a
 * name or a hired mark has changed, which m_shown is kept for. Leaving the screen clears both the
 * elements and m_shown.
 */
#include "portfolio/employees/employees_screen.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "portfolio/employees/progress_info.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace Portfolio {

void EmployeesInfo::Initialize(int current, int max)
{
    // The maximum goes first, so that the value is set against the new range.
    impactCalculationSlider->setMaximum(max);
    impactCalculationSlider->setValue(current);
    showHours(currentHoursCalculationsText, float(current));
}

void EmployeeElement::SetData(const Staff::Member& member, const std::shared_ptr<Game::EmployeePopupPayload>& popup)
{
    portrait->Show(member.Look());
    assistantName->SetKey(popup->TitleKey);
    showHours(hoursText, float(member.Hours()), QStringLiteral("+"));
    hiredMark->setActive(popup->IsHired);
    buyButton->setActive(!popup->IsHired);
    if (!popup->IsHired)
        showPrice(popup->EmployeeID);

    // Both buttons share one payload, kept alive by the captured pointer, so they open the same
    // popup.
    const auto open = [popup] {
        UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::EmployeePopup, popup);
    };
    button->onClick.add(open);
    buyButton->onClick.add(open);
}

Engine::Task<> EmployeeElement::showPrice(QString productID)
{
    // An empty price leaves the text and its style untouched.
    if (const QString price = co_await storePriceOf(productID); !price.isEmpty()) {
        priceText->SetNamedStyle(UI::TextStyle::ButtonAsWritten);  // "kr" and "Rp" are no capitals
        priceText->setText(price);
    }
}

int EmployeesEditScreenCanvas::Identifier() const { return Game::ScreenIdentifier::EmployeesEditScreen; }

void EmployeesEditScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    closeScreenButton->onClick.add({this, &EmployeesEditScreenCanvas::goBack});
    if (auto* const store = employeeStore())
        store->OnPurchased.add({this, &EmployeesEditScreenCanvas::onPurchased});
}

void EmployeesEditScreenCanvas::onPurchased(const Game::BoughtBundle&)
{
    // A purchase made while the screen is not live needs no request, because entering asks again.
    if (isLive())
        reload();
}

// The list comes by the service's stream.
Engine::Task<> EmployeesEditScreenCanvas::reload()
{
    const Engine::CancellationToken token = CTS().token();
    UI::succeeded(co_await service<Game::IProfitService>()->GetRentExtensions(token), token);
}

void EmployeesEditScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    // Without the payload nothing is followed, and goBack leads to the dashboard.
    if (Game::payloadAs<Payload>(payload))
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
    if (const auto way = Game::payloadAs<Payload>(ScreenPayload()))
        UI::ScreensController::Instance()->OpenScreen(way->BackScreenIdentifier, way->BackScreenPayload, false);
    else
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::DashboardScreen);
}

// Those who are known already do not wait for the answer.
Engine::Task<> EmployeesEditScreenCanvas::followEmployees()
{
    const Engine::CancellationToken token = CTS().token();
    // Started before the subscription and awaited after it, so a team the model already has can be
    // shown in the meantime.
    const Engine::Task<> asked = reload();
    service<Game::IProfitService>()
        ->EmployeesModel()
        .subscribe([this](const auto& employees) { show(employees); })
        .untilHidden(this);
    co_await asked;
    // The player may have left during the wait, and the loader could by then belong to a later
    // visit.
    if (token.isCancelled())
        co_return;
    loader->OnStop();
    // Trying again only repeats the request; a team that arrives reaches show, which hides this
    // notice.
    if (jobsParent->childObjects().empty())
        loadFailed->Show([this] { return reload(); });  // until there is a team to show
}

Engine::Task<> EmployeesEditScreenCanvas::show(QList<Game::Profit::Employee> employees)
{
    const std::optional<Staff> staff = co_await Staff::Load(employees, CTS().token());
    if (!staff)
        co_return;
    loader->OnStop();
    loadFailed->Hide();
    // The same again leaves the buttons under the player's finger.
    const auto stateOf = [](const Game::Profit::Employee& employee) {
        return std::pair(employee.Name, employee.IsHired);
    };
    // Compares in order by name and hired mark, so a change in other fields alone does not rebuild
    // the list. An empty team equals an empty m_shown and also ends here.
    if (std::ranges::equal(employees, m_shown, {}, stateOf, stateOf))
        co_return;
    // Has to come before the assignment, because it empties m_shown as well.
    clear();
    m_shown = employees;
    // With 5 hours hired and a next employee of 3, the slider stands at 5 of 8; with nobody next
    // it is full.
    employeesInfo->Initialize(staff->HiredHours(), staff->HiredHours() + (staff->Next() ? staff->Next()->Hours() : 0));
    for (const Staff::Member& member : staff->Members()) {
        // A member without a popup payload gets no element in the list.
        if (const auto popup = member.PopupPayload())
            Engine::Scene::instance().copy<EmployeeElement>(employeeElement, jobsParent)->SetData(member, popup);
    }
}

void EmployeesEditScreenCanvas::clear()
{
    // Were the old team remembered, show would take the same team for unchanged on the next visit
    // and leave the list empty.
    m_shown.clear();
    for (Engine::Behaviour* element : jobsParent->childObjects())
        element->destroy();
}

}  // namespace Portfolio
