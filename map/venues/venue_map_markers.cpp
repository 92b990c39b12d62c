/*
 * Builds a venue's marker from its record and answers a tap with a popup, through which the
 * venue's card can be opened.
 */
#include "map/venues/venue_map_markers.h"

#include "core/session/game_session.h"
#include "game/map/map_service.h"
#include "game/navigation/popup_identifiers.h"
#include "map/popup/marker_popup_payload.h"
#include "ui/navigation/open_venue.h"

namespace Map {

// A venue without a location gets the default one. The record is moved from last, after the base
// and Data have read it, so it has to stay declared after Data.
PropertyMapMarker::PropertyMapMarker(Record given, Context purchaseContext)
    : IMapMarker(given->Venue.Location.value_or(Game::Venues::Location()).Coordinates()),
      Data(given->Venue, given->Share),
      PurchaseContext(purchaseContext),
      record(std::move(given))
{
}

void PropertyMapMarker::OnClick()
{
    service<Game::IMapService>()->CenterOnProperty(Core::Coordinates(Position), false);
    // Holds copies of the venue and the context, so it still works if the marker is removed while
    // the popup is open.
    const auto openCard = [venue = record->Venue, context = PurchaseContext] {
        UI::openVenue(venue, context, Game::OpenFromContext::Map);
    };
    Game::PayloadPtr content;
    // Decided by the actual type, so area and building markers get the premium popup too.
    if (dynamic_cast<const PremiumMapMarker*>(this))
        content = std::make_shared<PremiumPayload>(Data, openCard);
    else
        content = std::make_shared<NearPayload>(Data, openCard);
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::MarkerPopup, content);
}

}  // namespace Map
