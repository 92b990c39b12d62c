#include "property/card/card_body.h"

#include "engine/ui/motion/timeline.h"
#include "engine/ui/motion/tween.h"

namespace UI::New::Property {

void CardBody::showLoading()
{
    loader->setActive(true);
    sections->setAlpha(0);
    sections->setCatchPointers(false);
}

void CardBody::showSections(bool areLate, const UI::LoadFailure::Load& missing)
{
    constexpr double FADE_SECONDS = 0.12;
    if (missing)
        failure->show(missing);
    else
        failure->hide();
    lateLoader->setActive(areLate && !missing);
    loader->setActive(false);
    if (sections->catchesPointers())
        return;
    sections->setCatchPointers(true);
    Engine::Tween::alpha(sections, 1, FADE_SECONDS).start();
}

}  // namespace UI::New::Property
