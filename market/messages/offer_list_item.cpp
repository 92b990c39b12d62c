/*
 * Shows an offer as a row that is itself a button: the venue's icon, the texts, the value and a
 * countdown. PayloadOf prepares the data, SetData keeps it and fills the parts, and ClickOffer
 * later opens the popup from what was kept. An offer without a venue has no payload; its row hides
 * the details, and a click on it only writes to the log.
 */
#include "market/messages/offer_list_item.h"

#include "engine/text/logging.h"
#include "engine/ui/text/markup.h"
#include "game/market/offer_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "market/shared/categories.h"
#include "ui/lists/striped_tile.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Market {

void OfferListItem::onCreated()
{
    Button::onCreated();
    onClick.add({this, &OfferListItem::ClickOffer});
}

std::optional<OfferListItem::Payload> OfferListItem::PayloadOf(const Game::Offers::Offer& offer, qint32 index)
{
    if (!offer.GetVenue())
        return std::nullopt;
    // An unknown category is replaced by a default one, so the offer still gets its row.
    const auto category = categoryOf(offer.GetVenue()->CategoryId).value_or(Core::CategoryConfig());
    return Payload{offer, category.CollectionID, category.NameID, index};
}

void OfferListItem::SetData(std::optional<Payload> newPayload)
{
    payload = std::move(newPayload);
    // Stopped before the early return below, so a row that gets no payload doesn't go on counting
    // for its earlier offer.
    countdown.Stop();
    details->setActive(payload.has_value());
    UI::loadStripedTile(loaderBackground, payload ? payload->Index : 0);
    if (!payload) {
        Engine::Log::error("Failed to setup OfferListItem offer details is null");
        return;
    }
    const Game::Offers::Offer& offer = payload->Offer;
    // Missing parts are replaced by default ones, so the fields below can be read without a check
    // at each step.
    const auto property = offer.Property.value_or(Game::Offers::Property());
    const auto venue = property.Venue.value_or(Game::Offers::Venue());
    const auto address = venue.Address.value_or(Game::Offers::Address());

    using Skip = Game::VenueIconPayload::SkippableElements;
    // Without a property level the 0 is only a filler, and the level is skipped in the icon. The
    // top left element is skipped in either case.
    venueIcon->Setup({.CollectionID = payload->CollectionID,
                      .CategoryNameID = payload->CategoryNameID,
                      .Level = offer.PropertyLevel.value_or(0),
                      .Valuation = venue.Category ? std::optional(venue.Category->ValuationLevel) : std::nullopt,
                      .Shares = property.Shares,
                      .SkipElements = Skip::TopLeft | (offer.PropertyLevel ? Skip::None : Skip::Level)});
    // The sender's name comes first and the number of shares second, the order in which they fill
    // the translated text. The name is made plain, so that tags in it are not read as markup.
    title->SetKey(QLatin1String(offer.IsCounterOffer ? "propertyoffer_description_other_countered"
                                                     : "propertyoffer_description_my"),
                  UI::filledWith(Engine::Markup::plain(offer.Sender() ? offer.Sender()->Name : QString()),
                                 offer.Property ? QString::number(property.Shares) : QString()));
    propertyName->SetOutsideText(venue.Name);
    // Without a city the country stands alone, with no space before it.
    propertyAddress->SetOutsideText(address.City.isEmpty() ? address.Country : address.City + u' ' + address.Country);
    propertyValue->SetKey(QLatin1String("offer_value_label_key"),
                          UI::filledWith(UI::Amounts::cash(property.SharesValue())));
    countdown.Start(this, offer.ActiveUntil, {.label = timeLeft});
}

void OfferListItem::ClickOffer()
{
    if (!payload) {
        Engine::Log::error("OfferListItem.ClickOffer: Failed to show offer flyout, offer value is null");
        return;
    }
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::RecievedOfferPopup,
        std::make_shared<Game::RecievedOfferPayload>(payload->Offer, payload->CollectionID));
}

}  // namespace Market
