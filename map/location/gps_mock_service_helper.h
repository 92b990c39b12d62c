#pragma once
#include "core/templates/singleton.h"
#include "engine/object/behaviour.h"
#include "engine/reactive/stream.h"
#include "game/map/gps_response.h"

namespace Map {

// The set position of a device that cannot find its own. It stands where Engine::Positioning says; the arrow keys and
// scripts move that place. Like a receiver it tells a movement at most once a second.
class GPSMockServiceHelper : public Engine::Behaviour, public Core::Singleton<GPSMockServiceHelper> {
    Q_OBJECT

public:
    static constexpr double METRES_A_SECOND = 40;
    static constexpr double SECONDS_BETWEEN_MOVEMENTS = 1;

    using Engine::Behaviour::Behaviour;

    double lat = 48.85831;
    double lon = 2.294475;
    Game::ResponseError error = Game::ResponseError::None;

    Engine::Property<Game::GPSResponsePtr> GPSResponse;
    void UpdateGPS();

    // -1, 0 or 1 to the east and to the north.
    static QPointF ArrowKeys();
    // Moves the device by so many seconds of walking to the east and to the north.
    static void Walk(const QPointF& seconds);

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;

private:
    bool takePlace();
    double sinceUpdate = 0;
};

}  // namespace Map
