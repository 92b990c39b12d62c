#include "bank/common/messages.h"

#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "game/dashboard/referral_link_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

namespace BankMessages {

void showReferralLink()
{
    const QString playerId = service<Services::ICurrentPlayer>()->CurrentPlayerID();
    if (playerId.isEmpty())
        return UI::showFault(QStringLiteral("Failed to display ReferralLinkPopup due to empty playerId value"));
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::ReferralLinkPopup,
                                                std::make_shared<UI::Flyout::ReferralLinkPayload>(playerId));
}

}  // namespace BankMessages
