#include "account/screens/editing/profile_edit_player.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "game/bank/shortfall.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/loading/until_known.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Profile {

void ProfileEditPlayer::onEnabled()
{
    ProfileSection::onEnabled();
    const auto* const player = service<Services::IPlayerService>();
    player->PlayerProfileModel()
        .subscribe([this](const Models::Profile::PlayerProfile& latest) { follow(latest); })
        .untilHidden(this);
    player->PlayerSummaryModel()
        .subscribe([this](const Models::Summary::PlayerSummary& summary) {
            if (summary.Balance)
                ownedCoins = summary.Balance->Coins;
            bindConfirmButton();
        })
        .untilHidden(this);
    form->IsNameAccepted.subscribe([this](bool) { bindConfirmButton(); }).untilHidden(this);
}

void ProfileEditPlayer::follow(const Models::Profile::PlayerProfile& latest)
{
    profile = latest;
    if (IsExpanded())
        form->Follow(profile.Name, profile.CountryCode);
}

void ProfileEditPlayer::Expand()
{
    ProfileSection::Expand();
    form->Set(profile.Name, profile.CountryCode);
    fetchPrice();
}

Engine::Task<> ProfileEditPlayer::fetchPrice()
{
    const Engine::CancellationToken token = CTS().token();
    coinPrice.reset();
    priceText->setText({});
    bindConfirmButton();
    const auto ask = [token] { return service<Services::IPlayerService>()->GetPlayerUpdateCost(token); };
    const auto response = co_await untilKnown(ask, token);
    if (token.isCancelled() || !response.Content)
        co_return;
    coinPrice = response.Content->CoinsPrice;
    priceText->SetKey(CHANGE_NAME_KEY, filledWith(Amounts::coins(*coinPrice)));
    bindConfirmButton();
}

bool ProfileEditPlayer::isChanged() const { return form->IsNameChanged() || form->IsCountryChanged(); }

void ProfileEditPlayer::bindConfirmButton()
{
    const bool isPriced = coinPrice && ownedCoins;
    confirmButton->setInteractable(isPriced && !isSending && form->IsNameAccepted.value());
    if (!isPriced || isSending)
        return;
    // Who has changed nothing needs no coins.
    const auto offerCoins = [this, missing = *coinPrice - *ownedCoins] {
        if (isChanged())
            Shortfall::Coins(missing, {confirmButton});
        else
            Close();
    };
    ::Utils::Extensions::ButtonExtensions::SubscribeBasedOnPrice(
        confirmButton, *ownedCoins, *coinPrice, [this] { confirm(); }, offerCoins);
}

Engine::Task<> ProfileEditPlayer::confirm()
{
    using GameServices::AnalyticsLogger;
    if (!isChanged())
        co_return Close();
    const Engine::CancellationToken token = CTS().token();
    const qint64 price = coinPrice.value_or(0);
    Services::IPlayerService::UpdateResponse response;
    isSending = true;
    {
        const Buttons::BusyButton busy(confirmButton);
        response = co_await service<Services::IPlayerService>()->PlayerProfileUpdate(
            {form->IsNameChanged(), form->Name()}, {form->IsCountryChanged(), form->CountryCode()}, token);
    }
    isSending = false;
    bindConfirmButton();
    if (token.isCancelled())
        co_return;
    succeeded(response, token);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::NAME_CHANGE,
                              {{AnalyticsLogger::EventParams::COINS_SPENT, price}});
    Close();
}

}  // namespace UI::Screens::Profile
