#pragma once
#include "game/account/collection_service.h"

namespace Services {

class CollectionService : public ICollectionService {
public:
    CollectionService();
    Engine::Task<CollectionsResponse> GetCollection(QString playerID, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString COLLECTION_URL;
};

}  // namespace Services
