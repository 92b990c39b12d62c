#include "nearby/trends/trends_flyout.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/popup/notices.h"

namespace UI::Flyout::Trends {

int TrendsFlyout::Identifier() const { return FlyoutIdentifier::TrendsFlyout; }

void TrendsFlyout::onEnabled()
{
    Flyout::onEnabled();
    infoTooltip->onClick.add({this, &TrendsFlyout::ShowInfoTooltip});
    closeBtn->onClick.add({this, &TrendsFlyout::OnCloseBtnClick});
    service<Services::IGPSService>()->StartLocationUpdate();
    service<Services::IAgentService>()->UpdateAgentState(CTS().token());
}

void TrendsFlyout::ShowInfoTooltip() { showTip(TOOLTIP_KEY, {}, infoTooltip, {TIP_SIZE, TIP_OFFSET}); }

}  // namespace UI::Flyout::Trends
