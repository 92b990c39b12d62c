#include "account/services/collections/collection_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/collections.h"

namespace Services {
namespace {

namespace Wire = Server::Models::Collections;

std::optional<QList<Models::Collections::Collection>> ToCollections(const std::optional<QList<Wire::Collection>>& list)
{
    if (!list)
        return Conversion::failed("Collections content is null");
    QList<Models::Collections::Collection> made;
    for (const Wire::Collection& w : *list) {
        made += Models::Collections::Collection{w.ID,
                                                w.LevelCurrent,
                                                w.LevelMax,
                                                w.RentBonusCurrent,
                                                w.RentBonusNext,
                                                w.ProgressCurrent,
                                                w.ProgressMax,
                                                w.ProgressPreviousThreshold,
                                                w.ProgressNextThreshold};
    }
    return made;
}

}  // namespace

CollectionService::CollectionService()
    : COLLECTION_URL(BackendCalls::address(&Config::ServerConnectionConfig::COLLECTION_URL))
{
}

Engine::Task<ICollectionService::CollectionsResponse> CollectionService::GetCollection(QString playerID,
                                                                                       Engine::CancellationToken token)
{
    return BackendCalls::get<CollectionsResponse>(
        COLLECTION_URL + QStringLiteral("/player/") + Engine::percentEncoded(playerID), token, ToCollections);
}

}  // namespace Services
