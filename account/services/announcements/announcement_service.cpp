/*
 * Loads the announcements for this application and publishes them once their texts have had a
 * chance to load. A request runs at construction and again whenever credentials with a player id
 * arrive. The answer passes ToAnnouncements, then withWords, and ends in the mirror through Keep.
 * Other callers of GetAnnouncements take the same path, so their requests update the mirror too.
 */
#include "account/services/announcements/announcement_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/device/platform.h"
#include "engine/reactive/patience.h"
#include "engine/text/addresses.h"
#include "server/models/announcements.h"
#include "ui/locale/localization_manager.h"

namespace Account {
namespace {

std::optional<Game::IAnnouncementService::AnnouncementList>
ToAnnouncements(const std::optional<QList<Server::Announcement>>& list)
{
    // A null list is a failed answer, while an empty one is valid and gives an empty result.
    if (!list)
        return Core::Conversion::failed("Announcement content is null!");
    Game::IAnnouncementService::AnnouncementList made;
    for (const Server::Announcement& w : *list)
        made += Game::Announcement{.ID = w.ID,
                                   .Title = w.Title,
                                   .Content = w.Content,
                                   .Tags = w.Tags.value_or(QStringList()),
                                   .Published = w.Published};
    return made;
}

using Answer = Game::IAnnouncementService::AnnouncementsResponse;

// None is shown before its words.
Engine::Task<Answer> withWords(Engine::Task<Answer> asked)
{
    const Answer answer = co_await asked;
    QStringList keys;
    // A failed answer has no content and so gives no keys; it is still handed back unchanged.
    for (const Game::Announcement& news : answer.Content.value_or(Game::IAnnouncementService::AnnouncementList()))
        keys << news.Title << news.Content;
    // Titles and contents serve as keys of texts. The wait is bounded by PATIENCE, so a slow load
    // delays the news but can't withhold it.
    co_await Engine::endsWithin(UI::LocalizationManager::LoadMissing(keys), Engine::PATIENCE);
    co_return answer;
}

}  // namespace

AnnouncementService::AnnouncementService()
    : ANOUNCEMENT_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::ANOUNCEMENT_URL))
{
    GetAnnouncements({});
    const auto signedIn = [this](const Core::GameSession::CredentialsEventArgs& credentials) {
        // Credentials without a player id start no request; the list stays as it is.
        if (!credentials.PlayerID.isEmpty())
            GetAnnouncements({});
    };
    Core::GameSession::OnCredentialsChanged().add(Engine::guard(this, signedIn));
}

Engine::Task<Game::IAnnouncementService::AnnouncementsResponse>
AnnouncementService::GetAnnouncements(Engine::CancellationToken token)
{
    const QString application = Engine::percentEncoded(Engine::Platform::instance().applicationId);
    return announcements.Keep(withWords(Core::BackendCalls::get<AnnouncementsResponse>(
        ANOUNCEMENT_URL + QStringLiteral("/?appId=") + application, token, ToAnnouncements)));
}

}  // namespace Account
