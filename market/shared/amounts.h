#pragma once
#include "core/utils/string_format.h"
#include "ui/locale/translatable_text.h"

// Amounts as the market writes them, each behind its sign.
namespace UI::Market {

QString cashText(qint64 cash);   // "1,250,000"
QString shortCash(qint64 cash);  // "1.25M"
QString shortInfluence(qint64 influence);
QString coinsText(qint64 coins);
QString percentText(float percent);
// In the colour of bad news below one share.
QString sharesText(qint64 shares);

// Binds the text to a key whose places these arguments fill.
template <class... Arguments>
void fillText(LocaleSystem::TranslatableText* text, QLatin1String key, Arguments... arguments)
{
    text->SetKey(key,
                 [=](const QString& format) { return Auxiliary::Translations::StringFormat(format, arguments...); });
}

}  // namespace UI::Market
