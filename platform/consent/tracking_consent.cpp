/*
 * Keeps the player's answer about tracking in the preferences, where GetStatus reads it and Forget
 * clears it. Request waits for the fake service and stores the answer at most once.
 */
#include "platform/consent/tracking_consent.h"

#include "engine/device/fake_service.h"
#include "engine/device/preferences.h"

namespace Platform {

using Engine::Preferences;
using Engine::FakeService;

namespace {

FakeService tracking(QStringLiteral("tracking"));
const QString KEY = QStringLiteral("tracking-authorisation");

}  // namespace

TrackingConsent& TrackingConsent::Instance()
{
    static TrackingConsent consent;
    return consent;
}

TrackingConsent::Status TrackingConsent::GetStatus() const
{
    return Status(Preferences::instance().integer(KEY, int(Status::NOT_DETERMINED)));
}

Engine::Task<TrackingConsent::Status> TrackingConsent::Request()
{
    const FakeService::Response response = co_await tracking.respond();
    // The status is read after the wait, and a stored answer wins: with DENIED kept and AUTHORIZED
    // in answer, nothing is written and DENIED comes back.
    if (response == FakeService::Response::Done && GetStatus() == Status::NOT_DETERMINED)
        Preferences::instance().setInteger(KEY, int(answer));
    co_return GetStatus();
}

void TrackingConsent::Forget()
{
    Preferences::instance().remove(KEY);
    answer = Status::AUTHORIZED;
}

}  // namespace Platform
