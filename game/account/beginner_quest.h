#pragma once
#include "server/models/quests.h"

namespace Game {

using Server::Prize;
using Server::TaskCounts;

struct Quest : TaskCounts {
    Game::Prize Prize;
};

struct State : TaskCounts {
    bool Finished = false;
    bool Claimed = false;
};

struct Beginner {
    Game::Quest Quest;
    Game::State State;
};

struct BeginnerTask {
    std::optional<Game::Beginner> Beginner;  // none for a player without the quest
};

}  // namespace Game
