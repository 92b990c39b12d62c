/*
 * Decorates typed amounts with a prefix and digit groups, and translates the caret between the
 * plain text and the shown one. Both filters share grouped, but differ when the text is no amount:
 * the live one then shows the prefix alone, the other hands the text back unchanged and returns
 * false.
 */
#include "platform/input/price_filters.h"

#include "engine/text/culture.h"
#include "engine/text/logging.h"

#include <algorithm>

namespace Platform {

namespace {

// The icon's tag holds digits and other characters of its own, so the caret methods must leave the
// prefix out when they count.
const QString CASH_ICON = QStringLiteral("<sprite=\"ic_text_currencies\" index=1> ");

bool isDigit(QChar c) { return c >= u'0' && c <= u'9'; }

// The amount in groups; nothing for what is no amount, with a warning unless the text is empty.
std::optional<QString> grouped(const QString& text)
{
    if (const std::optional<qint64> amount = Engine::Culture::toInt64(text))
        return Engine::Culture::current().grouped(*amount);
    if (!text.isEmpty())
        Engine::Log::warning("Couldn't filter '{0}'. It's not a valid number string or number is too big", text);
    return std::nullopt;
}

}  // namespace

PriceAmountLiveDecorationFilter::PriceAmountLiveDecorationFilter(QObject* parent)
    : LiveTextFilter(parent), textPrefix(CASH_ICON)
{
}

QString PriceAmountLiveDecorationFilter::processText(const QString& text, int)
{
    return textPrefix + grouped(text).value_or(QString());
}

int PriceAmountLiveDecorationFilter::determineProcessedCaret(const QString& text, int caret, const QString& processed)
{
    if (processed.isEmpty())
        return 0;
    const int prefix = int(textPrefix.size());
    if (caret <= 0)
        return prefix;
    const auto firstKept = std::find_if(text.begin(), text.end(), [](QChar c) { return c != u'0'; });
    const int leadingZeros = int(firstKept - text.begin());
    // Separators left of the caret are all of them less those to its right, one for every three
    // digits that follow. In "1234567" with the caret at 4, shown as "1,234,567", there are 2 and
    // 3 digits follow: 4 + 2 - 1 = 5, just behind "1,234".
    const int separators =
        int(std::count_if(processed.begin() + prefix, processed.end(), [](QChar c) { return !isDigit(c); }));
    const int after = int(text.size()) - caret;
    // Inside leading zeros, which are not shown, it would stand before the amount.
    return std::clamp(prefix + caret - leadingZeros + separators - after / 3, prefix, int(processed.size()));
}

int PriceAmountLiveDecorationFilter::determineCaret(const QString&, const QString& processed, int processedCaret)
{
    const qsizetype shown = processedCaret - textPrefix.size();
    if (processed.isEmpty() || shown <= 0)
        return 0;
    // The way back counts digits only: with the caret behind "1,234" five characters are shown
    // before it and the result is 4.
    const QString before = processed.mid(textPrefix.size(), shown);
    return int(std::count_if(before.begin(), before.end(), isDigit));
}

PriceAmountPostDecorationFilter::PriceAmountPostDecorationFilter(QObject* parent)
    : PostTextFilter(parent), textPrefix(CASH_ICON)
{
}

bool PriceAmountPostDecorationFilter::processText(const QString& text, QString& processed)
{
    const std::optional<QString> amount = grouped(text);
    processed = amount ? textPrefix + *amount : text;
    return amount.has_value();
}

}  // namespace Platform
