#include "platform/support/support_plugin.h"

#include "engine/async/main_loop.h"
#include "engine/device/fake_service.h"
#include "engine/device/native_calls.h"

namespace {

const QString CLASS = QStringLiteral("com.morveskgames.support.SupportDesk");

// The order of these globals matters: PROVIDED runs its function during initialisation and reads
// CLASS, so CLASS must be defined above it.
Engine::FakeService library("supportplugin");

// The Android class, where there is no Android. The table of native calls keeps what it was asked.
[[maybe_unused]] const bool PROVIDED = [] {
    for (const char* method : {"initialize", "showHelp", "showTicketForTag", "showMyTickets"}) {
        Engine::NativeCalls::instance().provide(CLASS, QString::fromLatin1(method), [](const QVariantList&) {
            // The state is read at each call and not at registration, so a change of the service's
            // manner shows at the next call.
            if (library.isAbsent() || library.manner() == Engine::FakeService::Manner::Failing)
                throw Engine::Error(QStringLiteral("The library of the support desk does not answer"));
            return QVariant();
        });
    }
    return true;
}();

void call(const char* method, const QVariantList& arguments)
{
    Engine::NativeCalls::instance().call(CLASS, QString::fromLatin1(method), arguments);
}

}  // namespace

namespace Platform {

void SupportPlugin::Initialize(const QString& playerId, const QString& supportUrl, const QString& applicationId,
                               const QString& oAuthClientId, const std::function<void()>& completed)
{
    call("initialize", {playerId, supportUrl, applicationId, oAuthClientId});
    // A call that throws leaves by the line above, so the callback runs only after a start that
    // succeeded. An empty callback is allowed.
    if (completed)
        completed();
}

void SupportPlugin::ShowHelp(const QString& versionName, const QString& playerId)
{
    call("showHelp", {versionName, playerId});
}

void SupportPlugin::ShowHelpForTag(const QString& versionName, const QString& playerId, const QString& subject,
                                   const QString& tag)
{
    call("showTicketForTag", {versionName, playerId, subject, tag});
}

void SupportPlugin::ShowMyTickets() { call("showMyTickets", {}); }

}  // namespace Platform
