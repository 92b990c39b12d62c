#pragma once
#include "announcement.h"
#include "service.h"
#include "service_response.h"
#include "stream.h"
#include "task.h"

namespace Services {

namespace Announcements { enum class GetAnnouncementsError { Unspecified = 0 }; }

// The news of the game, fetched at the start and after every sign-in.
class IAnouncementService : public virtual IService {
public:
    using AnnouncementList = QList<Models::Anouncement::Anouncement>;
    using AnnouncementsResponse = HttpResponseWithContent<AnnouncementList, Announcements::GetAnnouncementsError>;

    // Every fetch publishes: a failed one the empty list.
    virtual Engine::Stream<AnnouncementList> AnnouncementModel() const = 0;
    virtual Engine::Task<AnnouncementsResponse> GetAnouncements(Engine::CancellationToken token) = 0;
};

class AnouncementService : public IAnouncementService, public Engine::Owner {
public:
    AnouncementService();
    Engine::Stream<AnnouncementList> AnnouncementModel() const override { return announcements; }
    Engine::Task<AnnouncementsResponse> GetAnouncements(Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString ANOUNCEMENT_URL;
    Engine::Replay<AnnouncementList> announcements;
};

}  // namespace Services
