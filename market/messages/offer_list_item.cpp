#include "market/messages/offer_list_item.h"

#include "engine/ui/text/markup.h"
#include "game/market/offer_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "market/shared/categories.h"
#include "ui/lists/striped_tile.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Messages::Activity {

void OfferListItem::onCreated()
{
    Button::onCreated();
    onClick.add({this, &OfferListItem::ClickOffer});
}

std::optional<OfferListItem::Payload> OfferListItem::PayloadOf(const Models::Offers::Offer& offer, qint32 index)
{
    if (!offer.GetVenue())
        return std::nullopt;
    const auto category = Market::categoryOf(offer.GetVenue()->CategoryId).value_or(Models::Configs::CategoryConfig());
    return Payload{offer, category.CollectionID, category.NameID, index};
}

void OfferListItem::SetData(std::optional<Payload> newPayload)
{
    payload = std::move(newPayload);
    countdown.stop();
    details->setActive(payload.has_value());
    loadStripedTile(loaderBackground, payload ? payload->Index : 0);
    if (!payload) {
        qCritical("Failed to setup OfferListItem offer details is null");
        return;
    }
    const Models::Offers::Offer& offer = payload->Offer;
    const auto property = offer.Property.value_or(Models::Offers::Property());
    const auto venue = property.Venue.value_or(Models::Offers::Venue());
    const auto address = venue.Address.value_or(Models::Offers::Address());

    using Skip = VenueIconPayload::SkippableElements;
    venueIcon->Setup({.CollectionID = payload->CollectionID,
                      .CategoryID = payload->CategoryID,
                      .Level = offer.PropertyLevel.value_or(0),
                      .Valuation = venue.Category ? std::optional(venue.Category->ValuationLevel) : std::nullopt,
                      .Shares = property.Shares,
                      .SkipElements = Skip::TopLeft | (offer.PropertyLevel ? Skip::None : Skip::Level)});
    title->SetKey(QLatin1String(offer.IsCounterOffer ? "propertyoffer_description_other_countered"
                                                     : "propertyoffer_description_my"),
                  filledWith(Engine::Markup::plain(offer.Sender() ? offer.Sender()->Name : QString()),
                             offer.Property ? QString::number(property.Shares) : QString()));
    propertyName->setOutsideText(venue.Name);
    propertyAddress->setOutsideText(address.City.isEmpty() ? address.Country : address.City + u' ' + address.Country);
    propertyValue->setText(Amounts::cash(property.SharesValue()));
    countdown.start(this, offer.ActiveUntil, {.label = timeLeft});
}

void OfferListItem::ClickOffer()
{
    if (!payload) {
        qCritical("OfferListItem.ClickOffer: Failed to show offer flyout, offer value is null");
        return;
    }
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::RecievedOfferPopup,
        std::make_shared<New::Offers::RecievedOfferPayload>(payload->Offer, payload->CollectionID));
}

}  // namespace UI::Screens::Messages::Activity
