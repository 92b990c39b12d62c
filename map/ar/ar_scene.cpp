/*
 * Lays out venues and the chest in metres around a camera that is placed once and then only
 * turned, with x to the east and z to the north. When the player walks, the markers move instead
 * of the camera. ShowVenues matches a new list with the markers that exist and then calls arrange,
 * which MoveTo calls alone when only the player has moved. The chest arrives separately through
 * its service's stream and takes no part in the arrangement. Drags reach the camera through
 * SetHeading, which also fits the ground to the horizon.
 */
#include "map/ar/ar_scene.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "engine/ui/layout/layout_element.h"
#include "engine/ui/motion/timeline.h"
#include "game/account/player_service.h"
#include "game/rewards/chests_service.h"
#include "map/markers/chest_marker.h"
#include "map/popup/marker_content.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/open_venue.h"
#include "ui/navigation/popup/notices.h"

#include <QSet>
#include <QtMath>

using Core::Coordinates;
using Core::distanceCoordinates;

namespace Map {
namespace {

constexpr float EYE_HEIGHT = 1.6f;
// In degrees. Well below 90, where the tangent in SetHeading would grow without limit.
constexpr float STEEPEST_PITCH = 60;
// The chest's place is the player's own, where no camera could see it: it lies at the player's feet.
constexpr QVector3D CHEST_PLACE{0, 0.4f, 5};
// The room that a marker takes on the ring, in metres.
constexpr float MARKER_WIDTH = 1.7f;
// More than MARKER_WIDTH, so that markers in neighbouring rows of one column do not count as in
// each other's way.
constexpr float MARKER_HEIGHT = 2;
constexpr qreal WIDEST_NAME = 420;  // in layout units

// Markers in one direction would hide each other: the later ones go above, below, two above, and so on upward.
QVector3D freePlaceNear(const QVector3D& anchor, const QList<QVector3D>& taken)
{
    // Tries 0, 1, 2, 3 and 4 give rows 0, 1, -1, 2 and 3, so the fourth try is 4 metres above the
    // anchor. The loop ends because the taken places are finite and the rows go on upward.
    for (int tried = 0;; ++tried) {
        const int row = tried == 2 ? -1 : tried > 2 ? tried - 1 : tried;
        const QVector3D place = anchor + QVector3D(0, float(row) * MARKER_HEIGHT, 0);
        const auto isInTheWay = [&](const QVector3D& other) { return place.distanceToPoint(other) < MARKER_WIDTH; };
        if (std::ranges::none_of(taken, isInTheWay))
            return place;
    }
}

}  // namespace

void ARVenueMarker::Setup(const Game::Venues::Venue& venue)
{
    using Skip = Game::VenueIconPayload::SkippableElements;
    Game::VenueIconPayload icon{.Level = venue.Level, .SkipElements = Skip::TopLeft | Skip::NoSharesLabel};
    if (venue.Category) {
        icon.CollectionID = venue.Category->CollectionID;
        icon.CategoryNameID = venue.Category->NameID;
        icon.Valuation = venue.Category->ValuationLevel;
    }
    vicon->Setup(icon);
    venueName->SetOutsideText(venue.Name);
    // Measured after the text is set. Only a wider name is held to the limit; a shorter one keeps
    // its natural width.
    if (venueName->preferredSize().width() > WIDEST_NAME)
        venueName->get<Engine::LayoutElement>()->setPreferredWidth(WIDEST_NAME);
    Engine::Timeline(this)
        .append(Engine::Tween::turn(vicon, 360, VENUE_MARKER_ROTATION_ANIMATION_DURATION_SECONDS)
                    .ease(Engine::Ease::Linear))
        .loops(Engine::Timeline::Endless)
        .play();
}

// Takes the real distance, not the one shortened for the ring: venues at 40 and 300 metres get the
// orders -40 and -300.
void ARVenueMarker::SetDistance(double metres)
{
    distance->SetKey(QStringLiteral("ar_distance"), UI::filledWith(qRound(metres)));
    // All that are far stand on one ring; the nearer ones in front.
    get<Engine::WorldPlace>()->setOrder(-qRound(metres));
}

void VenueMarkerSpawner::onCreated()
{
    Behaviour::onCreated();
    arCamera->transform.setLocalPosition({0, EYE_HEIGHT, 0});
    SetHeading(0, 0);
    float bearing = 0;
    // The order of the children matters: the first stands in the north and each next one 90
    // degrees further round, at eye height and thus on the horizon.
    for (Engine::Behaviour* const point : compass->childObjects()) {
        stand(point, Engine::rotationOf({0, bearing, 0})
                         .rotatedVector({0, EYE_HEIGHT, VENUE_MARKER_DISTANCE_FROM_CAMERA_POSITION_CLAMP}));
        bearing += 90;
    }
    Engine::present(service<Game::IChestsService>()->Chest())
        .subscribe([this](const Game::ChestPtr& chest) { showChest(chest); })
        .until(this);
}

void VenueMarkerSpawner::onDisabled()
{
    if (flyout)
        flyout->Close();
    Behaviour::onDisabled();
}

QVector3D VenueMarkerSpawner::AnchorOf(const Coordinates& place, const Coordinates& player)
{
    // The remainder takes the short way across the date line: from 179.9 to -179.9 the difference
    // is -359.8, which becomes 0.2 to the east. The division brings degrees of longitude to the
    // scale of those of latitude.
    const double east = std::remainder(place.Longitude - player.Longitude, 360) / Engine::stretchAt(player.Latitude);
    // East comes before north here, so the angle runs clockwise from north: 0 is north and a
    // quarter turn is east. Hence the sine gives x and the cosine z below.
    const double bearing = std::atan2(east, place.Latitude - player.Latitude);
    const double metres =
        std::min<double>(distanceCoordinates(player, place), VENUE_MARKER_DISTANCE_FROM_CAMERA_POSITION_CLAMP);
    return {float(metres * std::sin(bearing)), VENUE_MARKER_ALTITUDE, float(metres * std::cos(bearing))};
}

void VenueMarkerSpawner::ShowVenues(const Game::NearVenues& venues, const Coordinates& player)
{
    std::vector<Shown> before = std::exchange(shownVenues, {});
    QSet<QString> ids;
    for (const Game::NearVenuePtr& record : venues) {
        const Game::Venues::Venue& venue = record->Venue;
        // Ids match markers to venues, so a venue without one, without a location or listed twice
        // gets no further marker.
        if (venue.Id.isEmpty() || !venue.Location || ids.contains(venue.Id))
            continue;
        ids += venue.Id;
        // A venue that is already shown keeps its marker along with the record it was made from;
        // Setup runs only for new ones.
        const auto known = std::ranges::find(before, venue.Id, &Shown::Id);
        shownVenues.push_back(
            {venue.Id, venue.Location->Coordinates(), known != before.end() ? known->Marker : makeMarker(record)});
    }
    // Only markers that were not carried over are destroyed. The others now belong to shownVenues
    // as well.
    for (const Shown& venue : before) {
        if (!ids.contains(venue.Id))
            venue.Marker->destroy();
    }
    // Needed even if the player stands still, as new markers have no place yet.
    arrange(player);
}

ARVenueMarker* VenueMarkerSpawner::makeMarker(const Game::NearVenuePtr& record)
{
    auto* const marker = Engine::Scene::instance().copy<ARVenueMarker>(venueMarker, markersParent);
    marker->Setup(record->Venue);
    marker->onClick.add([this, marker, record] { onVenue(marker, *record); });
    return marker;
}

void VenueMarkerSpawner::MoveTo(const Coordinates& player)
{
    constexpr double STEP = 10;  // metres
    // Measured from the last arrangement, not the last position, so short steps add up: after
    // three of 4 metres in one direction the distance is 12 and the markers move.
    if (distanceCoordinates(arrangedAround, player) >= STEP)
        arrange(player);
}

// The nearest choose their places first.
void VenueMarkerSpawner::arrange(const Coordinates& player)
{
    arrangedAround = player;
    const auto metresTo = [&](const Shown& venue) { return distanceCoordinates(player, venue.Place); };
    // Stable, so venues at equal distances keep their order and do not swap places with each
    // other.
    std::ranges::stable_sort(shownVenues, {}, metresTo);
    QList<QVector3D> taken;
    for (const Shown& venue : shownVenues) {
        venue.Marker->SetDistance(metresTo(venue));
        // Each place found joins the list, so the farther markers give way to all the nearer ones.
        taken += freePlaceNear(AnchorOf(venue.Place, player), taken);
        stand(venue.Marker, taken.last());
    }
}

// The next chest takes the place of the one before.
void VenueMarkerSpawner::showChest(const Game::ChestPtr& chest)
{
    if (shownChest)
        shownChest->destroy();
    // The former marker is gone by now, so a chest with nothing hidden leaves none standing.
    if (!chest->HasHiddenRewards())
        return;
    auto* const marker = Engine::Scene::instance().copy<Engine::Button>(chestMarker, markersParent);
    shownChest = marker;
    stand(marker, CHEST_PLACE);
    // Its popup fetches the chest again when it closes.
    marker->onClick.add([marker, chest] {
        // The marker's position is read before it is hidden. It is only hidden here; showChest
        // destroys it when the stream brings the next chest.
        openChest(chest, marker->screenPosition());
        marker->setActive(false);
    });
}

void VenueMarkerSpawner::stand(Engine::Behaviour* object, const QVector3D& position) const
{
    auto* const place = object->get<Engine::WorldPlace>();
    place->setCamera(arCamera);
    place->transform.setPosition(position);
}

void VenueMarkerSpawner::onVenue(ARVenueMarker* marker, const Game::NearVenue& record)
{
    constexpr QSizeF TIP_SIZE{600, 156};
    constexpr QPointF TIP_OFFSET{0, 240};
    // The level is read at the click, so one gained since the marker was made counts.
    // UnlockedByLevel is dereferenced only for a locked venue, which must therefore have it.
    if (record.Venue.IsLockedFor(service<Game::IPlayerService>()->CurrentPlayerLevel()))
        UI::showTip(MarkerContent::LOCKED_VENUE_KEY, UI::filledWith(*record.Venue.UnlockedByLevel), marker,
                    {TIP_SIZE, TIP_OFFSET});
    else
        openCard(record);
}

void VenueMarkerSpawner::openCard(const Game::NearVenue& record)
{
    // Kept so that onDisabled can close the card together with the scene.
    flyout = UI::openVenue(record.Venue, Game::PurchaseContext::Player, Game::OpenFromContext::AR);
}

void VenueMarkerSpawner::SetHeading(float yaw, float pitch)
{
    pitch = std::clamp(pitch, -STEEPEST_PITCH, STEEPEST_PITCH);
    arCamera->transform.setLocalEuler({-pitch, yaw, 0});
    const Engine::Lens lens = arCamera->lens();
    // The horizon as a share of the screen's height, 0.5 when looking level. With 800 pixels for a
    // metre at 1 metre and a screen 1600 high, 45 degrees up gives 0 and 45 degrees down gives 1,
    // where the ground fills the screen.
    const double horizon = 0.5 - std::tan(qDegreesToRadians(pitch)) * lens.pixelsAt(1) / lens.screen().height();
    Engine::RectPlace below = ground->place();
    below.anchorMax.setY(std::clamp(horizon, 0.0, 1.0));
    ground->setPlace(below);
}

void VenueMarkerSpawner::onDrag(const Engine::PointerEvent& event)
{
    // What is under the finger goes with it.
    const QPointF turn = event.movement * qRadiansToDegrees(1 / arCamera->lens().pixelsAt(1));
    // The camera stores the pitch negated, so it is negated back below. SetHeading limits the sum,
    // so a long drag stops at the steepest pitch.
    const QVector3D now = arCamera->transform.localEuler();
    SetHeading(now.y() - float(turn.x()), -now.x() - float(turn.y()));
}

}  // namespace Map
