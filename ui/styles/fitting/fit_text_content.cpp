/*
 * Resizes its object each time the text reports an update, listening only while enabled, with the
 * size read in onCreated() as the lower limit.
 */
#include "ui/styles/fitting/fit_text_content.h"

#include "ui/styles/fitting/rect_size.h"

namespace UI {

void FitTextContent::onCreated()
{
    Behaviour::onCreated();
    defaultSize = object()->rectSize();
}

void FitTextContent::onEnabled()
{
    Behaviour::onEnabled();
    if (textContent)
        textContent->OnTextUpdated.add({this, &FitTextContent::fit});
}

void FitTextContent::onDisabled()
{
    Behaviour::onDisabled();
    if (textContent)
        textContent->OnTextUpdated.remove({this, &FitTextContent::fit});
}

void FitTextContent::fit(const QString& text)
{
    // A width that stays decides where lines break.
    const QSizeF wanted = textContent->preferredSizeOf(text, fitHorizontal ? -1 : textContent->rectSize().width());
    // Made at 100 x 40, with both directions on and a text that wants 150 x 30, the object becomes
    // 150 x 40.
    const QSizeF size(fitHorizontal ? std::max(wanted.width(), defaultSize.width()) : defaultSize.width(),
                      fitVertical ? std::max(wanted.height(), defaultSize.height()) : defaultSize.height());
    setRectSize(object(), size);
}

}  // namespace UI
