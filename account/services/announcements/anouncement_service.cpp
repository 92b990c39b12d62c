#include "account/services/announcements/anouncement_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/device/platform.h"
#include "engine/text/addresses.h"
#include "server/models/announcements.h"

namespace Services {
namespace {

namespace Wire = Server::Models::Anouncement;

std::optional<IAnouncementService::AnnouncementList> ToAnouncements(const std::optional<QList<Wire::Anouncement>>& list)
{
    if (!list)
        return Conversion::failed("Anouncement content is null!");
    IAnouncementService::AnnouncementList made;
    for (const Wire::Anouncement& w : *list)
        made += Models::Anouncement::Anouncement{w.ID, w.Title, w.Content, w.Tags.value_or(QStringList()), w.Published};
    return made;
}

}  // namespace

AnouncementService::AnouncementService()
    : ANOUNCEMENT_URL(BackendCalls::address(&Config::ServerConnectionConfig::ANOUNCEMENT_URL))
{
    GetAnouncements({});
    const auto signedIn = [this](const GameSession::CredentialsEventArgs& credentials) {
        if (!credentials.PlayerID.isEmpty())
            GetAnouncements({});
    };
    GameSession::OnCredentialsChanged().add(Engine::guard(this, signedIn));
}

Engine::Task<IAnouncementService::AnnouncementsResponse>
AnouncementService::GetAnouncements(Engine::CancellationToken token)
{
    const QString application = Engine::percentEncoded(Engine::Platform::instance().applicationId);
    return announcements.keep(BackendCalls::get<AnnouncementsResponse>(
        ANOUNCEMENT_URL + QStringLiteral("/?appId=") + application, token, ToAnouncements));
}

}  // namespace Services
