#pragma once
#include "game/account/beginner_quest.h"
#include "ui/text/amounts.h"
#include "ui/text/extended_text.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Quests {

inline void showPrize(const Models::Quests::Prize& prize, UI::ExtendedText* coins, UI::ExtendedText* cash)
{
    coins->setText(Signs::IconCoins + u' ' + QString::number(prize.Coin));
    cash->setText(Signs::IconCash + u' ' + Amounts::brief(prize.Cash));
}

}  // namespace UI::Screens::Quests
