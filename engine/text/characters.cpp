/*
 * Shortens a text by setting a grapheme boundary finder at the limit and stepping back when the
 * limit falls inside a character.
 */
#include "engine/text/characters.h"

#include <QTextBoundaryFinder>

namespace Engine {

QString cutText(const QString& text, qsizetype length)
{
    if (text.size() <= length)
        return text;
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, text);
    finder.setPosition(std::max<qsizetype>(length, 0));
    return text.first(finder.isAtBoundary() ? finder.position() : std::max<qsizetype>(finder.toPreviousBoundary(), 0));
}

}  // namespace Engine
