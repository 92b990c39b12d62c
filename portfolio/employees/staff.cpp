#include "portfolio/employees/staff.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/bank/in_app_purchase_listener.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Employees {

Staff::Staff(const QList<Models::Profit::Employee>& employees, const QList<Models::Configs::RentExtensionConfig>& terms)
{
    for (const Models::Profit::Employee& employee : employees) {
        Member member{employee, std::nullopt, m_hiredHours};
        const auto found = std::ranges::find(terms, employee.Name, &Models::Configs::RentExtensionConfig::Name);
        if (found != terms.end())
            member.Terms = *found;
        if (employee.IsHired)
            m_hiredHours += member.hours();
        m_members.append(member);
    }
}

Engine::Task<std::optional<Staff>> Staff::load(QList<Models::Profit::Employee> employees,
                                               Engine::CancellationToken token)
{
    const auto balance = co_await service<Services::IConfigsService>()->GetConfigs(token);
    if (!succeeded(balance, token))
        co_return std::nullopt;
    if (!balance.Content || !*balance.Content || !(*balance.Content)->RentExtensions) {
        Engine::Log::info(QStringLiteral("No rent extensions config"));
        co_return std::nullopt;
    }
    co_return Staff(employees, (*balance.Content)->RentExtensions->Id);
}

const Staff::Member* Staff::next() const
{
    const auto found = std::ranges::find_if(m_members, [](const Member& member) { return !member.Employee.IsHired; });
    return found == m_members.end() ? nullptr : &*found;
}

bool Staff::hasHired(std::initializer_list<Config::EmployeeType> anyOf) const
{
    return std::ranges::any_of(m_members, [&](const Member& member) {
        return member.Employee.IsHired && std::ranges::find(anyOf, member.Employee.Type) != anyOf.end();
    });
}

std::optional<Config::EmployeeConfig> Staff::Member::look() const { return lookOf(Employee.Type); }

std::shared_ptr<EmployeePopupPayload> Staff::Member::popupPayload() const
{
    const auto config = look();
    if (!config || !Terms)
        return nullptr;
    const auto payload = std::make_shared<EmployeePopupPayload>();
    payload->IsHired = Employee.IsHired;
    payload->EmployeeID = Terms->ID;
    payload->TitleKey = config->titleTextKey;
    payload->InfoKey = config->descriptionTextKey;
    payload->NextExtensionHours = float(HoursBefore + hours());
    payload->CurrentExtensionHours = Employee.IsHired ? payload->NextExtensionHours : float(HoursBefore);
    payload->Type = config->type;
    payload->CurrentTierLabel = config->leftProgressTextKey;
    payload->NextTierLabel = config->rightProgressTextKey;
    return payload;
}

std::optional<Config::EmployeeConfig> lookOf(Config::EmployeeType type)
{
    const auto* const config = GameSession::configs().GetConfig<Config::EmployeesConfig>();
    if (config && config->Configs().contains(type))
        return config->Configs().value(type);
    Engine::Log::error(QStringLiteral("No config for type: {0}"), type);
    return std::nullopt;
}

Services::InAppPurchase::IAPStoreService* employeeStore()
{
    return Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPStoreService>();
}

QString storePriceOf(const QString& productID)
{
    if (auto* const store = employeeStore()) {
        for (const auto& [id, line] : store->CurrentlyAvailableBundles()) {
            if (id == productID)
                return line.ProductData.LocalizedPriceString;
        }
    }
    return {};
}

}  // namespace UI::Screens::Employees
