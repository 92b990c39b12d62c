/*
 * Wires the sheet's two buttons and, each time it is enabled, asks for fresh data on the player
 * and the agent.
 */
#include "nearby/trends/trends_flyout.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/popup/notices.h"

namespace Nearby {

int TrendsFlyout::Identifier() const { return Game::FlyoutIdentifier::TrendsFlyout; }

void TrendsFlyout::onEnabled()
{
    Flyout::onEnabled();
    infoTooltip->onClick.add({this, &TrendsFlyout::showInfoTooltip});
    closeBtn->onClick.add({this, &TrendsFlyout::onCloseBtnClick});
    // Neither result is used here; the tabs receive positions and agent states through the
    // services' streams.
    service<Game::IGPSService>()->StartLocationUpdate();
    service<Game::IAgentService>()->UpdateAgentState(CTS().token());
}

void TrendsFlyout::showInfoTooltip() { UI::showTip(TOOLTIP_KEY, {}, infoTooltip, {TIP_SIZE, TIP_OFFSET}); }

}  // namespace Nearby
