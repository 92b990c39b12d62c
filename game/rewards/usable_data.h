#pragma once

#include "engine/text/date_time.h"
#include "server/models/card_type.h"

#include <QString>

#include <memory>

namespace Game {

// A card that the player holds, whichever service keeps it: free upgrades, share printing, instant travel.
struct IUsableData {
    virtual ~IUsableData() = default;
    virtual Server::CardType Type() const = 0;
    // The same card with one use less.
    virtual std::shared_ptr<const IUsableData> AfterUse() const = 0;

    QString Id;
    Engine::DateTime ExpiresAt;

protected:
    template <class T>
    static std::shared_ptr<const IUsableData> withOneLess(T card, qint32 T::*uses)
    {
        card.*uses = std::max(card.*uses - 1, 0);
        return std::make_shared<const T>(std::move(card));
    }
};

using UsableDataPtr = std::shared_ptr<const IUsableData>;

}  // namespace Game
