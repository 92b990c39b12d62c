/*
 * Shows the current promotion or starter pack as a button with a picture and a countdown, and
 * opens the popup or flyout that belongs to it. The base class owns the countdown and a
 * cancellation source that lasts while the object is enabled. Each kind subscribes to its service
 * after the base onEnabled() has made that source, since the handlers take tokens from it. What
 * arrives either fills the button or ends in hideOffer().
 */
#include "map/buttons/offer_buttons.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/bank/promo_events.h"
#include "game/bank/promo_service.h"
#include "game/bank/starter_pack_service.h"
#include "game/dashboard/promo_popup_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/loading/until_known.h"
#include "ui/navigation/screens_controller.h"

using Game::PromoOffer;

namespace Map {

void openPromoPopUp(const PromoOffer& offer, const QString& offerLocation)
{
    Game::PromoEvents::opened(offer, offerLocation);
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::PromoOfferPopUp,
                                                    std::make_shared<Game::PromoPopUpPayload>(offer));
}

void OfferButton::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &OfferButton::onClick});
}

void OfferButton::onEnabled()
{
    Behaviour::onEnabled();
    // A fresh source each time, because onDisabled() cancelled the last one.
    CTS = Engine::CancellationSource(this);
}

void OfferButton::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

void OfferButton::hideOffer()
{
    // The starter pack's countdown calls this at zero, so Stop() can run from within the
    // countdown's own callback.
    countdown.Stop();
    button->setActive(false);
}

void PromoButton::onCreated()
{
    OfferButton::onCreated();
    // Asking chooses the current one.
    service<Game::IPromoService>()->GetPromoAvailableToSpawn();
}

void PromoButton::onEnabled()
{
    OfferButton::onEnabled();
    service<Game::IPromoService>()
        ->Offer()
        .subscribe([this](const std::optional<PromoOffer>& current) { updatePromo(current); })
        .untilHidden(this);
}

void PromoButton::updatePromo(const std::optional<PromoOffer>& current)
{
    // Kept for onClick(), which needs the whole offer for the popup.
    offer = current;
    if (!offer) {
        hideOffer();
        return;
    }
    button->setActive(true);
    itemIcon->LoadNext(offer->IconURL, CTS.token());
    if (const auto end = service<Game::IPromoService>()->OfferEnd())
        countdown.Start(this, *end, {.label = itemLabelText});
}

void PromoButton::onClick()
{
    if (offer)
        openPromoPopUp(*offer, QStringLiteral("quickAcccessBar"));
}

void StarterPacksButton::onEnabled()
{
    OfferButton::onEnabled();
    Game::InAppPurchaseListener::GetService<Game::IAPStarterPackService>()
        ->StarterPacks()
        .subscribe([this](const Game::SellableStarterPacks& offers) { setUp(offers); })
        .untilHidden(this);
}

void StarterPacksButton::setUp(const Game::SellableStarterPacks& offers)
{
    // An answer that is under way would show it again.
    CTS.cancel();
    // The new source also serves the next show(), whose token would otherwise be cancelled from
    // the start.
    CTS = Engine::CancellationSource(this);
    if (offers && !offers->isEmpty())
        show(offers->first().IconUrl);
    else
        hideOffer();
}

// The icon comes by value, because the list it was taken from may be gone when the coroutine
// resumes.
Engine::Task<> StarterPacksButton::show(QString icon)
{
    // Taken before the wait: setUp() replaces CTS, so a token read afterwards would belong to a
    // newer call and hide that this one was cancelled.
    const Engine::CancellationToken token = CTS.token();
    const auto ask = [token] { return service<Game::IStarterPackService>()->GetPlayerState(token); };
    const auto state = co_await UI::untilKnown(ask, token, UI::Tells::Nothing);
    // Leaves the button alone, since a newer call or the next onEnabled() decides about it.
    if (token.isCancelled())
        co_return;
    if (!state.Content || !state.Content->IsOfferedAt(Core::TimeService::UtcNow())) {
        Engine::Log::error("No starter pack offer to show on quick acess item!");
        co_return hideOffer();
    }
    // The address needs a scheme: "icons/pack.png" parses but is relative, so the offer is hidden.
    if (const QUrl address(icon, QUrl::StrictMode); !address.isValid() || address.isRelative()) {
        Engine::Log::info(QStringLiteral("Missed icon with url = ") + icon);
        co_return hideOffer();
    }
    button->setActive(true);
    itemIcon->LoadNext(icon, token);
    countdown.Start(this, state.Content->ExpiresAt.toUtc(),
                    {.label = itemLabelText, .atZero = [this] { hideOffer(); }});
}

void StarterPacksButton::onClick()
{
    UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout, {}, true, false);
}

}  // namespace Map
