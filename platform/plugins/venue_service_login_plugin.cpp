#include "platform/plugins/venue_service_login_plugin.h"

#include "engine/async/main_loop.h"
#include "engine/device/fake_service.h"
#include "engine/device/native_calls.h"
#include "engine/object/scene.h"

namespace Platform {
namespace {

Engine::FakeService venueLogin("venuelogin");

Engine::Ref<VenueServiceLoginPlugin>& loginPlugin()
{
    static Engine::Ref<VenueServiceLoginPlugin> component;
    return component;
}

// Plays the Android side.
Engine::Task<> answer()
{
    const bool success = co_await venueLogin.respond() == Engine::FakeService::Response::Done;
    Engine::NativeMessages::instance().send(QString::fromLatin1(VenueServiceLoginPlugin::GAME_OBJECT_NAME),
                                            success ? QStringLiteral("LoginSuccess") : QStringLiteral("LoginFail"),
                                            success ? QStringLiteral("venue-token") : QStringLiteral("refused"));
}

[[maybe_unused]] const bool LOGIN_PROVIDED = [] {
    Engine::NativeCalls::instance().provide(
        QString::fromLatin1(VenueServiceLoginPlugin::CLASS_NAME),
        QString::fromLatin1(VenueServiceLoginPlugin::LOGIN_METHOD_NAME), [](const QVariantList&) {
            if (venueLogin.isAbsent())
                throw Engine::Error(QStringLiteral("The phone cannot sign in at the venue service"));
            answer();
            return QVariant();
        });
    return true;
}();

}  // namespace

PendingLogin& VenueServiceLoginPlugin::Pending()
{
    static PendingLogin pending;
    return pending;
}

bool VenueServiceLoginPlugin::IsInitialized() { return bool(loginPlugin()); }

void VenueServiceLoginPlugin::Init()
{
    if (IsInitialized()) {
        Engine::Log::warning("VenueServiceLoginPlugin is already initialized!");
        return;
    }
    auto* const component = new VenueServiceLoginPlugin;
    component->setObjectName(QString::fromLatin1(GAME_OBJECT_NAME));
    loginPlugin() = Engine::Scene::instance().add(component, nullptr);
}

void VenueServiceLoginPlugin::onCreated()
{
    Behaviour::onCreated();
    for (const bool success : {true, false}) {
        Engine::NativeMessages::instance()
            .listen(QString::fromLatin1(GAME_OBJECT_NAME),
                    success ? QStringLiteral("LoginSuccess") : QStringLiteral("LoginFail"),
                    [success](const QString& message) { Pending().Finish("Venue service", success, message); })
            .until(this);
    }
}

void VenueServiceLoginPlugin::Login(const QString&, const QString& clientId, const QString& clientSecret,
                                    const QString& keyHash)
{
    if (!Pending().Begin())
        return;
    try {
        Engine::NativeCalls::instance().call(QString::fromLatin1(CLASS_NAME), QString::fromLatin1(LOGIN_METHOD_NAME),
                                             {clientId, clientSecret, keyHash});
    } catch (...) {
        Pending().isRunning = false;  // no answer will come
        throw;
    }
}

}  // namespace Platform
