#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"
#include "engine/ui/motion/timeline.h"
#include "rewards/cards/runtime_card.h"

namespace Rewards {

// A card of a chest. Face down it trembles and glows while it may be picked, and is grey while it may not. Its layout
// is ChestCard.
class ChestRewardCard : public Rewards::InfoCard {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, highlightImage)
    LAYOUT_PART(Engine::CanvasGroup, cardImage)  // all of the card, so that its texts fade with it
    LAYOUT_PART(Engine::Behaviour, contentTransform)
public:
    using InfoCard::InfoCard;

    void Initialize(const QString& id) { ID = id; }
    void SetInteractable(bool interactable) override;
    void FlipBack();
    // Turns over to Card; without one it stays covered.
    void FlipFront();
    Engine::Task<> Collect();

    QString ID;
    Engine::Event<ChestRewardCard*> OnSelected;

protected:
    void onCreated() override;
    void onClicked() override { OnSelected(this); }

private:
    void rest();
    void showFace();

    Engine::Timeline m_shake;
    Engine::Timeline m_glow;
};

}  // namespace Rewards
