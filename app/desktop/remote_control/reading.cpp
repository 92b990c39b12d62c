/*
 * Turns the seen objects into the lines of text a player would read. For each seen object that
 * answers to the name, read walks down its tree, gathers its own text and those of its children as
 * pieces with rectangles, and joins them in reading order on every level. The drawing order of the
 * Sight matters, since the colour behind a text is that of the last panel drawn before it.
 */
#include "app/desktop/remote_control/reading.h"

#include "engine/object/behaviour.h"
#include "engine/ui/input/control.h"
#include "engine/ui/look/colours.h"
#include "engine/ui/look/icon.h"
#include "engine/ui/text/label.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

namespace App {

namespace {

using Core::ColorStyleID;
using Core::TextColorStyle;

struct Piece {
    QRectF rect;
    QString text;
};

// The panel or picture that a text stands on.
QColor groundOf(const Sight& sight, const SeenObject& text)
{
    // Compares addresses, so the text must be the very element of sight.All(), not a copy. Later
    // hits overwrite earlier ones: of a card on a page the card's colour remains. Labels, icons
    // and graphics with an alpha of 0.1 or less are no ground.
    QColor ground;
    for (const SeenObject& seen : sight.All()) {
        if (&seen == &text)
            break;
        const auto* const drawn = seen.object->get<Engine::Graphic>();
        const bool isGround = drawn && !dynamic_cast<const Engine::Label*>(drawn)
                              && !dynamic_cast<const Engine::Icon*>(drawn) && drawn->alpha() > 0.1;
        if (isGround && seen.rect.contains(text.rect.center()))
            ground = drawn->color();
    }
    return ground;
}

QString colourOf(const Sight& sight, const SeenObject& text)
{
    const UI::UILayoutConfig& look = UI::UILayoutProvider::Current();
    const auto* const label = text.object->get<Engine::Label>();
    const QColor ground = groundOf(sight, text);
    const auto isIn = [&](TextColorStyle ink, ColorStyleID panel) {
        const auto letters = look.GetTextColor(ink);
        const auto behind = look.GetColorStyle(panel);
        // One match is enough: the panel behind, the label's own colour, or a colour tag anywhere
        // in its text. Red is asked first and wins if both fit.
        return (behind && ground.rgb() == QColor(behind->Value).rgb())
               || (letters && label
                   && (label->color() == letters->Value
                       || label->text().contains("<color=#" + Engine::Colours::toHex(letters->Value))));
    };
    return isIn(TextColorStyle::Negative, ColorStyleID::BgBarNegative)   ? " (red)"
           : isIn(TextColorStyle::Positive, ColorStyleID::BgBarPositive) ? " (green)"
                                                                         : "";
}

bool isOnOneLine(const QRectF& one, const QRectF& other)
{
    const auto reaches = [](const QRectF& rect, double height) {
        return rect.top() < height && height < rect.bottom();
    };
    // One centre within the other's height suffices, so a small caption beside a tall number
    // shares its line.
    return reaches(one, other.center().y()) || reaches(other, one.center().y());
}

Piece inReadingOrder(QList<Piece> pieces)
{
    std::ranges::stable_sort(pieces, {}, [](const Piece& piece) { return piece.rect.center().y(); });
    Piece all;
    // A line is measured by its topmost piece: with heights 0 to 20, 5 to 25 and 30 to 50, the
    // first two form a line and the third starts the next.
    for (auto line = pieces.begin(); line != pieces.end();) {
        const auto end =
            std::find_if(line, pieces.end(), [&](const Piece& piece) { return !isOnOneLine(line->rect, piece.rect); });
        std::stable_sort(line, end, [](const Piece& a, const Piece& b) { return a.rect.left() < b.rect.left(); });
        for (; line != end; ++line) {
            all.rect |= line->rect;
            all.text += (all.text.isEmpty() ? "" : " ") + line->text;
        }
    }
    return all;
}

Piece read(const Sight& sight, const Engine::Behaviour* part)
{
    QList<Piece> pieces;
    const auto seen = std::ranges::find(sight.All(), part, &SeenObject::object);
    // A button's caption and what stands in a field are texts of their own.
    if (seen != sight.All().end() && !seen->text.isEmpty() && !part->get<Engine::Control>())
        pieces += {seen->rect, seen->text.simplified() + colourOf(sight, *seen)};
    // A child comes back as one piece with the united rectangle of its texts, so a group is placed
    // as a block and its words don't mix with a neighbour's.
    for (const Engine::Behaviour* const child : part->childObjects()) {
        if (const Piece piece = read(sight, child); !piece.text.isEmpty())
            pieces += piece;
    }
    return inReadingOrder(std::move(pieces));
}

}  // namespace

QStringList readingsOf(const Sight& sight, const QString& name)
{
    QStringList all;
    for (const SeenObject& seen : sight.All()) {
        // A part that shows but has no text still adds an empty string, which keeps it apart from
        // a name that isn't seen at all.
        if (answersTo(seen.object, name))
            all += read(sight, seen.object).text;
    }
    return all;
}

}  // namespace App
