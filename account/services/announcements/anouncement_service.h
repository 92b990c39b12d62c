#pragma once
#include "core/session/mirror.h"
#include "game/account/anouncement_service.h"

namespace Services {

class AnouncementService : public IAnouncementService, public Engine::Owner {
public:
    AnouncementService();
    Engine::Stream<AnnouncementList> AnnouncementModel() const override { return announcements; }
    Engine::Task<AnnouncementsResponse> GetAnouncements(Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString ANOUNCEMENT_URL;
    BackendCalls::Mirror<AnnouncementList> announcements{&IAnouncementService::GetAnouncements, 0,
                                                         BackendCalls::Record::Of::Everybody};
};

}  // namespace Services
