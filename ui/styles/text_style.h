#pragma once
#include "core/config/look/font_id.h"

// The looks that most texts of layouts have, by one name:
//     TranslatableText { key: "trends_current_label"; style: TextStyle.Heading }
namespace UI {
Q_NAMESPACE
QML_NAMED_ELEMENT(TextStyle)

enum class TextStyle {
    Title,          // of a screen or popup
    Heading,        // of a card or section
    HeadingOnDark,  // on the navigation's blue
    Figure,         // the one large number of a card
    Body,
    BodyBold,
    BodySoft,  // what is said beside
    BodyOnDark,
    BodyPositive,
    BodyNegative,
    Small,
    SmallSoft,
    SmallOnDark,
    Number,  // amounts in rows
    NumberNegative,
    Button,
    ButtonAsWritten,  // letters keep their case
    TextButton,       // a button without a ground
    Badge,
};
Q_ENUM_NS(TextStyle)

Core::FontID fontOf(TextStyle style);

}  // namespace UI
