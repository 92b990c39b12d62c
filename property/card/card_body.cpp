/*
 * Switches a card between its loader and its sections. Whether the sections catch pointers doubles
 * as the mark that they are already shown.
 */
#include "property/card/card_body.h"

#include "engine/ui/motion/timeline.h"
#include "engine/ui/motion/tween.h"

namespace Property {

void CardBody::ShowLoading()
{
    loader->setActive(true);
    sections->setAlpha(0);
    sections->setCatchPointers(false);
}

void CardBody::ShowSections(bool areLate, const UI::LoadFailure::Load& missing)
{
    constexpr double FADE_SECONDS = 0.12;
    if (missing)
        failure->Show(missing);
    else
        failure->Hide();
    lateLoader->setActive(areLate && !missing);
    loader->setActive(false);
    // A repeated call still updates the failure and the late loader above, but doesn't start the
    // fade again.
    if (sections->catchesPointers())
        return;
    sections->setCatchPointers(true);
    Engine::Tween::alpha(sections, 1, FADE_SECONDS).start();
}

}  // namespace Property
