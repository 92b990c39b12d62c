#include "app/desktop/remote_control/books.h"

#include "app/desktop/remote_control/reading.h"
#include "ui/text/string_utils.h"

Engine::ScriptFacts::Answer showsBooks(const QStringList& lines)
{
    const Sight sight;
    QStringList rows = readingsOf(sight, "propertyRow");
    for (const QString& line : lines) {
        const QString head = line.section(' ', 0, 0), rest = line.section(' ', 1);
        if (!head.contains('/')) {
            const QString shown = readingsOf(sight, head + "Button").value(0);
            if (!showsText(shown, UI::Utils::StringUtils::PriceShortNotation(rest, {}).trimmed()))
                return {false, QString("the sandbox has %1, the top bar \"%2\"").arg(line, shown)};
        } else if (!rows.removeIf([&](const QString& row) { return showsText(row, head) && showsText(row, rest); })) {
            return {false, QString("the sandbox has %1, the portfolio %2").arg(line, rows.join("; "))};
        }
    }
    return {rows.isEmpty(), rows.isEmpty() ? QString("they agree") : "the sandbox knows nothing of " + rows.first()};
}
