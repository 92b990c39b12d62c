/*
 * Moves the map's centre and zoom together with the yaw and pitch of the camera rig. A flight
 * blends two views over time, and a step draws the centre after a followed place; onLateFrame
 * reads the input first and then advances them. Flights, steps and gestures all end in
 * updatePosition, which sets the map and then tells MapLocation. Listeners may send the camera on
 * at that moment, so flight and step are settled before it.
 */
#include "map/camera/quad_camera_movement.h"

#include "engine/ui/input/input.h"

#include <QtMath>

using Engine::Vector2d;

namespace Map {
namespace {

constexpr float ZOOM_SPEED = 0.25f;  // zoom levels for a factor of 1
constexpr float FLAT_PITCH = 90;
constexpr float TILTED_PITCH = 40;
constexpr float END_PITCH_ZOOM = 17.5f;

constexpr double SECONDS_A_ZOOM_LEVEL = 0.1;
constexpr double SECONDS_A_DEGREE_AND_ZOOM = 0.2;
constexpr double SHORTEST_FLIGHT = 0.2;
constexpr double LONGEST_FLIGHT = 1;
constexpr float SECONDS_TO_FOLLOW = 0.2f;

constexpr double FARTHEST_EAST = 180;
constexpr double FARTHEST_NORTH = 85;

// The short way, also across the date line.
Vector2d between(const Vector2d& from, const Vector2d& to, double part)
{
    // From 179 to -179 the remainder is 2, so half the way is 180. At the full part this gives 181
    // instead of -179, which is why flights and steps end on the target itself.
    return {std::lerp(from.x, to.x, part), from.y + std::remainder(to.y - from.y, 360) * part};
}

// At an edge of the map, a pan that would go on beyond it goes back to it.
double withinLimit(double offset, double low, double high, double limit)
{
    // With the western edge at -182 and a limit of 180, a pan to the west gives 2, which leads
    // back east; at exactly -180 it gives 0 and the pan stops.
    if (offset < 0 && low <= -limit)
        return -limit - low;
    return offset > 0 && high >= limit ? limit - high : offset;
}

}  // namespace

void QuadCameraMovement::onCreated()
{
    Behaviour::onCreated();
    rig.Init(*camera, {});
    map->initialized.add(Engine::guard(this, [this] {
        applyPitch(map->zoom());
        if (map->centre() != Vector2d())
            MapLocation.publish({map->centre(), false});
    }));
    setTicking(true);
}

void QuadCameraMovement::onLateFrame(float frameTime)
{
    Behaviour::onLateFrame(frameTime);
    const Engine::Input& input = Engine::Input::instance();
    // Decided at the press and kept until the release, so a drag that leaves the interface still
    // does not move the map.
    if (input.isPointerPressed())
        dragStartedOnUI = input.isOverInterface();
    if (map->isInitialized()) {
        if (!dragStartedOnUI)
            readInput();
        if (flight)
            lerpMovement(frameTime);
        else
            timer = 0;
        // While a pointer is held the step's time stands still, and it goes on after the release.
        if (step && !flight && !input.isPointerHeld())
            followStep(frameTime);
    }
    if (!input.isPointerHeld())
        dragStartedOnUI = false;
}

Game::MapUpdateParams QuadCameraMovement::Describe(const MovementParams& movement) const
{
    return {.Coords = Core::Coordinates(movement.Coordinates),
            .Zoom = map->zoom(),
            .CameraRotation = GetCameraRotation(),
            .Is3dEnabled = Is3DEnabled(),
            .IsManual = movement.IsManual,
            .IsLockedOnPosition = IsLockOnPosition.value()};
}

// --- Flights

void QuadCameraMovement::SetLocationZoomRotation(Vector2d latLon, float zoom, const QVector3D& rotation,
                                                 bool shouldLockOnLocation)
{
    const View begin = view();
    // Of the rotation only the yaw is taken, since show derives the pitch from the zoom.
    const View end{latLon, std::clamp(zoom, MinZoom, MaxZoom), rotation.y()};
    const double degrees = std::hypot(latLon.x - begin.position.x, std::remainder(latLon.y - begin.position.y, 360));
    // The slower of the two changes sets the time: five levels take 0.5 s, and one degree at zoom
    // 10 would take 2 s but is cut to 1.
    const double seconds = std::max(SECONDS_A_ZOOM_LEVEL * std::abs(end.zoom - begin.zoom),
                                    SECONDS_A_DEGREE_AND_ZOOM * degrees * begin.zoom);
    flight = Flight{begin, end, float(std::clamp(seconds, SHORTEST_FLIGHT, LONGEST_FLIGHT))};
    step.reset();
    IsLockOnPosition = shouldLockOnLocation && end.zoom >= centeredZoom;
}

void QuadCameraMovement::CenterAndLockOnLocation(Vector2d latLon, bool shouldResetRotation)
{
    // Zoom 12 is raised to 17.5, the least that grants the lock, while 19 stays.
    SetLocationZoomRotation(latLon, std::max(map->zoom(), centeredZoom),
                            shouldResetRotation ? QVector3D() : GetCameraRotation(), true);
}

void QuadCameraMovement::CenterOnLocation(Vector2d latLon, bool shouldResetRotation, std::optional<float> zoomValue)
{
    SetLocationZoomRotation(latLon, zoomValue.value_or(map->zoom()),
                            shouldResetRotation ? QVector3D() : GetCameraRotation(), false);
}

void QuadCameraMovement::CenterOnWay(Vector2d from, Vector2d to, bool shouldResetRotation)
{
    constexpr double PART_OF_WIDTH = 0.55, PART_OF_HEIGHT = 0.33, ABOVE_CENTRE = 0.11;
    const QPointF begin = Engine::toMercator(from);
    // The map is 1 wide here, so from 0.95 to 0.05 the way is 0.1 to the east across the date
    // line, not 0.9 back.
    const QPointF way(std::remainder(Engine::toMercator(to).x() - begin.x(), 1),
                      Engine::toMercator(to).y() - begin.y());
    const double yaw = shouldResetRotation ? 0 : qDegreesToRadians(double(rig.Yaw()));
    // The way as the turned screen sees it: at a yaw of 90 degrees its north-south part becomes
    // the width.
    const QSizeF across(std::abs(way.x() * std::cos(yaw) + way.y() * std::sin(yaw)),
                        std::abs(way.y() * std::cos(yaw) - way.x() * std::sin(yaw)));
    const QSizeF room = groundOnScreen();
    const double earthWidth =
        std::min(PART_OF_WIDTH * room.width() / across.width(), PART_OF_HEIGHT * room.height() / across.height());
    // The whole map is tileSize * 2^(zoom + 8) units wide, which is solved for the zoom here. The
    // upper bound keeps the camera looking straight down, as groundOnScreen assumes.
    const double zoom = std::min<double>(std::log2(earthWidth / map->tileSize()) - 8,  // endless without a length
                                         StartPitchRotationZoomThreshold);
    const double down = ABOVE_CENTRE * room.height() / (map->tileSize() * std::exp2(zoom + 8));
    // Mercator y grows to the south. Without a yaw the centre moves south, so the way appears
    // above the middle of the screen.
    const QPointF centre = begin + way / 2 + QPointF(-std::sin(yaw), std::cos(yaw)) * down;
    CenterOnLocation(Engine::fromMercator(centre), shouldResetRotation, float(zoom));
}

void QuadCameraMovement::FollowLocation(Vector2d latLon)
{
    // A flight that is to lock only gets a new goal and keeps its time; a new flight for each
    // report would begin again and again.
    if (flight && IsLockOnPosition.value())
        flight->end.position = latLon;
    else if (!LockedOnCenter())
        CenterAndLockOnLocation(latLon, false);
    else if (latLon != map->centre())
        step = Step{latLon, SECONDS_TO_FOLLOW};
}

void QuadCameraMovement::followStep(float frameTime)
{
    if (!LockedOnCenter()) {
        step.reset();
        return;
    }
    const auto [to, secondsLeft] = *step;
    // The share of what is left, so the speed stays even: with 0.2 s left and frames of 0.05 s it
    // is 1/4, then 1/3, then 1/2, then all.
    const double part = std::min(double(frameTime / secondsLeft), 1.0);
    step->secondsLeft -= frameTime;
    if (part >= 1)
        step.reset();
    updatePosition(part >= 1 ? to : between(map->centre(), to, part), map->zoom(), false);
}

// Before a gesture moves the map. What the camera was to stay above, it follows as soon as it can.
void QuadCameraMovement::takeOver()
{
    if (!flight)
        return;
    const Flight ended = *std::exchange(flight, std::nullopt);
    if (ended.held) {
        show(ended.end);
        keepInPlace(*ended.held);
    } else if (LockedOnCenter()) {
        FollowLocation(ended.end.position);
    } else {
        IsLockOnPosition = false;
    }
}

void QuadCameraMovement::lerpMovement(float frameTime)
{
    timer += frameTime;
    // A copy, since flight is cleared or replaced below while these values are still in use.
    const auto [begin, end, lerpTime, held] = *flight;
    if (timer < lerpTime) {
        const float part = timer / lerpTime;
        show({between(begin.position, end.position, part), std::lerp(begin.zoom, end.zoom, part),
              begin.yaw + std::remainder(end.yaw - begin.yaw, 360.f) * part});
        if (held)
            keepInPlace(*held);
        return;
    }
    // Before anybody hears of the arrival: they may send the camera on.
    flight.reset();
    // From 17 to 17.5 the flag survives, though LockedOnCenter is false until the zoom reaches
    // 17.5.
    if (end.zoom < zoom3DSwitchTreshold)
        IsLockOnPosition = false;
    show(end);
    if (held && !flight)
        keepInPlace(*held);
}

void QuadCameraMovement::show(const View& next)
{
    rig.SetYaw(next.yaw);
    applyPitch(next.zoom);
    updatePosition(next.position, next.zoom, false);
}

void QuadCameraMovement::keepInPlace(const HeldPlace& held)
{
    // If the place is at x 30 and the ground under the screen point at 10, the centre moves 20
    // east, which brings the place to that point. When toPlane finds no point, nothing moves.
    const QVector3D place = map->toWorld(held.latLon);
    if (const auto there = camera->lens().toPlane(held.screen))
        panOnMap({place.x() - there->x(), place.z() - there->z()});
}

// --- Steps of a gesture

void QuadCameraMovement::zoomAndRotateOnMap(float factor, float angle)
{
    const float zoom = std::clamp(map->zoom() + ZOOM_SPEED * factor, MinZoom, MaxZoom);
    if (zoom < centeredZoom)
        IsLockOnPosition = false;
    applyPitch(zoom);
    rig.SetYaw(rig.Yaw() - angle);
    updatePosition(map->centre(), zoom, true);
}

void QuadCameraMovement::rotateOnMap(float angle)
{
    rig.SetYaw(rig.Yaw() - angle);
    updatePosition(map->centre(), map->zoom(), true);
}

void QuadCameraMovement::applyPitch(float zoom)
{
    // At zoom 17 the part is 0.5 and the pitch 65 degrees; it stays 90 up to 16.5 and 40 from 17.5
    // on.
    const float part = (zoom - StartPitchRotationZoomThreshold) / (END_PITCH_ZOOM - StartPitchRotationZoomThreshold);
    rig.SetPitchRotationAngle(std::lerp(FLAT_PITCH, TILTED_PITCH, std::clamp(part, 0.f, 1.f)));
}

// `offset`: world units to the east and north.
void QuadCameraMovement::panOnMap(QPointF offset)
{
    if (offset.isNull())
        return;
    if (!_useDegreeMethod) {
        useMeterConversion(offset);
        return;
    }
    const double step = _panSpeed * 360 / std::exp2(double(map->zoom()) + 8) / map->tileSize();
    updatePosition({map->centre().x + offset.y() * step, map->centre().y + offset.x() * step}, map->zoom(), true);
}

void QuadCameraMovement::useMeterConversion(QPointF offset)
{
    const double earthWidth = std::exp2(double(map->zoom()) + 8) * map->tileSize();
    const QPointF centre = Engine::toMercator(map->centre());
    const auto geoAt = [&](QPointF way) {
        return Engine::fromMercator(centre + QPointF(way.x(), -way.y()) / earthWidth);
    };

    const QSizeF half = groundOnScreen() / 2;
    const Vector2d southWest = geoAt({-half.width(), -half.height()});
    const Vector2d northEast = geoAt({half.width(), half.height()});
    offset = {withinLimit(offset.x(), southWest.y, northEast.y, FARTHEST_EAST),
              withinLimit(offset.y(), southWest.x, northEast.x, FARTHEST_NORTH)};
    if (!offset.isNull())
        updatePosition(geoAt(offset * _panSpeed), map->zoom(), true);
}

QSizeF QuadCameraMovement::groundOnScreen() const
{
    const Engine::Lens lens = camera->lens();
    return lens.screen() / lens.pixelsAt(rig.Distance());
}

void QuadCameraMovement::updatePosition(Vector2d latLon, float zoom, bool isManual)
{
    // The map goes first, so a listener that calls Describe reads the new zoom.
    map->setView(latLon, zoom);
    MapLocation.publish({map->centre(), isManual});
}

}  // namespace Map
