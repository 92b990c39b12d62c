#pragma once
#include "server/models/quests.h"

namespace Models::Quests {

using Server::Models::Quests::Prize;
using Server::Models::Quests::TaskCounts;

struct Quest : TaskCounts {
    Quests::Prize Prize;
};

struct State : TaskCounts {
    bool Finished = false;
    bool Claimed = false;
};

struct Beginner {
    Quests::Quest Quest;
    Quests::State State;
};

struct BeginnerTask {
    std::optional<Quests::Beginner> Beginner;  // none for a player without the quest
};

}  // namespace Models::Quests
