#pragma once
#include "core/config/artwork/employees_config.h"
#include "game/navigation/identifiers.h"
#include "game/navigation/payload.h"

namespace Game {

// Where the employees screen leads back to.
struct EmployeesScreenPayload : IScreenPayload {
    explicit EmployeesScreenPayload(ScreenIdentifier back, ScreenPayloadPtr backPayload = {})
        : BackScreenIdentifier(back), BackScreenPayload(std::move(backPayload))
    {
    }

    ScreenIdentifier BackScreenIdentifier;
    ScreenPayloadPtr BackScreenPayload;
};

// The employee whom a popup presents, with the hours of rent before and after hiring.
struct EmployeePopupPayload : IPopupPayload {
    bool IsHired = false;
    QString EmployeeID;  // the store's product
    QString TitleKey;
    QString InfoKey;
    float CurrentExtensionHours = 0;
    float NextExtensionHours = 0;
    Core::EmployeeType Type = Core::EmployeeType::none;
    QString CurrentTierLabel;  // both keys
    QString NextTierLabel;
};

}  // namespace Game
