/*
 * Holds a place and an error and turns them into responses. The arrow keys move the place in
 * Engine::Positioning, not lat and lon; takePlace copies it from there, so moves from elsewhere
 * are noticed in the same way. The script order sets the error and responds at once.
 */
#include "map/location/gps_mock_service_helper.h"

#include "engine/device/positioning.h"
#include "engine/script/script_facts.h"
#include "engine/text/enum_names.h"
#include "engine/ui/input/input.h"

#include <QtMath>

using Engine::Positioning;
using Game::ResponseError;

namespace Map {
namespace {

// device error LocationMocked
QString orderError(const QStringList& words)
{
    const auto error = Engine::enumValue<ResponseError>(words.join(u' '));
    GPSMockServiceHelper* const helper = GPSMockServiceHelper::Instance();
    if (!error || !helper)
        return QStringLiteral("say one of the errors that a position can have, or None");
    helper->error = *error;
    helper->UpdateGPS();
    return {};
}

}  // namespace

void GPSMockServiceHelper::onCreated()
{
    Behaviour::onCreated();
    // A second helper stops here: it neither ticks nor registers the order.
    if (!becomeInstance())
        return;
    takePlace();
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("device error"), &orderError);
    setTicking(true);
}

void GPSMockServiceHelper::UpdateGPS()
{
    // Each response restarts the wait, so the next movement is told a second later at the
    // earliest.
    sinceUpdate = 0;
    GPSResponse.force(std::make_shared<const Game::GPSResponse>(Core::Coordinates(lat, lon), error));
}

void GPSMockServiceHelper::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    Walk(ArrowKeys() * frameTime);
    sinceUpdate += frameTime;
    // The time is checked first: takePlace takes over the new place, so calling it too early would
    // use up the change without a response.
    if (sinceUpdate >= SECONDS_BETWEEN_MOVEMENTS && takePlace())
        UpdateGPS();
}

QPointF GPSMockServiceHelper::ArrowKeys()
{
    const Engine::Input& input = Engine::Input::instance();
    const auto axis = [&](Qt::Key back, Qt::Key forth) {
        return int(input.isKeyHeld(forth)) - int(input.isKeyHeld(back));
    };
    return QPointF(axis(Qt::Key_Left, Qt::Key_Right), axis(Qt::Key_Down, Qt::Key_Up));
}

void GPSMockServiceHelper::Walk(const QPointF& seconds)
{
    if (seconds.isNull())
        return;
    const Engine::PositionFix& place = Positioning::instance().place();
    // At latitude 60 the cosine is 0.5, so 40 metres to the east count as 80 here; the bound of
    // 0.01 avoids a division by zero at the poles.
    QPointF step = seconds * METRES_A_SECOND;
    // An offset counts degrees as wide as they are at the equator.
    step.rx() /= std::max(0.01, std::cos(qDegreesToRadians(place.latitude)));
    const Core::Coordinates next = Core::offset({place.latitude, place.longitude}, step);
    Positioning::instance().moveTo(next.Latitude, next.Longitude);
}

// Whether it has changed.
bool GPSMockServiceHelper::takePlace()
{
    const Engine::PositionFix& place = Positioning::instance().place();
    if (lat == place.latitude && lon == place.longitude)
        return false;
    lat = place.latitude;
    lon = place.longitude;
    return true;
}

}  // namespace Map
