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

using Models::SpecialOffers::PromoOffer;

namespace UI::Screens::Map::ActionButtons {

void openPromoPopUp(const PromoOffer& offer, const QString& offerLocation)
{
    PromoEvents::opened(offer, offerLocation);
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::PromoOfferPopUp,
                                                std::make_shared<Popups::PromoPopUpPayload>(offer));
}

void OfferButton::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &OfferButton::OnClick});
}

void OfferButton::onEnabled()
{
    Behaviour::onEnabled();
    CTS = Engine::CancellationSource(this);
}

void OfferButton::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

void OfferButton::hideOffer()
{
    countdown.stop();
    button->setActive(false);
}

void PromoButton::onCreated()
{
    OfferButton::onCreated();
    // Asking chooses the current one.
    service<Services::IPromoService>()->GetPromoAvailableToSpawn();
}

void PromoButton::onEnabled()
{
    OfferButton::onEnabled();
    service<Services::IPromoService>()
        ->Offer()
        .subscribe([this](const std::optional<PromoOffer>& current) { UpdatePromo(current); })
        .untilHidden(this);
}

void PromoButton::UpdatePromo(const std::optional<PromoOffer>& current)
{
    offer = current;
    if (!offer) {
        hideOffer();
        return;
    }
    button->setActive(true);
    itemIcon->Load(offer->IconURL, CTS.token());
    if (const auto end = service<Services::IPromoService>()->OfferEnd())
        countdown.start(this, *end, {.label = itemLabelText});
}

void PromoButton::OnClick()
{
    if (offer)
        openPromoPopUp(*offer, QStringLiteral("quickAcccessBar"));
}

void StarterPacksButton::onEnabled()
{
    OfferButton::onEnabled();
    Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPStarterPackService>()
        ->StarterPacks()
        .subscribe([this](const Services::InAppPurchase::StarterPack::Offers& offers) { setUp(offers); })
        .untilHidden(this);
}

void StarterPacksButton::setUp(const Services::InAppPurchase::StarterPack::Offers& offers)
{
    // An answer that is under way would show it again.
    CTS.cancel();
    CTS = Engine::CancellationSource(this);
    if (offers && !offers->isEmpty())
        show(offers->first().IconUrl);
    else
        hideOffer();
}

Engine::Task<> StarterPacksButton::show(QString icon)
{
    const Engine::CancellationToken token = CTS.token();
    const auto ask = [token] { return service<Services::IStarterPackService>()->GetPlayerState(token); };
    const auto state = co_await UI::untilKnown(ask, token);
    if (token.isCancelled())
        co_return;
    if (!state.Content || !state.Content->IsOfferedAt(Services::TimeService::UtcNow())) {
        Engine::Log::error(QStringLiteral("No starter pack offer to show on quick acess item!"));
        co_return hideOffer();
    }
    if (const QUrl address(icon, QUrl::StrictMode); !address.isValid() || address.isRelative()) {
        Engine::Log::info(QStringLiteral("Missed icon with url = ") + icon);
        co_return hideOffer();
    }
    button->setActive(true);
    itemIcon->Load(icon, token);
    countdown.start(this, state.Content->ExpiresAt.toUtc(),
                    {.label = itemLabelText, .atZero = [this] { hideOffer(); }});
}

void StarterPacksButton::OnClick()
{
    ScreensController::Instance()->EnqueueFlyout(UI::FlyoutIdentifier::BankFlyout, {}, true, false);
}

}  // namespace UI::Screens::Map::ActionButtons
