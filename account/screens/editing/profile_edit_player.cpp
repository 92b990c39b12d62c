/*
 * Lets the player change name and country and pay for it in coins. The confirm button depends on
 * the price, the balance and whether the name is accepted, so a change in any of them calls
 * bindConfirmButton again. The price is followed only while the card is open, the profile and
 * balance while it is enabled. Confirming sends only what differs from the known profile.
 */
#include "account/screens/editing/profile_edit_player.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "game/account/own_balance.h"
#include "game/bank/shortfall.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace Account {

void ProfileEditPlayer::onEnabled()
{
    ProfileSection::onEnabled();
    service<Game::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const Game::Profile::PlayerProfile& latest) { follow(latest); })
        .untilHidden(this);
    Game::ownBalance()
        .subscribe([this](const auto& known) {
            balance = known;
            bindConfirmButton();
        })
        .untilHidden(this);
    form->IsNameAccepted.subscribe([this](bool) { bindConfirmButton(); }).untilHidden(this);
}

void ProfileEditPlayer::follow(const Game::Profile::PlayerProfile& latest)
{
    profile = latest;
    // A closed form needs no update, since expand fills it from the stored profile.
    if (IsExpanded())
        form->Follow(profile.Name, profile.CountryCode);
}

void ProfileEditPlayer::expand()
{
    ProfileSection::expand();
    form->Set(profile.Name, profile.CountryCode);
    followPrice();
}

void ProfileEditPlayer::collapse()
{
    ProfileSection::collapse();
    // Ends the following of the price; expand starts it anew.
    cost.reset();
}

void ProfileEditPlayer::followPrice()
{
    // An old price must not be payable: without coinPrice the button stays off until the new one
    // arrives.
    coinPrice.reset();
    priceText->setText({});
    bindConfirmButton();
    cost.emplace([] { return service<Game::IPlayerService>()->GetPlayerUpdateCost({}); },
                 Core::BackendCalls::EVERYTHING);
    cost->Subscribe([this](const Game::UpdateCost& latest) {
            coinPrice = latest.CoinsPrice;
            priceText->SetKey(CHANGE_NAME_KEY, UI::filledWith(UI::Amounts::coins(*coinPrice)));
            bindConfirmButton();
        })
        .untilHidden(this);
}

bool ProfileEditPlayer::isChanged() const { return form->IsNameChanged() || form->IsCountryChanged(); }

void ProfileEditPlayer::bindConfirmButton()
{
    confirmButton->setInteractable(coinPrice && form->IsNameAccepted.value());
    // The balance may still be missing, and below it is dereferenced.
    if (!coinPrice || !UI::awaitBalance(confirmButton, balance))
        return;
    // Only a change costs coins.
    const auto offerCoins = [this, missing = *coinPrice - balance->Coins] {
        // The shortfall is the price less the coins, so 100 with a balance of 30 leaves 70
        // missing. It is captured by value and would go stale without a new binding.
        if (isChanged())
            Game::Shortfall::coins(missing, {confirmButton});
        else
            Close();
    };
    Core::ButtonExtensions::subscribeBasedOnPrice(
        confirmButton, balance->Coins, *coinPrice, [this] { confirm(); }, offerCoins);
}

Engine::Task<> ProfileEditPlayer::confirm()
{
    using Platform::AnalyticsLogger;
    if (!isChanged())
        co_return Close();
    const Engine::CancellationToken token = CTS().token();
    // Read before the wait, as coinPrice may be replaced or emptied while the request runs.
    const qint64 price = coinPrice.value_or(0);
    const UI::BusyButton busy(confirmButton);
    // Each value goes with a flag that says whether the player changed it.
    const auto response = co_await service<Game::IPlayerService>()->PlayerProfileUpdate(
        {form->IsNameChanged(), form->Name()}, {form->IsCountryChanged(), form->CountryCode()}, token);
    if (token.isCancelled())
        co_return;
    UI::succeeded(response, token);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::NAME_CHANGE,
                              {{AnalyticsLogger::EventParams::COINS_SPENT, price}});
    Close();
}

}  // namespace Account
