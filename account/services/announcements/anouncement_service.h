/*
 * Publishes the list as a stream from a mirror that loads through GetAnouncements, the same call
 * that is open to others.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/account/anouncement_service.h"

namespace Account {

class AnouncementService : public Game::IAnouncementService, public Engine::Owner {
public:
    AnouncementService();
    Engine::Stream<AnnouncementList> AnnouncementModel() const override { return announcements; }
    Engine::Task<AnnouncementsResponse> GetAnouncements(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString ANOUNCEMENT_URL;
    // One record for everybody: the address depends on the application id, not on who is signed
    // in.
    Core::BackendCalls::Mirror<AnnouncementList> announcements{&IAnouncementService::GetAnouncements, 0,
                                                               Core::BackendCalls::Record::Of::Everybody};
};

}  // namespace Account
