#include "portfolio/list/other_player_portfolio_list_flyout.h"

#include "engine/text/logging.h"
#include "game/navigation/flyout_identifiers.h"
#include "portfolio/list/portfolio_element.h"
#include "portfolio/list/property_rows.h"
#include "ui/lists/pool/row_stack.h"

namespace UI::Screens::Portfolio {

int OtherPlayerPortfolioListFlyout::Identifier() const { return UI::FlyoutIdentifier::OtherPlayerPortfolioFlyout; }

void OtherPlayerPortfolioListFlyout::onCreated()
{
    Flyout::onCreated();
    closeBtn->onClick.add([this] { Close(); });
}

void OtherPlayerPortfolioListFlyout::OnOpened()
{
    Flyout::OnOpened();
    if (const auto payload = payloadAs<Payload>(PayloadData())) {
        SetUp(payload);
    } else {
        loadingOverlay->setActive(false);
        Engine::Log::error(QStringLiteral("No payload for other player flyout"));
    }
}

void OtherPlayerPortfolioListFlyout::SetUp(const std::shared_ptr<const Payload>& payload)
{
    constexpr double FIRST_ROW = 30;
    constexpr double ROOM_FOR_BAR = 200;

    playerName->setOutsideText(payload->Player.Name);
    loadingOverlay->setActive(false);

    const Model::PortfolioViewModel portfolio(payload->Properties);
    noProperties->setActive(portfolio.Properties.empty());
    showProperties(
        *customObjectPoolD, portfolioElement, FIRST_ROW, portfolio.Properties,
        [payload](Behaviour* row, const PoolData& data) {
            row->get<PortfolioElementWithoutEstimation>()->SetData({payload->Player, data.Property, data.ItemIndex});
        });
    ObjectPool::Dynamic::addRoomBelow(*customObjectPoolD, ROOM_FOR_BAR);
}

}  // namespace UI::Screens::Portfolio
