#include "ui/text/amounts.h"

#include "core/utils/number_signs.h"
#include "engine/ui/look/colours.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI::Amounts {

QString brief(const Engine::TextArgument& number, const QString& prefix)
{
    return Signs::PriceShortNotation(number.toString().value_or(QString()), prefix);
}

QString percent(float percentage) { return withPercent(Engine::Culture::current().plain(percentage)); }

QString withPercent(const QString& number) { return number + Auxiliary::NumberSigns::Current().Percent; }

QString cash(const Engine::BigInteger& amount) { return Signs::IconCash + grouped(amount); }

QString shortCash(const Engine::TextArgument& amount) { return brief(amount, Signs::IconCash); }

QString shortInfluence(qint64 amount) { return brief(amount, Signs::IconInfluence); }

QString coins(qint64 amount) { return Signs::IconCoins + QString::number(amount); }

QString shares(qint64 count) { return Signs::IconShares + QString::number(count); }

QString shares(qint64 count, Config::UI::TextColorStyle colour)
{
    return Signs::IconShares + shareCount(count, colour);
}

QString shareCount(qint64 count, Config::UI::TextColorStyle colour)
{
    const auto look =
        Styles::UILayoutProvider::Current().GetTextColor(count < 1 ? Config::UI::TextColorStyle::Negative : colour);
    const QString digits = QString::number(count);
    return look ? QStringLiteral("<color=#%1>%2</color>").arg(Engine::Colours::toHex(look->Value), digits) : digits;
}

QString contractSign(qint32 tier)
{
    return QStringList{Signs::IconContract1, Signs::IconContract2, Signs::IconContract3, Signs::IconContract4,
                       Signs::IconContract5}
        .value(tier - 1);
}

}  // namespace UI::Amounts
