#pragma once
#include "server/models/quests.h"

namespace Game {

using Server::Prize;
using Server::State;
using Server::TaskCounts;

struct Quest : TaskCounts {
    Game::Prize Prize;
};

struct Beginner {
    Game::Quest Quest;
    Game::State State;
};

struct BeginnerTask {
    std::optional<Game::Beginner> Beginner;  // none for a player without the quest
};

}  // namespace Game
