/*
 * Writes a quest prize into two labels, the coins as a plain number and the cash through the brief
 * formatter.
 */
#pragma once
#include "game/account/beginner_quest.h"
#include "ui/text/amounts.h"
#include "ui/text/extended_text.h"
#include "ui/text/string_utils.h"

namespace Dashboard {

inline void showPrize(const Game::Prize& prize, UI::ExtendedText* coins, UI::ExtendedText* cash)
{
    coins->setText(UI::StringUtils::IconCoins + u' ' + QString::number(prize.Coin));
    cash->setText(UI::StringUtils::IconCash + u' ' + UI::Amounts::brief(prize.Cash));
}

}  // namespace Dashboard
