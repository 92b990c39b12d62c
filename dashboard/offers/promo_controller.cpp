#include "dashboard/offers/promo_controller.h"

#include "core/session/game_session.h"
#include "game/bank/promo_events.h"
#include "game/bank/promo_service.h"
#include "game/dashboard/promo_popup_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Dashboard::Profile {

void PromoController::onCreated()
{
    Behaviour::onCreated();
    specialOfferButton->onClick.add({this, &PromoController::OpenPromoPopUp});
}

void PromoController::onEnabled()
{
    Behaviour::onEnabled();
    CTS = Engine::CancellationSource(this);
    show(std::nullopt);
    service<Services::IPromoService>()
        ->Offer()
        .subscribe([this](const auto& current) { show(current); })
        .untilHidden(this);
}

void PromoController::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

void PromoController::show(const std::optional<Models::SpecialOffers::PromoOffer>& current)
{
    offer = current;
    promoButton->setActive(offer.has_value());
    propertiesButton->setActive(!offer);
    countdown.stop();
    if (!offer)
        return;
    icon->Load(offer->IconURL, CTS.token());
    // At its end the service withdraws it.
    if (const auto end = service<Services::IPromoService>()->OfferEnd())
        countdown.start(this, *end, {.label = timerLabel});
}

void PromoController::OpenPromoPopUp()
{
    PromoEvents::opened(*offer, QLatin1String("from_dashboard"));
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::PromoOfferPopUp,
                                                std::make_shared<UI::Popups::PromoPopUpPayload>(offer));
}

}  // namespace UI::Screens::Dashboard::Profile
