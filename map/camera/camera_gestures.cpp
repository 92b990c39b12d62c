#include "engine/map/world.h"
#include "engine/ui/input/input.h"
#include "engine/ui/layout/canvas.h"
#include "map/camera/quad_camera_movement.h"

#include <QtMath>

using Engine::Input;
using Engine::Touch;

namespace Map {
namespace {

constexpr float DOUBLE_TAP_ZOOM = 0.5f;
constexpr float DOUBLE_TAP_SECONDS = 0.15f;
constexpr float PINCH_FACTOR_A_UNIT = 0.01f;
// What a gesture passes first decides whether it may turn the map.
constexpr float PINCH_FACTOR_TO_ZOOM_ONLY = 0.6f;
constexpr float TWIST_DEGREES_TO_ROTATE = 2.5f;
// In layout units: as far as the figure reaches that stands in the middle.
constexpr double GRIP_DISTANCE = 150;
constexpr float KEY_ZOOM = 0.2f;
constexpr float KEY_ZOOM_SECONDS = 0.1f;

// Degrees, counter-clockwise.
float signedAngle(const QPointF& from, const QPointF& to)
{
    const double across = from.x() * to.y() - from.y() * to.x();
    return float(qRadiansToDegrees(std::atan2(across, QPointF::dotProduct(from, to))));
}

double lengthOf(const QPointF& way) { return std::hypot(way.x(), way.y()); }

// How far a drag turns what lies around the origin. Next to it the smallest step could be half a turn, so a drag loses
// its grip there.
float turnAround(const QPointF& from, const QPointF& to)
{
    const QPointF way = to - from;
    const double nearest = std::clamp(-QPointF::dotProduct(from, way) / QPointF::dotProduct(way, way), 0.0, 1.0);
    const double distance = lengthOf(from + way * nearest) / Engine::Canvas::scaleFactor();
    const double grip = std::min(distance / GRIP_DISTANCE, 1.0);
    return signedAngle(to, from) * float(grip * grip);
}

bool isDown(const Touch& touch) { return touch.phase != Touch::Ended && touch.phase != Touch::Cancelled; }

}  // namespace

void QuadCameraMovement::readInput()
{
    const Input& input = Input::instance();
    const std::vector<Touch>& touches = input.touches();
    const bool isOverMap = touches.empty() || !input.isOverInterface();
    // A slow frame holds the end of one swipe and the beginning of the next.
    const bool isOneAfterAnother = touches.size() == 2 && !isDown(touches[0]) && touches[1].phase == Touch::Began;
    if (touches.size() == 2 && !isOneAfterAnother && isOverMap && input.isPointerHeld()) {
        handleTwoFingers(touches[0], touches[1]);
    } else {
        twoFingers = {};
        if (isOverMap && (touches.size() == 1 || isOneAfterAnother)) {
            for (const Touch& touch : touches)
                touch.isMouse ? handleMouse(touch) : handleOneFinger(touch);
        }
    }
    if (!isOverMap || flight)
        return;
    zoomMouse();
    // Keys have no place of their own: they are for the map while nothing lies over its middle.
    const QSizeF screen = camera->lens().screen();
    if (camera->isDrawing() && !input.isOverInterface({screen.width() / 2, screen.height() / 2})) {
        panMapUsingKeyBoard();
        zoomUsingKeyboard();
    }
}

void QuadCameraMovement::handleOneFinger(const Touch& touch)
{
    if (touch.phase != Touch::Ended || touch.hasMoved) {
        drag(touch);
    } else if (touch.tapCount % 2 != 0) {
        if (const auto tapped = screenTouchPositionToGeoPosition(touch.position))
            MapTappedGeoPos.publish(*tapped);
    } else if (_isTwoFingerControlEnabled) {
        zoomInAt(touch.position);
    }
}

void QuadCameraMovement::zoomInAt(const QPointF& screen)
{
    // The first tap may have sent the camera to a marker.
    View end = flight ? flight->end : view();
    end.zoom = std::min(end.zoom + DOUBLE_TAP_ZOOM, MaxZoom);
    if (flight) {
        flight->end = end;
        return;
    }
    flight = Flight{view(), end, DOUBLE_TAP_SECONDS};
    timer = 0;
    if (const auto ground = camera->lens().toPlane(screen); ground && !IsLockOnPosition.value())
        flight->held = HeldPlace{screen, map->toGeo(*ground)};
}

void QuadCameraMovement::handleTwoFingers(const Touch& first, const Touch& second)
{
    if (!_isTwoFingerControlEnabled)
        return;
    takeOver();
    const QPointF firstBefore = first.position - first.movement, secondBefore = second.position - second.movement;
    const float angle = signedAngle(second.position - first.position, secondBefore - first.position);
    const double spread = lengthOf(second.position - first.position) - lengthOf(secondBefore - firstBefore);
    const float factor = float(spread / Engine::Canvas::scaleFactor()) * PINCH_FACTOR_A_UNIT;
    twoFingers.rotationSum += angle;
    twoFingers.zoomSum += factor;
    if (!twoFingers.isDefined) {
        twoFingers.isYawEnabled = std::abs(twoFingers.rotationSum) > TWIST_DEGREES_TO_ROTATE;
        twoFingers.isDefined = twoFingers.isYawEnabled || std::abs(twoFingers.zoomSum) > PINCH_FACTOR_TO_ZOOM_ONLY;
    }
    zoomAndRotateOnMap(factor, twoFingers.isYawEnabled ? angle : 0);
}

void QuadCameraMovement::handleMouse(const Touch& button)
{
    if (button.phase == Touch::Began)
        mousePressedAt = button.position;
    if (button.phase == Touch::Ended && std::exchange(mousePressedAt, {}) == button.position) {
        if (const auto clicked = screenTouchPositionToGeoPosition(button.position))
            MapTappedGeoPos.publish(*clicked);
    }
    drag(button);
}

void QuadCameraMovement::drag(const Touch& touch)
{
    if (touch.movement.isNull() || touch.phase == Touch::Cancelled)
        return;
    // A tap may have begun the flight, and no tap is quite still.
    if (flight && (!touch.hasMoved || !isDown(touch)))
        return;
    takeOver();
    const Engine::Lens lens = camera->lens();
    const QPointF before = touch.position - touch.movement;
    if (LockedOnCenter()) {
        const QPointF centre = lens.toScreen({}).toPointF();
        rotateOnMap(turnAround(before - centre, touch.position - centre));
        return;
    }
    const auto from = lens.toPlane(before), to = lens.toPlane(touch.position);
    if (from && to)
        panOnMap({from->x() - to->x(), from->z() - to->z()});
}

// W, A, S and D; the arrow keys belong to the player's walk.
void QuadCameraMovement::panMapUsingKeyBoard()
{
    const Input& input = Input::instance();
    const int east = int(input.isKeyHeld(Qt::Key_D)) - int(input.isKeyHeld(Qt::Key_A));
    const int north = int(input.isKeyHeld(Qt::Key_W)) - int(input.isKeyHeld(Qt::Key_S));
    if (east == 0 && north == 0)
        return;
    const double step = _panSpeed * 360 / std::exp2(map->wholeZoom() + 8);
    updatePosition({map->centre().x + step * north * 2, map->centre().y + step * east * 4}, map->zoom(), true);
}

void QuadCameraMovement::zoomUsingKeyboard()
{
    const Input& input = Input::instance();
    if (const int way = int(input.isKeyHeld(Qt::Key_E)) - int(input.isKeyHeld(Qt::Key_F))) {
        View end = view();
        end.zoom = std::clamp(end.zoom + KEY_ZOOM * float(way), MinZoom, MaxZoom);
        flight = Flight{view(), end, KEY_ZOOM_SECONDS};
        timer = 0;
    }
}

void QuadCameraMovement::zoomMouse()
{
    const Input& input = Input::instance();
    // Over a list the wheel scrolls that list alone.
    if (const double notches = input.wheel().y(); notches != 0 && !input.isOverInterface())
        zoomAndRotateOnMap(float(notches), 0);
}

std::optional<Engine::Vector2d> QuadCameraMovement::screenTouchPositionToGeoPosition(const QPointF& screen) const
{
    const auto hit = Engine::World::instance().hit(camera->lens().ray(screen));
    return hit ? std::optional(map->toGeo(hit->point)) : std::nullopt;
}

}  // namespace Map
