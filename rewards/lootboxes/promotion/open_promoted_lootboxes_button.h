#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/lootbox.h"
#include "ui/countdown/countdown.h"
#include "ui/text/extended_text.h"

namespace Rewards {

// The map's way to the promoted cases, with the time left of the promotion that ends first. It is hidden while there is
// no case. Its layout is LootboxButton.
class OpenPromotedLootboxesButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(Engine::Behaviour, timerBox)
    LAYOUT_PART(UI::ExtendedText, timerText)
public:
    using Behaviour::Behaviour;

    // With Game::Lootboxes::lootboxesForPopUp of the promotions.
    void Setup(const QList<Game::Lootboxes::LootboxBundle>& lootboxes);

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    void countDown();
    void openPromotedLootboxesPopup();

    QList<Game::Lootboxes::LootboxBundle> promotedLootboxes;
    UI::Countdown countdown;
};

}  // namespace Rewards
