#pragma once
#include "server/models/player.h"

namespace Game::Profile {

using Server::Profile::GeographicData;
using Server::Profile::ProfileCompletedState;

struct PlayerProfile : Server::Profile::PlayerProfile {
    const QString& PrimaryAvatarUrl() const { return Avatar.isEmpty() ? Photo : Avatar; }
};

struct RentExtensions {
    QStringList Bought;
    QString Base;
};

}  // namespace Game::Profile

namespace Game {

using Server::Profile::Update::Contextual;
using Server::Profile::Update::Updates;

// What the next change of name or country costs.
struct UpdateCost {
    std::optional<Game::Updates> Updates;
    qint64 CoinsPrice = 0;
};

struct Combined {
    Engine::OrderedMap<Contextual> ContextualsDict;  // by the avatar's id
};

struct Cost {
    Game::Combined Combined;
};

}  // namespace Game
