#include "platform/consent/tracking_consent.h"

#include "engine/device/preferences.h"
#include "engine/device/stand_in.h"

using Engine::Preferences;
using Engine::StandIn;

namespace {

StandIn tracking(QStringLiteral("tracking"));
const QString KEY = QStringLiteral("tracking-authorisation");

}  // namespace

TrackingConsent& TrackingConsent::instance()
{
    static TrackingConsent consent;
    return consent;
}

TrackingConsent::Status TrackingConsent::status() const
{
    return Status(Preferences::instance().integer(KEY, int(Status::NOT_DETERMINED)));
}

Engine::Task<TrackingConsent::Status> TrackingConsent::request()
{
    const StandIn::Response response = co_await tracking.respond();
    if (response == StandIn::Response::Done && status() == Status::NOT_DETERMINED)
        Preferences::instance().setInteger(KEY, int(answer));
    co_return status();
}

void TrackingConsent::forget()
{
    Preferences::instance().remove(KEY);
    answer = Status::AUTHORIZED;
}
