#pragma once
#include "engine/async/task.h"
#include "engine/ui/input/button.h"
#include "game/bank/bundle_item.h"
#include "game/portfolio/employees_payload.h"
#include "portfolio/employees/employee_portrait.h"
#include "portfolio/employees/progress_info.h"
#include "ui/navigation/popup/popup.h"

namespace Portfolio {

// Presents an employee, and hires one who is not hired yet through the store.
class EmployeePopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Portfolio::ProgressInfo, progressInfo)
    LAYOUT_PART(Portfolio::EmployeePortrait, portrait)
    LAYOUT_PART(Engine::Button, hireEmployeeButton)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::TranslatableText, hirePriceText)
    LAYOUT_PART(UI::TranslatableText, translatableInfo)
    LAYOUT_PART(UI::TranslatableText, translatableTitle)

public:
    using Payload = Game::EmployeePopupPayload;

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    Engine::Task<> showPrice(QString productID);  // once the store has told it
    Engine::Task<> hire(QString productID);
    void onPurchased(const Game::BoughtBundle&) { closeAfterOtherPurchase(); }
    Engine::Task<> closeAfterOtherPurchase();
    void followTeam(Core::EmployeeType type);
    void closeIfHired();

    bool isHiring = false;
    bool isHired = false;  // as the backend tells since
};

}  // namespace Portfolio
