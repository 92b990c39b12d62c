#pragma once
#include "engine/picture/sprite.h"

#include <QColor>
#include <QString>

#include <array>
#include <optional>
#include <vector>

namespace Engine {

// Colours at the corners of a text: top left, top right, bottom left, bottom right.
using CornerColors = std::array<QColor, 4>;

// How a stretch of characters looks. What is absent comes from the label.
struct TextSpan {
    int from = 0;
    int length = 0;
    bool bold = false;
    bool italic = false;
    bool strike = false;
    std::optional<QColor> color;
    std::optional<qreal> alpha;
    std::optional<CornerColors> gradient;
    Sprite sprite;  // drawn in place of the one character
    int link = -1;  // index into StyledText::links
};

struct StyledText {
    QString text;                 // what is seen; a sprite is one character
    std::vector<TextSpan> spans;  // without gaps, in order
    QStringList links;            // their ids
};

namespace Markup {

// <b> <i> <s> <color=#RRGGBBAA> <color=red> <alpha=#80> <gradient="name"> <link="id"> <br>, each with its end, and
// <sprite="sheet" index=0> <sprite="sheet" name="coin"> <sprite name="coin"> <sprite=0>. Ends need not be in order.
// What is no known tag stays as it is written. Emoji become sprites, with tags or without.
StyledText parse(const QString& marked);
// Without tags: all characters count as themselves.
StyledText literal(const QString& text);
// Makes text from outside safe to be joined with tags: it will be seen as it is.
QString plain(const QString& outside);
// For <gradient="name">.
void addGradient(const QString& name, const CornerColors& colors);

}  // namespace Markup
}  // namespace Engine
