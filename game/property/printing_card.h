#pragma once
#include "game/rewards/usable_data.h"

namespace Models::Shares {

struct PrintingCard : Inventory::IUsableData {
    qint64 Shares = 0;  // that one use prints
    qint32 Uses = 0;    // left

    ::Config::CardType Type() const override { return ::Config::CardType::FREE_PRINTING; }
    Inventory::UsableDataPtr AfterUse() const override { return withOneLess(*this, &PrintingCard::Uses); }
};

}  // namespace Models::Shares
