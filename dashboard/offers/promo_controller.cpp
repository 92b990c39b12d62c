/*
 * Swaps the dashboard's promotion button for the properties button and back as the promo service's
 * current offer changes. While enabled, a subscription feeds each offer into show(), which stores
 * it for the tap handler, loads the icon and runs the countdown. Disabling cancels the token that
 * the icon was loading with.
 */
#include "dashboard/offers/promo_controller.h"

#include "core/session/game_session.h"
#include "game/bank/promo_events.h"
#include "game/bank/promo_service.h"
#include "game/dashboard/promo_popup_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {

void PromoController::onCreated()
{
    Behaviour::onCreated();
    specialOfferButton->onClick.add({this, &PromoController::openPromoPopUp});
}

void PromoController::onEnabled()
{
    Behaviour::onEnabled();
    // A new source each time, because onDisabled() has cancelled the previous one.
    CTS = Engine::CancellationSource(this);
    // Starts without an offer, so nothing from an earlier showing stays up if the stream has no
    // value yet.
    show(std::nullopt);
    service<Game::IPromoService>()->Offer().subscribe([this](const auto& current) { show(current); }).untilHidden(this);
}

void PromoController::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

void PromoController::show(const std::optional<Game::PromoOffer>& current)
{
    offer = current;
    promoButton->setActive(offer.has_value());
    propertiesButton->setActive(!offer);
    // Comes before the early return, so a withdrawn offer leaves no countdown running.
    countdown.Stop();
    if (!offer)
        return;
    icon->LoadNext(offer->IconURL, CTS.token());
    // At its end the service withdraws it.
    if (const auto end = service<Game::IPromoService>()->OfferEnd())
        countdown.Start(this, *end, {.label = timerLabel});
}

void PromoController::openPromoPopUp()
{
    Game::PromoEvents::opened(*offer, QLatin1String("from_dashboard"));
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::PromoOfferPopUp,
                                                    std::make_shared<Game::PromoPopUpPayload>(offer));
}

}  // namespace Dashboard
