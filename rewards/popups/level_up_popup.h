/*
 * Declares the level-up popup, whose claim and doubling video share one payload, one lock on the
 * buttons and one failure count. Its coroutines run on after the call that starts them and may
 * outlast the popup, so each takes a cancellation token before it waits.
 */
#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"
#include "game/rewards/level_up_payload.h"
#include "ui/avatars/player_avatar.h"
#include "ui/buttons/ad_button.h"
#include "ui/navigation/popup/popup.h"
#include "ui/styles/fitting/grid_size_fitter.h"

namespace Rewards {

// A forward declaration is enough here, as the type is only passed by reference.
struct LevelUnlocks;

// Congratulates on new levels and shows what they bring. Their coins are claimed, or doubled after an advert.
class LevelUpPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(Engine::Button, claimButton)
    LAYOUT_PART(UI::AdButton, doubleRewardButton)
    LAYOUT_PART(UI::TranslatableText, doubleButtonText)
    LAYOUT_PART(Engine::CanvasGroup, choices)  // around both buttons
    LAYOUT_PART(Engine::Behaviour, gridUnlockableParent)
    LAYOUT_PART(UI::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::GridSizeFitter, gridSizeFitter)
    LAYOUT_TEMPLATE(unlockCardWithInfo)
    LAYOUT_TEMPLATE(unlockCategoryCard)
public:
    using Payload = Game::LevelUpPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    Engine::Task<> showContent();
    void showUnlocks(const LevelUnlocks& unlocks);
    Engine::Task<> claim();
    void onVideo(const Game::VideoNews& news);
    Engine::Task<> afterFailure();
    // For a reward known to be paid: by a claim, by a video, or by the backend's answer after a
    // failure.
    void noteClaimed() const;
    void logLevelUp(std::optional<qint64> coins) const;

    // Null when the popup was opened with another type of payload. Only showContent and
    // showUnlocks may count on it, as they run after the check.
    std::shared_ptr<Payload> payload;
    // Failed claims and refused videos together; not reset while the popup lives.
    int failures = 0;
};

}  // namespace Rewards
