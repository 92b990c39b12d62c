#pragma once
#include "game/portfolio/paperwork_service.h"

namespace Services {

class PaperworkService : public IPaperworkService {
public:
    PaperworkService();
    void HookIntoEvents(Game&) override {}

    Engine::Task<ListResponse> GetPaperworkList(Engine::CancellationToken ct) override;

private:
    QString PAPERWORK_URL;
};

}  // namespace Services
