/*
 * Declares the popup for lost rent, whose two sections exclude each other: one to buy the rent
 * back, one to hire. Its state arrives from separate sources at different times, which is why the
 * fields are optional or may be null.
 */
#pragma once
#include "engine/ui/input/button.h"
#include "game/account/player_summary.h"
#include "portfolio/employees/progress_info.h"
#include "portfolio/employees/staff.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/popup.h"

namespace Portfolio {

// Tells of rent that was lost while the player was away. With both assistants it can be bought back for coins;
// without them the popup offers the next employee.
class CashRecoveryPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, lostCashText)
    LAYOUT_PART(Engine::Button, closeButton)

    LAYOUT_PART(Engine::Behaviour, recoveryWithAssistant)
    LAYOUT_PART(Engine::Button, recoverButton)
    LAYOUT_PART(UI::ExtendedText, priceText)

    LAYOUT_PART(Engine::Behaviour, recoveryWithBase)
    LAYOUT_PART(Portfolio::ProgressInfo, progressInfo)
    LAYOUT_PART(UI::TranslatableText, profitText)
    LAYOUT_PART(Engine::Button, hireButton)

public:
    static constexpr QLatin1String INFO_KEY{"progress_assistant_profit_label"};

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    Engine::Task<> loadEmployees();
    // Runs again whenever the team changes, so a hired employee can switch the section.
    Engine::Task<> show(std::optional<QList<Game::Profit::Employee>> employees);
    void showWithBase(const Staff& staff);
    void showRecoverButton();
    void offerNextEmployee() const;
    Engine::Task<> recover();
    void decline();
    void closeIfRecovered();

    // Set before the balance and the team are followed, and kept from then on.
    std::optional<Game::Profit::CashRecovery> cashRecovery;
    std::shared_ptr<Game::EmployeePopupPayload> nextEmployee;
    // Holds a value as long as the team is awaited; resetting it frees the recover button.
    std::optional<UI::BusyButton> untilTeam;
    // Empty until the balance is known; the price is bound even so.
    std::optional<Game::PlayerBalance> balance;
    bool isRecovering = false;
};

}  // namespace Portfolio
