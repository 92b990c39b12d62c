#include "bank/free/free_coins_popup.h"

#include "core/session/backend_change.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/buttons/busy_button.h"
#include "ui/text/string_utils.h"

namespace UI::Popups {
namespace {

Engine::Task<> showCoinsInBalance()
{
    return BackendCalls::refresh(
        {.Steps = {{&Services::IPlayerService::UpdateBalance}}, .Patience = BackendCalls::Afterwards::SHORT_PATIENCE});
}

}  // namespace

int FreeCoinsPopup::Identifier() const { return PopupIdentifier::FreeCoinsPopup; }

void FreeCoinsPopup::OnInstantiated(const PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    claimButton->onClick.add([this] { claim(); });
    const auto earned = payloadAs<Payload>(payload);
    if (!earned)
        return;
    rewardAmount->setText(Utils::StringUtils::IconCoins + u' ' + QString::number(earned->CoinsAmount));
    resetDateTimer.start(this, earned->ResetDate.toUtc(), {.label = timer, .atZero = [this] { Close(); }});
}

Engine::Task<> FreeCoinsPopup::claim()
{
    const Buttons::BusyButton busy(claimButton);
    isClaimed = true;
    co_await showCoinsInBalance();
    Close();
}

// The coins are the player's however it is left.
void FreeCoinsPopup::OnPopupClosed()
{
    if (!isClaimed)
        showCoinsInBalance();
}

}  // namespace UI::Popups
