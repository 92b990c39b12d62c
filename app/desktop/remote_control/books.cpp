#include "app/desktop/remote_control/books.h"

#include "app/desktop/remote_control/objects.h"
#include "engine/object/behaviour.h"
#include "ui/text/string_utils.h"

namespace {

// For each object of that name, all texts inside it.
QStringList textsInside(const Sight& sight, const QString& name)
{
    QStringList all;
    for (const SeenObject& outer : sight.all()) {
        if (outer.object->objectName() != name)
            continue;
        QStringList texts;
        for (const SeenObject& inner : sight.all()) {
            if (!inner.text.isEmpty() && outer.object->isAncestorOf(inner.object))
                texts += inner.text;
        }
        all += texts.join(" | ");
    }
    return all;
}

}  // namespace

Engine::ScriptFacts::Answer showsBooks(const QStringList& lines)
{
    const Sight sight;
    QStringList rows = textsInside(sight, "propertyRow");
    for (const QString& line : lines) {
        const QString head = line.section(' ', 0, 0), rest = line.section(' ', 1);
        if (!head.contains('/')) {
            const QString shown = textsInside(sight, head + "Button").value(0);
            if (!showsText(shown, UI::Utils::StringUtils::PriceShortNotation(rest, {}).trimmed()))
                return {false, QString("the sandbox has %1, the top bar \"%2\"").arg(line, shown)};
        } else if (!rows.removeIf([&](const QString& row) { return showsText(row, head) && showsText(row, rest); })) {
            return {false, QString("the sandbox has %1, the portfolio %2").arg(line, rows.join("; "))};
        }
    }
    return {rows.isEmpty(), rows.isEmpty() ? QString("they agree") : "the sandbox knows nothing of " + rows.first()};
}
