#pragma once
#include "engine/map/map_view.h"
#include "engine/object/layout_part.h"
#include "engine/reactive/stream.h"
#include "game/map/map_update_params.h"
#include "map/camera/camera_rotation_root.h"

namespace Engine {
struct Touch;
}

namespace Map {

struct MovementParams {
    Engine::Vector2d Coordinates;  // of the map's centre
    bool IsManual = false;
};

// Moves a map by fingers, mouse and keys, and flies it to where it is sent. The camera tilts as it comes closer. While
// it is locked on a position, a drag circles that position in place of panning. A finger that moves ends a flight.
//
//     TownView { id: town; stretch: true }
//     Camera { id: eye }
//     QuadCameraMovement { map: town; camera: eye }
class QuadCameraMovement : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)
    LAYOUT_PART(Engine::Camera, camera)
    // 1 keeps the ground under the finger.
    Q_PROPERTY(float panSpeed MEMBER _panSpeed FINAL)
    Q_PROPERTY(bool useDegreeMethod MEMBER _useDegreeMethod FINAL)
    Q_PROPERTY(bool isTwoFingerControlEnabled MEMBER _isTwoFingerControlEnabled FINAL)

public:
    static constexpr float MinZoom = 2;
    static constexpr float MaxZoom = 22;
    static constexpr float StartPitchRotationZoomThreshold = 16.5f;

    using Engine::Behaviour::Behaviour;

    // The lock is granted only for a flight that ends close enough.
    void SetLocationZoomRotation(Engine::Vector2d latLon, float zoom, const QVector3D& rotation,
                                 bool shouldLockOnLocation);
    void CenterAndLockOnLocation(Engine::Vector2d latLon, bool shouldResetRotation);
    void CenterOnLocation(Engine::Vector2d latLon, bool shouldResetRotation, std::optional<float> zoomValue = {});
    // Shows both ends of a way, seen from above, as near as they fit between the top bar and a panel at the lower end.
    void CenterOnWay(Engine::Vector2d from, Engine::Vector2d to, bool shouldResetRotation);
    // For a place that moves, again and again. The map stays in the player's hand; under a finger the centre waits.
    void FollowLocation(Engine::Vector2d latLon);

    QVector3D GetCameraRotation() const { return {rig.PitchRotationAngle(), rig.Yaw(), 0}; }
    Engine::Vector2d GetCameraCoordinates() const { return map->centre(); }
    float GetCameraZoom() const { return map->zoom(); }
    bool Is3DEnabled() const { return map->zoom() > zoom3DSwitchTreshold; }
    bool LockedOnCenter() const { return Is3DEnabled() && map->zoom() >= centeredZoom && IsLockOnPosition.value(); }
    // All that there is to say about the view after a movement.
    Game::MapUpdateParams Describe(const MovementParams& movement) const;

    Engine::Property<bool> IsLockOnPosition{false};
    Engine::Replay<MovementParams> MapLocation;
    Engine::Replay<Engine::Vector2d> MapTappedGeoPos;

protected:
    void onCreated() override;
    void onLateFrame(float frameTime) override;

private:
    static constexpr float centeredZoom = 17.5f;
    static constexpr float zoom3DSwitchTreshold = 17;

    struct View {
        Engine::Vector2d position;
        float zoom = 0;
        float yaw = 0;
    };
    struct HeldPlace {
        QPointF screen;
        Engine::Vector2d latLon;
    };
    struct Flight {
        View begin;
        View end;
        float lerpTime = 0;
        std::optional<HeldPlace> held = {};  // stays where it is on the screen
    };
    struct Step {
        Engine::Vector2d to;
        float secondsLeft = 0;
    };
    // Two fingers zoom at once; they turn the map only when they began by twisting.
    struct TwoFingerGesture {
        float zoomSum = 0;
        float rotationSum = 0;
        bool isDefined = false;
        bool isYawEnabled = false;
    };

    View view() const { return {map->centre(), map->zoom(), rig.Yaw()}; }
    void lerpMovement(float frameTime);
    void followStep(float frameTime);
    void show(const View& next);
    void keepInPlace(const HeldPlace& held);
    void takeOver();
    void zoomAndRotateOnMap(float factor, float angle);
    void rotateOnMap(float angle);
    void applyPitch(float zoom);
    void panOnMap(QPointF offset);
    void useMeterConversion(QPointF offset);
    // What the screen shows of the ground when it is seen from above, in world units.
    QSizeF groundOnScreen() const;
    void updatePosition(Engine::Vector2d latLon, float zoom, bool isManual);

    // --- What the player does; in camera_gestures.cpp
    void readInput();
    void handleOneFinger(const Engine::Touch& touch);
    void handleTwoFingers(const Engine::Touch& first, const Engine::Touch& second);
    void handleMouse(const Engine::Touch& button);
    void zoomInAt(const QPointF& screen);
    void drag(const Engine::Touch& touch);
    void panMapUsingKeyBoard();
    void zoomUsingKeyboard();
    void zoomMouse();
    std::optional<Engine::Vector2d> screenTouchPositionToGeoPosition(const QPointF& screen) const;

    float _panSpeed = 1;
    bool _useDegreeMethod = false;
    bool _isTwoFingerControlEnabled = true;

    CameraRotationRoot rig;
    std::optional<Flight> flight;
    std::optional<Step> step;  // of what it follows
    float timer = 0;           // a flight that replaces another takes over its clock
    TwoFingerGesture twoFingers;
    std::optional<QPointF> mousePressedAt;
    bool dragStartedOnUI = false;
};

}  // namespace Map
