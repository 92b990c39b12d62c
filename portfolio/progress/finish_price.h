#pragma once
#include "ui/locale/translatable_text.h"
#include "ui/text/amounts.h"

namespace Portfolio {

// The price falls with the time that is left: how often it is asked for again.
constexpr double FINISH_PRICE_SECONDS = 60;

// "Finish now", the sign of coins and the price.
inline void showFinishPrice(UI::TranslatableText* text, qint64 coins)
{
    text->SetKey(QStringLiteral("portfolio_item_complete_level_up"),
                 [coins](const QString& words) { return words + UI::Amounts::coins(coins); });
}

}  // namespace Portfolio
