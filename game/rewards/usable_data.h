#pragma once

#include "engine/text/date_time.h"
#include "server/models/card_type.h"

#include <QString>

#include <memory>

namespace Inventory {

// A card that the player holds, whichever service keeps it: free upgrades, share printing, instant travel.
struct IUsableData {
    virtual ~IUsableData() = default;
    virtual Config::CardType Type() const = 0;

    QString Id;
    Engine::DateTime ExpiresAt;
};

using UsableDataPtr = std::shared_ptr<const IUsableData>;

}  // namespace Inventory
