/*
 * Shows the cover at full opacity at once, or fades it out over half a second, letting pointers
 * through before the fade begins.
 */
#include "map/screen/map_loading_ui.h"

#include "engine/ui/motion/timeline.h"
#include "engine/ui/motion/tween.h"

namespace Map {

void MapLoadingUI::SetLoading(bool isLoading)
{
    cover->setCatchPointers(isLoading);
    if (isLoading) {
        cover->setAlpha(1);
        object()->setActive(true);
    } else {
        Engine::Tween::alpha(cover, 0, FADE_OUT_DURATION_SECONDS)
            .onComplete([this] { object()->setActive(false); })
            .start();
    }
}

}  // namespace Map
