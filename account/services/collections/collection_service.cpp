/*
 * Fetches a player's collections from the backend with one request per call; nothing is kept
 * between calls.
 */
#include "account/services/collections/collection_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/collections.h"

namespace Account {
namespace {

std::optional<QList<Game::Collection>> ToCollections(const std::optional<QList<Server::Collection>>& list)
{
    // A null list fails the conversion, while an empty one is a valid answer.
    if (!list)
        return Core::Conversion::failed("Collections content is null");
    return list;
}

}  // namespace

CollectionService::CollectionService()
    : COLLECTION_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::COLLECTION_URL))
{
}

Engine::Task<Game::ICollectionService::CollectionsResponse>
CollectionService::GetCollection(QString playerID, Engine::CancellationToken token)
{
    // The id is a segment of the path: an unescaped slash in it would lead to another address.
    return Core::BackendCalls::get<CollectionsResponse>(
        COLLECTION_URL + QStringLiteral("/player/") + Engine::percentEncoded(playerID), token, ToCollections);
}

}  // namespace Account
