/*
 * Offers announcements as a stream fed by a mirror, with GetAnnouncements both as the mirror's
 * loader and as a call open to others.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/account/announcement_service.h"

namespace Account {

class AnnouncementService : public Game::IAnnouncementService, public Engine::Owner {
public:
    AnnouncementService();
    Engine::Stream<AnnouncementList> AnnouncementModel() const override { return announcements; }
    Engine::Task<AnnouncementsResponse> GetAnnouncements(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString ANOUNCEMENT_URL;
    // Kept for everybody, since the request names the application and no player.
    Core::BackendCalls::Mirror<AnnouncementList> announcements{&IAnnouncementService::GetAnnouncements, 0,
                                                               Core::BackendCalls::Record::Of::Everybody};
};

}  // namespace Account
