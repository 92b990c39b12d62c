/*
 * Joins the player's employees with the rent extension terms of the balance and works out the
 * hours each of them adds. Load waits for the balance and builds a Staff, whose constructor walks
 * the employees once and keeps a running sum of hired hours. Next, HasHired and the popup payloads
 * read that result without changing it. The free functions look up an employee's texts and the
 * store's price.
 */
#include "portfolio/employees/staff.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "game/bank/in_app_purchase_listener.h"
#include "ui/navigation/popup/failure.h"

namespace Portfolio {

Staff::Staff(const QList<Game::Profit::Employee>& employees, const QList<Core::RentExtensionConfig>& terms)
{
    for (const Game::Profit::Employee& employee : employees) {
        // The sum is read before this employee's own hours are added, so the order of the list
        // matters. Hired employees of 4 and 2 hours followed by an unhired one of 3 get 0, 4 and 6
        // as HoursBefore, and HiredHours ends at 6.
        Member member{employee, std::nullopt, m_hiredHours};
        const auto found = std::ranges::find(terms, employee.Name, &Core::RentExtensionConfig::Name);
        if (found != terms.end())
            member.Terms = *found;
        if (employee.IsHired)
            m_hiredHours += member.Hours();
        m_members.append(member);
    }
}

Engine::Task<std::optional<Staff>> Staff::Load(QList<Game::Profit::Employee> employees, Engine::CancellationToken token)
{
    const auto balance = co_await service<Core::IConfigsService>()->GetConfigs(token);
    if (!UI::succeeded(balance, token))
        co_return std::nullopt;
    if (!balance.Content || !*balance.Content)
        co_return std::nullopt;
    const auto& extensions = (*balance.Content)->RentExtensions;
    if (!extensions)
        Engine::Log::info("No rent extensions config");
    // Without the config the terms are an empty list: the employees are still listed, but each
    // counts 0 hours and has no popup payload.
    co_return Staff(employees, extensions.value_or(Core::RentExtensionsConfig()).Id);
}

const Staff::Member* Staff::Next() const
{
    const auto found = std::ranges::find_if(m_members, [](const Member& member) { return !member.Employee.IsHired; });
    // The pointer goes into m_members, so it must not outlive this Staff. The first in list order
    // who is not hired is the one on offer.
    return found == m_members.end() ? nullptr : &*found;
}

bool Staff::HasHired(std::initializer_list<Core::EmployeeType> anyOf) const
{
    return std::ranges::any_of(m_members, [&](const Member& member) {
        return member.Employee.IsHired && std::ranges::find(anyOf, member.Employee.Type) != anyOf.end();
    });
}

std::optional<Core::EmployeeConfig> Staff::Member::Look() const { return lookOf(Employee.Type); }

std::shared_ptr<Game::EmployeePopupPayload> Staff::Member::PopupPayload() const
{
    const auto config = Look();
    if (!config || !Terms)
        return nullptr;
    const auto payload = std::make_shared<Game::EmployeePopupPayload>();
    payload->IsHired = Employee.IsHired;
    payload->EmployeeID = Terms->ID;
    payload->TitleKey = config->titleTextKey;
    payload->InfoKey = config->descriptionTextKey;
    payload->NextExtensionHours = float(HoursBefore + Hours());
    // An unhired employee of 3 hours behind 6 hired ones goes from 6 to 9. For a hired one both
    // figures are the same, which ProgressInfo would draw as a full bar.
    payload->CurrentExtensionHours = Employee.IsHired ? payload->NextExtensionHours : float(HoursBefore);
    payload->Type = config->type;
    payload->CurrentTierLabel = config->leftProgressTextKey;
    payload->NextTierLabel = config->rightProgressTextKey;
    return payload;
}

std::optional<Core::EmployeeConfig> lookOf(Core::EmployeeType type)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::EmployeesConfig>();
    if (config && config->Configs().contains(type))
        return config->Configs().value(type);
    Engine::Log::error("No config for type: {0}", type);
    return std::nullopt;
}

Game::IAPStoreService* employeeStore() { return Game::InAppPurchaseListener::GetService<Game::IAPStoreService>(); }

Engine::Task<QString> storePriceOf(QString productID)
{
    // The store is asked for only after this wait, and a product it does not list ends in the
    // empty string below.
    co_await Engine::until(&Game::InAppPurchaseListener::IsInitialized);
    if (auto* const store = employeeStore()) {
        for (const auto& [id, line] : store->CurrentlyAvailableBundles()) {
            if (id == productID)
                co_return line.ProductData.LocalizedPriceString;
        }
    }
    co_return QString();
}

}  // namespace Portfolio
