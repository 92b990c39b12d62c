/*
 * Answers native calls made under one class name by steering the engine's positioning, and sends
 * what positioning reports back as messages to "LocationPlugin". A fix travels as JSON,
 * availability as "1" or "0". Fixes and changes of availability are passed on only after
 * "initPlugin" has run listen(); starting updates does not subscribe to anything.
 */
#include "core/native/location_receiver.h"

#include "core/native/location.h"
#include "engine/device/native_calls.h"
#include "engine/device/platform.h"
#include "engine/device/positioning.h"
#include "engine/json/json.h"

namespace Core {

using Engine::NativeCalls;
using Engine::NativeMessages;
using Engine::PositionPermission;
using Engine::Positioning;

namespace {

void send(const char* method, const QString& text)
{
    NativeMessages::instance().send(QStringLiteral("LocationPlugin"), QString::fromLatin1(method), text);
}

void sendFix(const Engine::PositionFix& fix)
{
    const LocationModel model{fix.latitude, fix.longitude, fix.provider, fix.isMocked};
    send("LocationUpdated", QString::fromUtf8(Engine::writeJson(model)));
}

void sendStatus(bool isAvailable) { send("StatusUpdated", isAvailable ? QStringLiteral("1") : QStringLiteral("0")); }

// What is told from the first call on, for as long as the program runs.
void listen()
{
    // Static, so that the subscriptions outlast the call. Clearing the bag first keeps a repeated
    // "initPlugin" from piling up a second set.
    static Engine::Bag messages;
    messages.clear();
    const auto& isEnabled = Positioning::instance().isEnabled;
    messages += Positioning::instance().fixes().subscribe(&sendFix);
    // `known` begins with the present value and remembers the last one, so only a real change is
    // sent: if positioning was on, another true sends nothing and a false sends "0".
    messages += isEnabled.subscribe([known = isEnabled.value()](bool on) mutable {
        if (std::exchange(known, on) != on)
            sendStatus(on);
    });
    messages += Positioning::instance().refusals().subscribe([](PositionPermission) { sendStatus(false); });
}

// One of the two systems asks the player itself, at the first start.
Engine::Task<> startAsking()
{
    // The native call has returned long before the player answers, so a refusal can't be its
    // result and goes out as a status message instead.
    if (co_await Positioning::instance().askPermission() == PositionPermission::Granted)
        Positioning::instance().start();
    else
        sendStatus(false);
}

QVariant start(const QVariantList&)
{
    // Only iOS without a granted permission takes the way through the question; in every other
    // case updates start at once.
    if (Engine::Platform::instance().isIos() && Positioning::instance().permission() != PositionPermission::Granted)
        startAsking();
    else
        Positioning::instance().start();
    return {};
}

template <class F>
void provide(const char* method, F answer)
{
    NativeCalls::instance().provide(QStringLiteral("co.morvesk.pallwix.location.Location"), QString::fromLatin1(method),
                                    [answer](const QVariantList& arguments) -> QVariant {
                                        // No QVariant can be made from a void result, so a handler
                                        // that returns nothing is run first and an invalid
                                        // QVariant stands for its answer.
                                        if constexpr (std::is_void_v<decltype(answer(arguments))>) {
                                            answer(arguments);
                                            return {};
                                        } else {
                                            return answer(arguments);
                                        }
                                    });
}

}  // namespace

bool provideLocationReceiver()
{
    provide("initPlugin", [](const QVariantList&) { listen(); });
    provide("isLocationEnabled",
            [](const QVariantList&) { return QVariant(Positioning::instance().isEnabled.value()); });
    provide("startLocationUpdates", &start);
    provide("stopLocationUpdates", [](const QVariantList&) { Positioning::instance().stop(); });
    provide("openLocationSettings", [](const QVariantList&) { Positioning::instance().openSettings(); });
    return true;
}

}  // namespace Core
