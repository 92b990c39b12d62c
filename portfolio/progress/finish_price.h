#pragma once
#include "ui/locale/translatable_text.h"
#include "ui/text/amounts.h"

namespace UI::New {

// "Finish now", the sign of coins and the price.
inline void showFinishPrice(LocaleSystem::TranslatableText* text, qint64 coins)
{
    text->SetKey(QStringLiteral("portfolio_item_complete_level_up"),
                 [coins](const QString& words) { return words + Amounts::coins(coins); });
}

}  // namespace UI::New
