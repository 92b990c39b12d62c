#pragma once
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
    Engine::Replay<AnnouncementList> announcements;
};

}  // namespace Services
