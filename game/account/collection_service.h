#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/account/venue_collection.h"
#include "server/response/service_response.h"

namespace Game {

// How far a player has come in the collections of venues.
class ICollectionService : public virtual Core::IService {
public:
    using CollectionsResponse = Server::HttpResponseWithContent<QList<Collection>>;

    virtual Engine::Task<CollectionsResponse> GetCollection(QString playerID, Engine::CancellationToken token) = 0;
};

}  // namespace Game
