#include "account/screens/profile/profile_portfolio_info.h"

#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Profile {

void ProfilePortfolioInfo::SetCurrent(const Models::Profile::PlayerProfile& player, const Properties& owned)
{
    set(player, owned, UI::FlyoutIdentifier::PortfolioListFlyout);
}

void ProfilePortfolioInfo::SetOther(const Models::Profile::PlayerProfile& player, const Properties& owned)
{
    set(player, owned, UI::FlyoutIdentifier::OtherPlayerPortfolioFlyout);
}

void ProfilePortfolioInfo::set(const Models::Profile::PlayerProfile& player, const Properties& owned,
                               UI::FlyoutIdentifier list)
{
    const auto payload = std::make_shared<Portfolio::OtherPlayerPortfolioPayload>();
    payload->Player = player;
    payload->Properties = owned;
    for (const Models::Portfolio::Property& property : owned)
        payload->TotalShares += property.Shares;
    properties->setText(QString::number(owned.size()));
    shares->setText(Amounts::shares(payload->TotalShares));
    openPortfolioButton->setInteractable(true);
    openPortfolioButton->onClick.remove(openList);
    openList = [list, payload] { ScreensController::Instance()->EnqueueFlyout(list, payload); };
    openPortfolioButton->onClick.add(openList);
}

void ProfilePortfolioInfo::Close()
{
    openPortfolioButton->setInteractable(false);
    properties->setText({});
    shares->setText({});
}

}  // namespace UI::Screens::Profile
