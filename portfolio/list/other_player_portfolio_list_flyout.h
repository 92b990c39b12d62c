/*
 * Declares the flyout for another player's portfolio. The close button is wired once in onCreated,
 * while the content is read from the payload each time onOpened runs.
 */
#pragma once
#include "engine/ui/input/button.h"
#include "game/portfolio/other_player_portfolio_payload.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/navigation/flyout/flyout.h"
#include "ui/text/extended_text.h"

namespace Portfolio {

// Another player's properties, as they were when it was opened.
class OtherPlayerPortfolioListFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(portfolioElement)
    LAYOUT_PART(UI::CustomObjectPoolD, customObjectPoolD)
    LAYOUT_PART(Engine::Button, closeBtn)
    LAYOUT_PART(UI::EmojiExtendedText, playerName)
    LAYOUT_PART(Engine::Behaviour, noProperties)
    LAYOUT_PART(Engine::Behaviour, loadingOverlay)

public:
    using Payload = Game::OtherPlayerPortfolioPayload;

    using Flyout::Flyout;
    int Identifier() const override;

protected:
    void onCreated() override;
    void onOpened() override;

private:
    // Runs only with a payload that is not null. It is taken as a shared pointer because the row
    // filler keeps its own hold on it.
    void setUp(const std::shared_ptr<const Payload>& payload);
};

}  // namespace Portfolio
