/*
 * Turns numbers into display text by joining a currency tag, digits and sometimes a colour tag.
 * Short forms go through brief() to StringUtils::priceShortNotation(), while cash() writes the
 * whole number in groups.
 */
#include "ui/text/amounts.h"

#include "core/utils/number_signs.h"
#include "engine/ui/look/colours.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI::Amounts {

QString brief(const Engine::TextArgument& number, const QString& prefix)
{
    // An argument that yields no text becomes an empty string, for which the result is the prefix
    // and " 0", without an error in the log.
    return StringUtils::priceShortNotation(number.toString().value_or(QString()), prefix);
}

QString percent(float percentage) { return withPercent(Engine::Culture::current().plain(percentage)); }

QString withPercent(const QString& number) { return number + Core::NumberSigns::Current().Percent; }

QString cash(const Engine::BigInteger& amount) { return StringUtils::IconCash + grouped(amount); }

QString shortCash(const Engine::TextArgument& amount) { return brief(amount, StringUtils::IconCash); }

QString shortInfluence(qint64 amount) { return brief(amount, StringUtils::IconInfluence); }

// Plain digits without groups, unlike cash(): 1250000 stays "1250000".
QString coins(qint64 amount) { return StringUtils::IconCoins + QString::number(amount); }

QString shares(qint64 count) { return StringUtils::IconShares + QString::number(count); }

QString shares(qint64 count, Core::TextColorStyle colour)
{
    return StringUtils::IconShares + shareCount(count, colour);
}

QString shareCount(qint64 count, Core::TextColorStyle colour)
{
    // Zero and negative counts take the Negative style whatever colour was asked for. When the
    // style has no entry, the digits go out without a tag.
    const auto look = UILayoutProvider::Current().GetTextColor(count < 1 ? Core::TextColorStyle::Negative : colour);
    const QString digits = QString::number(count);
    return look ? QStringLiteral("<color=#%1>%2</color>").arg(Engine::Colours::toHex(look->Value), digits) : digits;
}

QString contractSign(qint32 tier)
{
    // Tier 1 is index 0. For an index outside the list, as with tier 0 or 6, value() gives an
    // empty string.
    return QStringList{StringUtils::IconContract1, StringUtils::IconContract2, StringUtils::IconContract3,
                       StringUtils::IconContract4, StringUtils::IconContract5}
        .value(tier - 1);
}

}  // namespace UI::Amounts
