#include "map/venues/venue_map_markers.h"

#include "core/session/game_session.h"
#include "game/map/map_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/property/venue_card.h"
#include "map/popup/marker_popup_payload.h"
#include "ui/navigation/screens_controller.h"

using UI::New::Property::OpenFromContext;
using UI::New::Property::VenueCard;

namespace Services::Map::Markers::Properties {

PropertyMapMarker::PropertyMapMarker(Record given, Context purchaseContext)
    : IMapMarker(given->Venue.Location.value_or(Models::Venues::Location()).coordinates()),
      Data(given->Venue, given->Share),
      PurchaseContext(purchaseContext),
      record(std::move(given))
{
}

void PropertyMapMarker::OnClick()
{
    service<IMapService>()->CenterOnProperty(Models::GPS::Coordinates(Position), false);
    const auto openCard = [venue = record->Venue, context = PurchaseContext] {
        const VenueCard card = VenueCard::of(venue, context, OpenFromContext::Map);
        ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
    };
    UI::PayloadPtr content;
    if (dynamic_cast<const PremiumMapMarker*>(this))
        content = std::make_shared<::Map::Markers::PremiumPayload>(Data, openCard);
    else
        content = std::make_shared<::Map::Markers::NearPayload>(Data, openCard);
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::MarkerPopup, content);
}

}  // namespace Services::Map::Markers::Properties
