/*
 * Declares the service that asks the backend for the list of paperwork; it hooks into no events of
 * other services.
 */
#pragma once
#include "game/portfolio/paperwork_service.h"

namespace Portfolio {

class PaperworkService : public Game::IPaperworkService {
public:
    PaperworkService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Task<ListResponse> GetPaperworkList(Engine::CancellationToken ct) override;

private:
    QString PAPERWORK_URL;
};

}  // namespace Portfolio
