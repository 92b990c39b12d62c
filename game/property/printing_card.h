#pragma once
#include "game/rewards/usable_data.h"

namespace Game {

struct PrintingCard : IUsableData {
    qint64 Shares = 0;  // that one use prints
    qint32 Uses = 0;    // left

    Server::CardType Type() const override { return Server::CardType::FREE_PRINTING; }
    UsableDataPtr AfterUse() const override { return withOneLess(*this, &PrintingCard::Uses); }
};

}  // namespace Game
