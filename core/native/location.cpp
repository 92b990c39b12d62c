#include "core/native/location.h"

#include "core/native/location_receiver.h"
#include "engine/async/main_loop.h"
#include "engine/device/native_calls.h"
#include "engine/json/json.h"

namespace Core {
namespace {

[[maybe_unused]] const bool LOCATION_PROVIDED = provideLocationReceiver();

enum LocationMode { ACCURACY = 0, BALANCED = 1, ENERGY_SAVER = 2 };

QVariant call(const char* method, const QVariantList& arguments = {})
{
    return Engine::NativeCalls::instance().call(QStringLiteral("co.morvesk.pallwix.location.Location"),
                                                QString::fromLatin1(method), arguments);
}

}  // namespace

Location& Location::Instance()
{
    static Location bridge;
    return bridge;
}

Location::Location()
{
    const QString name = QStringLiteral("LocationPlugin");
    auto& incoming = Engine::NativeMessages::instance();
    messages +=
        incoming.listen(name, QStringLiteral("LocationUpdated"), [this](const QString& t) { LocationUpdated(t); });
    messages += incoming.listen(name, QStringLiteral("StatusUpdated"), [this](const QString& t) { StatusUpdated(t); });
}

void Location::initialize()
{
    // Marked first, so that a failing call is not repeated.
    if (!std::exchange(isInitialized, true))
        call("initPlugin");
}

bool Location::IsLocationEnabled()
{
    initialize();
    return call("isLocationEnabled").toBool();
}

void Location::StartLocationUpdates()
{
    initialize();
    call("startLocationUpdates", {int(ACCURACY)});
}

void Location::StopLocationUpdates()
{
    initialize();
    call("stopLocationUpdates");
}

void Location::OpenSettings() { call("openLocationSettings"); }

void Location::LocationUpdated(const QString& location)
{
    if (location.isEmpty())
        return;
    const Engine::JsonResult<LocationModel> model = Engine::readJson<LocationModel>(location.toUtf8());
    if (model.error)
        throw Engine::Error(QStringLiteral("Unreadable position from the phone: ") + model.error->reason);
    if (model.value)
        OnLocationChanged.raise(*model.value);
}

void Location::StatusUpdated(const QString& status)
{
    if (!status.isEmpty())
        OnStatusChanged.raise(status == QLatin1String("1"));
}

}  // namespace Core
