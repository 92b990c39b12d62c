#pragma once
#include "core/balance/balance_config.h"
#include "engine/async/task.h"
#include "game/bank/iap_store_service.h"
#include "game/portfolio/employees_payload.h"
#include "game/portfolio/rent_models.h"

namespace UI::Screens::Employees {

// The player's employees, joined with what the game's balance says of them.
class Staff {
public:
    struct Member {
        Models::Profit::Employee Employee;
        std::optional<Models::Configs::RentExtensionConfig> Terms;  // one without counts no hours
        int HoursBefore = 0;                                        // of those hired before

        int hours() const { return Terms ? Terms->ExtensionHours : 0; }
        std::optional<Config::EmployeeConfig> look() const;
        // Null without terms or look.
        std::shared_ptr<EmployeePopupPayload> popupPayload() const;
    };

    Staff(const QList<Models::Profit::Employee>& employees, const QList<Models::Configs::RentExtensionConfig>& terms);
    // Nothing when the balance is not to be had; the player is told.
    static Engine::Task<std::optional<Staff>> load(QList<Models::Profit::Employee> employees,
                                                   Engine::CancellationToken token);

    const QList<Member>& members() const { return m_members; }
    int hiredHours() const { return m_hiredHours; }
    // The one who can be hired; null when all are.
    const Member* next() const;
    bool hasHired(std::initializer_list<Config::EmployeeType> anyOf) const;

private:
    QList<Member> m_members;
    int m_hiredHours = 0;
};

std::optional<Config::EmployeeConfig> lookOf(Config::EmployeeType type);
// Null without a catalogue.
Services::InAppPurchase::IAPStoreService* employeeStore();
// As the store writes it; empty for a product that it does not list.
QString storePriceOf(const QString& productID);

}  // namespace UI::Screens::Employees
