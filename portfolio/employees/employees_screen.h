/*
 * Declares the screen that shows the player's employees as rows made from a template, beside a
 * summary of the rent hours they add up to. Entering takes a payload, and the screen keeps the
 * employees it has in m_shown. The rows take their figures from Staff, which joins the employees
 * with the balance.
 */
#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/input/slider.h"
#include "portfolio/employees/employee_portrait.h"
#include "portfolio/employees/staff.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/loading_indicator.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Portfolio {

// For how many hours the hired employees keep rent, out of what the next one would make of it.
class EmployeesInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Slider, impactCalculationSlider)
    LAYOUT_PART(UI::TranslatableText, currentHoursCalculationsText)

public:
    using Behaviour::Behaviour;
    void Initialize(int current, int max);
};

class EmployeeElement : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Portfolio::EmployeePortrait, portrait)
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(Engine::Button, buyButton)
    LAYOUT_PART(Engine::Behaviour, hiredMark)
    LAYOUT_PART(UI::TranslatableText, hoursText)
    LAYOUT_PART(UI::TranslatableText, assistantName)
    LAYOUT_PART(UI::TranslatableText, priceText)

public:
    using Behaviour::Behaviour;
    // The member already carries the hours of those hired before it, so a row needs no look at its
    // neighbours. Staff::Member::PopupPayload() makes such a payload, and it is null for an
    // employee without terms or look.
    void SetData(const Staff::Member& member, const std::shared_ptr<Game::EmployeePopupPayload>& popup);

private:
    Engine::Task<> showPrice(QString productID);  // once the store has told it
};

// The hired employees, and the one who can be hired next.
class EmployeesEditScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, jobsParent)
    LAYOUT_PART(Portfolio::EmployeesInfo, employeesInfo)
    LAYOUT_PART(Engine::Button, closeScreenButton)
    LAYOUT_PART(UI::ListLoadingIndicator, loader)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_TEMPLATE(employeeElement)

public:
    using Payload = Game::EmployeesScreenPayload;

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;
    void OnExit() override;

protected:
    void onCreated() override;

private:
    void goBack() override;
    void onPurchased(const Game::BoughtBundle&);
    Engine::Task<> reload();
    Engine::Task<> followEmployees();
    // The list is taken by value because a coroutine keeps its parameters in its own frame. A
    // reference could dangle once the caller goes on after the first wait.
    Engine::Task<> show(QList<Game::Profit::Employee> employees);
    void clear();

    QList<Game::Profit::Employee> m_shown;
};

}  // namespace Portfolio
