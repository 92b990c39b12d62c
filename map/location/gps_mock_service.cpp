/*
 * Passes on the responses of the one GPSMockServiceHelper, which the constructor adds to the scene
 * if there is none yet. Once started, an interval makes the helper respond even if nothing has
 * moved.
 */
#include "map/location/gps_mock_service.h"

#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "map/location/gps_mock_service_helper.h"

using Map::GPSMockServiceHelper;

namespace Map {

GPSMockService::GPSMockService()
{
    GPSMockServiceHelper* helper = GPSMockServiceHelper::Instance();
    if (!helper) {
        helper = new GPSMockServiceHelper;
        helper->setObjectName(QStringLiteral("GPSMockServiceHelper"));
        Engine::Scene::instance().add(helper, nullptr);
    }
    helper->UpdateGPS();
    helper->GPSResponse.subscribe([this](const Game::GPSResponsePtr& next) { response.force(next); })
        .until(helper)
        .until(this);
}

void GPSMockService::StartLocationUpdate()
{
    // A second start would otherwise add another interval.
    if (std::exchange(isInitialized, true))
        return;
    Engine::interval(UPDATE_INTERVAL_SECONDS)
        .subscribe([](qint64) {
            if (GPSMockServiceHelper* const helper = GPSMockServiceHelper::Instance())
                helper->UpdateGPS();
        })
        .until(this);
}

Game::GPSResponsePtr GPSMockService::GetLocation() const
{
    const GPSMockServiceHelper* const helper = GPSMockServiceHelper::Instance();
    // Without the helper, the last response that it passed on still stands.
    return helper ? helper->GPSResponse.value() : response.value();
}

}  // namespace Map
