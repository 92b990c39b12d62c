#pragma once

#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"
#include "engine/ui/motion/timeline.h"
#include "ui/buttons/text_observable_pointer_down_trigger.h"

namespace Rewards {

// A chest that flies in, bounces until it is tapped, and opens under a flare. Its layout is ChestArea.
class ChestAnimation : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, chestTextureBundleLoader)
    LAYOUT_PART(Engine::Image, shadow)
    LAYOUT_PART(Engine::Image, flare)
    LAYOUT_PART(Engine::CanvasGroup, background)
    LAYOUT_PART(UI::TextObservablePointerDownTrigger, bottomTextTrigger)
public:
    static constexpr double ANIMATION_DURATION = 0.5;
    static constexpr QPointF UP_CHEST_POSITION{0, 120};
    static constexpr QSizeF MAX_CHEST_SIZE{800, 800};

    struct Plan {
        Core::AssetType Closed;
        Core::AssetType Opened;  // without it a tap opens nothing
        QPointF Begin;           // on the screen
        QPointF Target;          // from the middle of this object
        std::function<void()> OnOpened;
    };

    using Behaviour::Behaviour;

    void Play(const Plan& plan);
    void Kill();

private:
    void open(const Plan& plan);

    Engine::Timeline m_flyIn;
    Engine::Timeline m_bounce;
    Engine::Timeline m_open;
    Engine::Slot m_tap;
};

}  // namespace Rewards
