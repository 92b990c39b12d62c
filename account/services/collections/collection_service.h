#pragma once
#include "service.h"
#include "service_response.h"
#include "task.h"
#include "venue_collection.h"

namespace Services {

namespace Collections { enum class GetCollectionsError { Unspecified = 0 }; }

// How far a player has come in the collections of venues.
class ICollectionService : public virtual IService {
public:
    using CollectionsResponse =
        HttpResponseWithContent<QList<Models::Collections::Collection>, Collections::GetCollectionsError>;

    virtual Engine::Task<CollectionsResponse> GetCollection(QString playerID, Engine::CancellationToken token) = 0;
};

class CollectionService : public ICollectionService {
public:
    CollectionService();
    Engine::Task<CollectionsResponse> GetCollection(QString playerID, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString COLLECTION_URL;
};

}  // namespace Services
