/*
 * Formats amounts for the market's labels, mostly as an icon followed by the number. Full cash
 * follows the culture's number format, the short forms go through PriceShortNotation, and only
 * shares may carry a colour tag.
 */
#include "market/shared/amounts.h"

#include "ui/locale/localization_manager.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/string_utils.h"

namespace UI::Market {

namespace Signs = UI::Utils::StringUtils;

QString cashText(qint64 cash) { return Signs::IconCash + LocaleSystem::LocalizationManager::NumberToCultureInfo(cash); }

QString shortCash(qint64 cash) { return Signs::PriceShortNotation(QString::number(cash), Signs::IconCash); }

QString shortInfluence(qint64 influence)
{
    return Signs::PriceShortNotation(QString::number(influence), Signs::IconInfluence);
}

QString coinsText(qint64 coins) { return Signs::IconCoins + QString::number(coins); }

QString percentText(float percent) { return Engine::Culture::current().plain(percent) + u'%'; }

QString sharesText(qint64 shares)
{
    using Config::UI::TextColorStyle;
    // Zero counts as bad news too: 0 is Negative, 1 is Primary.
    const auto color = Styles::UILayoutProvider::Current().GetTextColor(shares < 1 ? TextColorStyle::Negative
                                                                                   : TextColorStyle::Primary);
    if (!color)
        return Signs::IconShares + QString::number(shares);
    // Qt writes the alpha first, the tag gets it last: "#80FF0000" is cut into "FF0000" and "80"
    // and becomes <color=#FF000080>.
    const QString argb = QColor(color->Value).name(QColor::HexArgb).toUpper();
    return Signs::IconShares + QStringLiteral("<color=#%1%2>%3</color>").arg(argb.mid(3), argb.mid(1, 2)).arg(shares);
}

}  // namespace UI::Market
