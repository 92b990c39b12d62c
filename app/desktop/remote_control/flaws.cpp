/*
 * Looks over the labels in sight for texts that a player could not read properly. flawsInSight
 * picks the labels that show text and are not covered, and flawOf measures each against its own
 * size and its parent's. The checks run in a fixed order and the first that strikes names the
 * flaw, so a label gets one line at most.
 */
#include "app/desktop/remote_control/flaws.h"

#include "app/desktop/remote_control/objects.h"
#include "engine/ui/text/label.h"

#include <QRegularExpression>

namespace App {

namespace {

// The least that a piece of the label's text needs on one line.
qreal narrowest(const Engine::Label& label, const QString& text)
{
    const qreal width = label.preferredSizeOf(text).width();
    // A label that fits its text may shrink it down to the smallest font: 300 wide at size 40 is
    // 150 at size 20.
    return label.fits() ? width * label.minFontSize() / label.maxFontSize() : width;
}

QString flawOf(const Engine::Label& label)
{
    constexpr qreal SLACK = 2;
    // The first finds keys such as shop_buy_2 and placeholders such as {0}; the second holds the
    // places where a line may break.
    static const QRegularExpression bare(R"(^[a-zA-Z]+(_[a-zA-Z0-9]+)+$|\{\d\})"), gap(R"([\s/-])");
    if (label.shownText().contains(bare))
        return "a bare key or placeholder";
    const auto isTooWide = [&](const QString& text) { return narrowest(label, text) > label.width() + SLACK; };
    if (!label.wraps() && isTooWide(label.text()))
        return "cut";
    // A wrapping label needs room for its longest piece, not for the whole text.
    if (label.wraps() && std::ranges::any_of(label.shownText().split(gap), isTooWide))
        return "broken inside a word";
    if (label.lineCount() > 1 && label.preferredSize(label.width(), label.height()).height() > label.height() + SLACK)
        return "higher than its place";
    const Engine::Behaviour* const holder = label.object()->parentObject();
    if (holder && holder->width() > 0 && label.preferredSize(label.width()).width() > holder->width() + SLACK)
        return "wider than what holds it";
    return {};
}

}  // namespace

QStringList flawsInSight()
{
    const Sight sight;
    QStringList flaws;
    for (const SeenObject& seen : sight.All()) {
        const auto* const label = seen.object->get<Engine::Label>();
        if (!label || seen.text.isEmpty() || sight.CoverOf(seen) == Sight::Covered)
            continue;
        if (const QString flaw = flawOf(*label); !flaw.isEmpty())
            flaws += QString("\"%1\" is %2").arg(seen.text.simplified(), flaw);
    }
    // The same text with the same flaw, as in the rows of a list, is told once.
    flaws.removeDuplicates();
    return flaws;
}

}  // namespace App
