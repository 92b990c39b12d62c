#pragma once
#include "core/config/look/style_ids.h"
#include "engine/text/big_integer.h"
#include "engine/text/text_format.h"
#include "ui/locale/localization_manager.h"
#include "ui/text/string_utils.h"

namespace UI {
}

// How the game writes its amounts. Those of a currency stand behind its sign.
namespace UI::Amounts {

// "1,250,000", in the groups of the language.
template <class Number>
QString grouped(const Number& number)
{
    return LocalizationManager::NumberToCultureInfo(number);
}
// "1.25M" behind `prefix`, for a number of any type.
QString brief(const Engine::TextArgument& number, const QString& prefix = {});
// "12.5%" for 12.5; some languages put a space between.
QString percent(float percentage);
QString withPercent(const QString& number);

QString cash(const Engine::BigInteger& amount);         // "1,250,000"
QString shortCash(const Engine::TextArgument& amount);  // "1.25M"
QString shortInfluence(qint64 amount);
QString coins(qint64 amount);
QString shares(qint64 count);
// The count in this colour, and in that of bad news when there are none; with and without the sign.
QString shares(qint64 count, Core::TextColorStyle colour);
QString shareCount(qint64 count, Core::TextColorStyle colour);
// Empty for a tier that there is not.
QString contractSign(qint32 tier);

}  // namespace UI::Amounts
