#include "platform/consent/tracking_consent.h"

#include "engine/device/fake_service.h"
#include "engine/device/preferences.h"

using Engine::Preferences;
using Engine::FakeService;

namespace {

FakeService tracking(QStringLiteral("tracking"));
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
    const FakeService::Response response = co_await tracking.respond();
    if (response == FakeService::Response::Done && status() == Status::NOT_DETERMINED)
        Preferences::instance().setInteger(KEY, int(answer));
    co_return status();
}

void TrackingConsent::forget()
{
    Preferences::instance().remove(KEY);
    answer = Status::AUTHORIZED;
}
