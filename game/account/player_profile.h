#pragma once
#include "server/models/player.h"

namespace Models::Profile {

using Server::Models::Profile::GeographicData;
using Server::Models::Profile::ProfileCompletedState;

struct PlayerProfile : Server::Models::Profile::PlayerProfile {
    const QString& PrimaryAvatarUrl() const { return Avatar.isEmpty() ? Photo : Avatar; }
};

struct RentExtensions {
    QStringList Bought;
    QString Base;
};

}  // namespace Models::Profile

namespace Models::Profile::Update {

using Server::Models::Profile::Update::Contextual;
using Server::Models::Profile::Update::Updates;

// What the next change of name or country costs.
struct UpdateCost {
    std::optional<Update::Updates> Updates;
    qint64 CoinsPrice = 0;
};

struct Combined {
    Engine::OrderedMap<Contextual> ContextualsDict;  // by the avatar's id
};

struct Cost {
    Update::Combined Combined;
};

}  // namespace Models::Profile::Update
