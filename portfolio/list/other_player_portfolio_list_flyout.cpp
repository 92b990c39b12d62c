/*
 * Lists another player's properties from the payload the flyout was opened with, without asking a
 * service for them. onOpened checks the payload, and setUp puts the properties into pooled rows or
 * shows the part for an empty portfolio.
 */
#include "portfolio/list/other_player_portfolio_list_flyout.h"

#include "engine/text/logging.h"
#include "game/navigation/flyout_identifiers.h"
#include "portfolio/list/portfolio_element.h"
#include "portfolio/list/property_rows.h"
#include "ui/lists/pool/row_stack.h"

namespace Portfolio {

int OtherPlayerPortfolioListFlyout::Identifier() const { return Game::FlyoutIdentifier::OtherPlayerPortfolioFlyout; }

void OtherPlayerPortfolioListFlyout::onCreated()
{
    Flyout::onCreated();
    closeBtn->onClick.add([this] { Close(); });
}

void OtherPlayerPortfolioListFlyout::onOpened()
{
    Flyout::onOpened();
    if (const auto payload = Game::payloadAs<Payload>(PayloadData())) {
        setUp(payload);
    } else {
        // The overlay has to go here too, or a flyout without a payload would seem to load
        // forever.
        loadingOverlay->setActive(false);
        Engine::Log::error("No payload for other player flyout");
    }
}

void OtherPlayerPortfolioListFlyout::setUp(const std::shared_ptr<const Payload>& payload)
{
    constexpr double FIRST_ROW = 30;
    constexpr double ROOM_FOR_BAR = 200;

    playerName->SetOutsideText(payload->Player.Name);
    loadingOverlay->setActive(false);

    const Game::PortfolioViewModel portfolio(payload->Properties);
    noProperties->setActive(portfolio.Properties.empty());
    showProperties(
        *customObjectPoolD, portfolioElement, FIRST_ROW, portfolio.Properties,
        [payload](Behaviour* row, const PoolData& data) {
            row->get<PortfolioElementWithoutEstimation>()->SetData({payload->Player, data.Property, data.ItemIndex});
        });
    UI::addRoomBelow(*customObjectPoolD, ROOM_FOR_BAR);
}

}  // namespace Portfolio
