/*
 * Declares the service that fetches the collections of a player by id; its state is the base
 * address alone.
 */
#pragma once
#include "game/account/collection_service.h"

namespace Account {

class CollectionService : public Game::ICollectionService {
public:
    CollectionService();
    Engine::Task<CollectionsResponse> GetCollection(QString playerID, Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString COLLECTION_URL;
};

}  // namespace Account
