#pragma once
#include "core/utils/string_format.h"
#include "ui/locale/text_translatable.h"

namespace UI {

// Fills the places of a translation, anew in every language:
//
//     titleText->SetKey("level_up_title_with_level", filledWith(level));
template <class... Arguments>
TextTranslatable::Transformation filledWith(Arguments... arguments)
{
    return [=](const QString& text) { return Core::Translations::StringFormat(text, arguments...); };
}

}  // namespace UI
