#pragma once

#include "core/assets/asset_types.h"
#include "engine/async/task.h"
#include "game/rewards/usable_data.h"

#include <QPointF>

#include <functional>

namespace Game {

struct CardLocale {
    QString Key;
    bool IsActive = false;
};

// What the face of a card shows.
struct FrontViewModel {
    CardLocale Info;                                        // a translation key
    CardLocale Expiration;                                  // a finished text
    std::function<QString(const QString&)> Transformation;  // of the translated info
};

// A reward of a chest or a card of the inventory. Made by CardFactory.
class Card {
public:
    virtual ~Card() = default;

    virtual Server::CardType Type() const = 0;
    virtual FrontViewModel GetFront() const = 0;

    // Of the same class and id.
    bool Equals(const Card& other) const;
    int CompareTo(const Card& other) const { return Id.localeAwareCompare(other.Id); }

    Core::AssetType Asset;  // empty when the configuration has none for its kind
    QString Id;

protected:
    Card(const QString& id, Server::CardType type);
};

using CardPtr = std::shared_ptr<Card>;

class ICollectable {
public:
    virtual ~ICollectable() = default;
    // Done when the currency has flown to its counter and the balance is refreshed.
    virtual Engine::Task<> Collect() = 0;
};

struct IAnimatable {
    virtual ~IAnimatable() = default;
    QPointF BeginPosition;  // on the screen
};

class IExpirable {
public:
    virtual ~IExpirable() = default;
    virtual Engine::DateTime Expiration() const = 0;
};

class IUsable {
public:
    virtual ~IUsable() = default;
    // Leads the player to where the card is used; returns at once.
    virtual void Use() = 0;
    virtual UsableDataPtr Data() const = 0;
};

}  // namespace Game
