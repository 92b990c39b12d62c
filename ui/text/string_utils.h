#pragma once
#include <QQmlEngine>

#include <optional>

// How amounts and texts are written on the screen. The icons are tags that go in front of amounts.
namespace UI::StringUtils {
Q_NAMESPACE
QML_NAMED_ELEMENT(StringUtils)

#define CURRENCY_ICON(index) QStringLiteral("<sprite=\"ic_text_currencies\" index=" #index ">")
inline const QString IconShares = CURRENCY_ICON(0);
inline const QString IconCash = CURRENCY_ICON(1);
inline const QString IconCoins = CURRENCY_ICON(2);
inline const QString IconInfluence = CURRENCY_ICON(3);
inline const QString IconContract1 = CURRENCY_ICON(4);
inline const QString IconContract2 = CURRENCY_ICON(5);
inline const QString IconContract3 = CURRENCY_ICON(6);
inline const QString IconContract4 = CURRENCY_ICON(7);
inline const QString IconContract5 = CURRENCY_ICON(8);
inline const QString IconTrophyBow = CURRENCY_ICON(9);
inline const QString IconAds = CURRENCY_ICON(10);
inline const QString IconHammerRed = CURRENCY_ICON(11);
inline const QString IconHammerWhite = CURRENCY_ICON(12);
inline const QString IconHammerGreen = CURRENCY_ICON(13);
inline const QString IconLevelUp = CURRENCY_ICON(14);
inline const QString IconPaperwork = CURRENCY_ICON(15);
inline const QString IconTime = CURRENCY_ICON(16);
inline const QString IconTimeUp = CURRENCY_ICON(17);
inline const QString IconTimeDown = CURRENCY_ICON(18);
#undef CURRENCY_ICON
inline const QString IconLock = QStringLiteral("<sprite name=\"ic_lock_16\">");

// What becomes of the letters of a translation.
enum class TextSizeChange : qint32 {
    Default = 0,
    Uppercase = 1,
    Lowercase = 2,
    FirstLetterCapital = 3,      // the others stay
    OnlyFirstLetterCapital = 4,  // the others become small
};
Q_ENUM_NS(TextSizeChange)

// "1.23M" for 1,234,567: two decimal places and the letter of the largest threshold reached, or the word that the
// player's language has for it. Amounts below 1,000 and negative ones are written whole. `priceText` is a number as the
// current culture writes it. With `extendOrders` the letters begin that many powers of ten later.
QString priceShortNotation(const QString& priceText, const QString& prefix, int extendOrders = 0);
// In single precision: number / order, rounded to 1 / precision, halves to the even neighbour.
float shortValue(double number, double order, int precision);

QString convertToTextSize(const QString& text, TextSizeChange sizeChange);

// Resolves "\n", "\u00e9" and their like, then "&amp;", "&lt;", "&gt;", "&quot;" and "&apos;", also when they were
// encoded twice. Throws an Engine::Error for an escape that there is not.
QString parseEscapedAndEncodedCharacters(const QString& escapedStringValue);

// The value itself when one of the three is missing.
template <class T>
std::optional<T> clamp(const std::optional<T>& value, const std::optional<T>& min, const std::optional<T>& max)
{
    if (!value || !min || !max)
        return value;
    return *value < *min ? min : *max < *value ? max : value;
}

}  // namespace UI::StringUtils
