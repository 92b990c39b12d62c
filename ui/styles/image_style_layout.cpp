/*
 * Looks a style up in the current layout and, only when a colour is found, stores the id and shows
 * the colour, so an unknown style leaves both as they were.
 */
#include "ui/styles/image_style_layout.h"

#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI {

void ImageStyleLayout::SetStyle(Core::ColorStyleID newStyleId)
{
    if (const auto color = UILayoutProvider::Current().GetColorStyle(newStyleId)) {
        id = newStyleId;
        showColor(color->Value);
    }
}

void StyledPanel::SetBorderStyle(Core::ColorStyleID style)
{
    if (const auto color = UILayoutProvider::Current().GetColorStyle(style)) {
        borderId = style;
        setBorderColor(color->Value);
    }
}

}  // namespace UI
