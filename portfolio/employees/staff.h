#pragma once
#include "core/balance/balance_config.h"
#include "engine/async/task.h"
#include "game/bank/iap_store_service.h"
#include "game/portfolio/employees_payload.h"
#include "game/portfolio/rent_models.h"

namespace Portfolio {

// The player's employees, joined with what the game's balance says of them.
class Staff {
public:
    struct Member {
        Game::Profit::Employee Employee;
        std::optional<Core::RentExtensionConfig> Terms;  // one without counts no hours
        int HoursBefore = 0;                             // of those hired before

        int Hours() const { return Terms ? Terms->ExtensionHours : 0; }
        std::optional<Core::EmployeeConfig> Look() const;
        // Null without terms or look.
        std::shared_ptr<Game::EmployeePopupPayload> PopupPayload() const;
    };

    Staff(const QList<Game::Profit::Employee>& employees, const QList<Core::RentExtensionConfig>& terms);
    // Nothing when the balance is not to be had; the player is told.
    static Engine::Task<std::optional<Staff>> Load(QList<Game::Profit::Employee> employees,
                                                   Engine::CancellationToken token);

    const QList<Member>& Members() const { return m_members; }
    int HiredHours() const { return m_hiredHours; }
    // The one who can be hired; null when all are.
    const Member* Next() const;
    bool HasHired(std::initializer_list<Core::EmployeeType> anyOf) const;

private:
    QList<Member> m_members;
    int m_hiredHours = 0;
};

std::optional<Core::EmployeeConfig> lookOf(Core::EmployeeType type);
// Null without a catalogue.
Game::IAPStoreService* employeeStore();
// As the store writes it, once it has told its prices; empty for a product that it does not list.
Engine::Task<QString> storePriceOf(QString productID);

}  // namespace Portfolio
