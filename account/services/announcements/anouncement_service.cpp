/*
 * Loads the list for this application at construction and whenever credentials with a player id
 * arrive. The answer is converted by ToAnouncements and handed to the mirror's Keep, which feeds
 * the stream; other calls of GetAnouncements go the same way.
 */
#include "account/services/announcements/anouncement_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/device/platform.h"
#include "engine/text/addresses.h"
#include "server/models/announcements.h"

namespace Account {
namespace {

std::optional<Game::IAnouncementService::AnnouncementList>
ToAnouncements(const std::optional<QList<Server::Anouncement>>& list)
{
    // Null content fails the conversion; an empty list passes and yields an empty result.
    if (!list)
        return Core::Conversion::failed("Anouncement content is null!");
    Game::IAnouncementService::AnnouncementList made;
    // Tags are optional in the answer; absent ones become an empty list, so that readers need no
    // check.
    for (const Server::Anouncement& w : *list)
        made += Game::Anouncement{.ID = w.ID,
                                  .Title = w.Title,
                                  .Content = w.Content,
                                  .Tags = w.Tags.value_or(QStringList()),
                                  .Published = w.Published};
    return made;
}

}  // namespace

AnouncementService::AnouncementService()
    : ANOUNCEMENT_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::ANOUNCEMENT_URL))
{
    // The task is not held here: its result reaches readers through the mirror.
    GetAnouncements({});
    const auto signedIn = [this](const Core::GameSession::CredentialsEventArgs& credentials) {
        if (!credentials.PlayerID.isEmpty())
            GetAnouncements({});
    };
    Core::GameSession::OnCredentialsChanged().add(Engine::guard(this, signedIn));
}

Engine::Task<Game::IAnouncementService::AnnouncementsResponse>
AnouncementService::GetAnouncements(Engine::CancellationToken token)
{
    // The id goes into a query, where an unescaped & would cut it short.
    const QString application = Engine::percentEncoded(Engine::Platform::instance().applicationId);
    return announcements.Keep(Core::BackendCalls::get<AnnouncementsResponse>(
        ANOUNCEMENT_URL + QStringLiteral("/?appId=") + application, token, ToAnouncements));
}

}  // namespace Account
