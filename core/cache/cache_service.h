#pragma once
#include "core/cache/cached_content.h"
#include "core/cache/object_cache.h"
#include "core/services/service.h"
#include "server/request/http_request.h"

#include <map>

namespace Core {

// Pictures and compressed meshes by their address. Send requests for them through it, unsent:
//
//     const auto request = GameSession::ServerConnection->CreateGetImage(address, token);
//     const auto answer = co_await cacheService->GetImage(request);
//     if (answer && answer->Flag)
//         image->setSprite(answer->Content->Data());
//
// Nothing comes back for a request without an address and when the server refuses; a response without content when the
// download failed, and may be repeated. Two requests at the same time for one picture are both sent; a mesh, which also
// takes long to unpack, is loaded once for all who ask meanwhile.
class ICacheService : public virtual IService {
public:
    virtual UrlCache& Cache() = 0;
    using ImageResponse = Response<CachedSprite>;
    using MeshResponse = Response<CachedMesh>;
    virtual Engine::Task<std::optional<ImageResponse>> GetImage(Server::HttpRequestPtr request) = 0;
    virtual Engine::Task<std::optional<MeshResponse>> GetMesh(Server::HttpRequestPtr request) = 0;
};

class CacheService : public ICacheService {
public:
    CacheService();
    void HookIntoEvents(ServiceRegistry&) override {}
    UrlCache& Cache() override { return cache; }
    Engine::Task<std::optional<ImageResponse>> GetImage(Server::HttpRequestPtr request) override;
    Engine::Task<std::optional<MeshResponse>> GetMesh(Server::HttpRequestPtr request) override;

private:
    template <class T>
    std::optional<Response<CacheData<T>>> fromCache(const QString& url);
    template <class T>
    Response<CacheData<T>> keep(const QString& url, T object);

    Engine::Task<std::optional<MeshResponse>> loadMesh(Server::HttpRequestPtr request);

    UrlCache cache;
    std::map<QString, Engine::Task<std::optional<MeshResponse>>> meshesOnTheWay;
};

}  // namespace Core
