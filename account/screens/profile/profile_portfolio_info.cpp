/*
 * Shows the totals of a portfolio and links the button to its full list. Both public setters share
 * one path and differ in the flyout that a tap opens.
 */
#include "account/screens/profile/profile_portfolio_info.h"

#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Account {

void ProfilePortfolioInfo::SetCurrent(const Game::Profile::PlayerProfile& player, const Properties& owned)
{
    set(player, owned, Game::FlyoutIdentifier::PortfolioListFlyout);
}

void ProfilePortfolioInfo::SetOther(const Game::Profile::PlayerProfile& player, const Properties& owned)
{
    set(player, owned, Game::FlyoutIdentifier::OtherPlayerPortfolioFlyout);
}

void ProfilePortfolioInfo::set(const Game::Profile::PlayerProfile& player, const Properties& owned,
                               Game::FlyoutIdentifier list)
{
    const auto payload = std::make_shared<Game::OtherPlayerPortfolioPayload>();
    payload->Player = player;
    payload->Properties = owned;
    // Two properties with 3 and 4 shares show as 2 properties and 7 shares.
    for (const Game::Portfolio::Property& property : owned)
        payload->TotalShares += property.Shares;
    properties->setText(QString::number(owned.size()));
    shares->setText(UI::Amounts::shares(payload->TotalShares));
    openPortfolioButton->setInteractable(true);
    // The old handler has to go before openList is overwritten; otherwise each update would add
    // one more and a tap would open several flyouts.
    openPortfolioButton->onClick.remove(openList);
    // The captured pointer keeps this payload alive for later taps.
    openList = [list, payload] { UI::ScreensController::Instance()->EnqueueFlyout(list, payload); };
    openPortfolioButton->onClick.add(openList);
}

void ProfilePortfolioInfo::Close()
{
    openPortfolioButton->setInteractable(false);
    properties->setText({});
    shares->setText({});
}

}  // namespace Account
