#include "support_plugin.h"

#include "nativecalls.h"

namespace {

void call(const char* method, const QVariantList& arguments)
{
    Engine::NativeCalls::instance().call(QStringLiteral("com.morveskgames.support.SupportDesk"),
                                         QString::fromLatin1(method), arguments);
}

}  // namespace

namespace Plugins {

void SupportPlugin::Initialize(const QString& playerId, const QString& supportUrl, const QString& applicationId,
                               const QString& oAuthClientId, const std::function<void()>& completed)
{
    call("initialize", {playerId, supportUrl, applicationId, oAuthClientId});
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

}  // namespace Plugins
