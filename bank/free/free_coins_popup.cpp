/*
 * Shows the earned coins with a countdown to the reset, and refreshes the balance when the popup
 * is left. claim refreshes first and then closes, while any other close, also that of the
 * countdown, starts the refresh in onPopupClosed.
 */
#include "bank/free/free_coins_popup.h"

#include "core/session/backend_change.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/buttons/busy_button.h"
#include "ui/text/string_utils.h"

namespace Bank {
namespace {

Engine::Task<> showCoinsInBalance()
{
    return Core::BackendCalls::refresh({.Steps = {{&Game::IPlayerService::UpdateBalance}},
                                        .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE});
}

}  // namespace

int FreeCoinsPopup::Identifier() const { return Game::PopupIdentifier::FreeCoinsPopup; }

void FreeCoinsPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    claimButton->onClick.add([this] { claim(); });
    const auto earned = Game::payloadAs<Payload>(payload);
    // Without a fitting payload there is no amount and no countdown, but the button is already
    // wired and still closes the popup.
    if (!earned)
        return;
    rewardAmount->setText(UI::StringUtils::IconCoins + u' ' + QString::number(earned->CoinsAmount));
    resetDateTimer.Start(this, earned->ResetDate.toUtc(), {.label = timer, .atZero = [this] { Close(); }});
}

Engine::Task<> FreeCoinsPopup::claim()
{
    const UI::BusyButton busy(claimButton);
    // Set before the wait: if the countdown closes the popup during the refresh, onPopupClosed
    // must not start a second one.
    isClaimed = true;
    co_await showCoinsInBalance();
    Close();
}

// The coins are the player's however it is left.
void FreeCoinsPopup::onPopupClosed()
{
    if (!isClaimed)
        showCoinsInBalance();
}

}  // namespace Bank
