/*
 * Queues the popup with the invitation link, handing it the id of the current player.
 */
#include "bank/common/messages.h"

#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "game/dashboard/referral_link_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

namespace Bank {

void showReferralLink()
{
    const QString playerId = service<Core::ICurrentPlayer>()->CurrentPlayerID();
    // An empty id ends in a shown fault with nothing queued, so the popup is not opened from here
    // for a player it cannot name.
    if (playerId.isEmpty())
        return UI::showFault(QStringLiteral("Failed to display ReferralLinkPopup due to empty playerId value"));
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::ReferralLinkPopup,
                                                    std::make_shared<Game::ReferralLinkPayload>(playerId));
}

}  // namespace Bank
