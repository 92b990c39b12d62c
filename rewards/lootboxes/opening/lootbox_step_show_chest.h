#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"
#include "rewards/lootboxes/opening/open_chest_controls.h"
#include "ui/buttons/text_observable_pointer_down_trigger.h"
#include "ui/locale/translatable_text.h"

namespace Rewards {

class LootboxRewardPopUp;

// Stages the next chest of the popup: it enters, bounces until a tap opens it, and leaves with the next tap. While more
// chests wait, holding a button opens them all.
class LootboxStepShowChest : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::CanvasGroup, background)
    LAYOUT_PART(Engine::Behaviour, popupTitle)
    LAYOUT_PART(UI::TextObservablePointerDownTrigger, bottomTextTrigger)
    LAYOUT_PART(UI::TranslatableText, bottomText)
    LAYOUT_PART(Engine::Behaviour, pendingChestsToOpen)
    LAYOUT_PART(UI::ExtendedText, pendingChestsToOpenAmountText)
    LAYOUT_PART(Engine::Behaviour, chestContainer)
    LAYOUT_PART(Engine::Behaviour, chest)
    LAYOUT_PART(Engine::Behaviour, closedChest)
    LAYOUT_PART(Engine::Behaviour, openedChest)
    LAYOUT_PART(Engine::Behaviour, openedChestGlow)
    LAYOUT_PART(Rewards::LootboxPickRewardCard, lootboxPickRewardCardSection)
    LAYOUT_PART(Engine::Behaviour, multipleChestSection)
    LAYOUT_PART(Rewards::HoldProgressionButton, openAllProgressionButton)
public:
    static constexpr double ANIMATION_DURATION = 0.75;
    static constexpr double CHEST_BOUNCING_DURATION = 3;
    static constexpr double CHEST_OPENING_DURATION = 0.5;
    static constexpr QPointF BOUNCING_CHEST_SIZE{0.9, 1.1};
    static constexpr QPointF UP_CHEST_POSITION{0, 170};

    using Behaviour::Behaviour;

    void Init(LootboxRewardPopUp* popUp);

private:
    void waitForOpen();
    void open();
    void waitForCollect();
    void collect();
    void openAll();
    void leave(const std::function<void()>& next);
    void waitForTap(void (LootboxStepShowChest::*action)());
    void resetChest();
    // One motion at a time: it ends the one before.
    Engine::Timeline& newMotion();

    LootboxRewardPopUp* lootboxRewardPopUp = nullptr;
    Engine::Timeline motion;
    Engine::Slot tapDisposable;
    bool isLeaving = false;
};

}  // namespace Rewards
