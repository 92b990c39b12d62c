#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/announcement.h"
#include "server/response/service_response.h"

namespace Game {

// The news of the game, fetched at the start, after every sign-in and at every return to the game.
class IAnnouncementService : public virtual Core::IService {
public:
    using AnnouncementList = QList<Announcement>;
    using AnnouncementsResponse = Server::HttpResponseWithContent<AnnouncementList>;

    // A failed fetch takes nothing away.
    virtual Engine::Stream<AnnouncementList> AnnouncementModel() const = 0;
    virtual Engine::Task<AnnouncementsResponse> GetAnnouncements(Engine::CancellationToken token) = 0;
};

}  // namespace Game
