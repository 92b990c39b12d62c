/*
 * Loads an avatar through the cache service and hands the result to the subclass by SetSprite.
 * Each load takes a number, and a download whose number is no longer the latest ends without
 * showing anything. The cache entry on show is acquired here and released when another replaces
 * it, on Dispose() or at the end of the object.
 */
#include "ui/avatars/downloadable_avatar.h"

#include "core/cache/cache_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "engine/web/web_request.h"

using Core::CachedSprite;

namespace UI {

Engine::Task<> DownloadableAvatar::LoadAvatar(QString imageUrl, Engine::CancellationToken ct)
{
    // Counted before the address is checked, so a refused address also outdates the load before
    // it.
    const int load = ++latestLoad;
    if (!Engine::WebRequests::instance().rules().mayFetch(imageUrl.toUtf8())) {
        SetSprite(AvatarSource::NONCACHED, {}, imageUrl);
        co_return;
    }
    co_await downloads.StartNow([this, imageUrl, ct, load] { return download(imageUrl, ct, load); });
}

Engine::Task<bool> DownloadableAvatar::download(QString imageUrl, Engine::CancellationToken ct, int load)
{
    auto* const cache = service<Core::ICacheService>();
    if (!cache)
        co_return true;
    const auto response = co_await cache->GetImage(Core::GameSession::ServerConnection->CreateGetImage(imageUrl, ct));
    // Has to come first after the wait: a newer load may have begun meanwhile, and even an empty
    // result of this one would overwrite its picture.
    if (load != latestLoad)
        co_return true;
    if (ct.isCancelled()) {
        SetSprite(AvatarSource::NONCACHED, {}, imageUrl);
        co_return true;
    }
    if (!response)
        co_return true;
    if (!response->Flag) {
        Engine::Log::error(QStringLiteral("Error downloading image url: ") + imageUrl);
        // The one answer that asks for a repeat.
        co_return false;
    }
    releaseEntry();
    // Content of another type isn't counted and is shown as NONCACHED.
    cachedSprite = std::dynamic_pointer_cast<CachedSprite>(response->Content);
    if (cachedSprite)
        cachedSprite->Aquire();
    SetSprite(cachedSprite ? AvatarSource::CACHED : AvatarSource::NONCACHED,
              response->Content ? response->Content->Data() : Engine::Sprite(), imageUrl);
    co_return true;
}

void DownloadableAvatar::Dispose()
{
    // Outdates a download that is still waiting, so it can't fill the avatar again after this.
    ++latestLoad;
    downloads.Stop();
    releaseEntry();
    Destroy();
}

void DownloadableAvatar::releaseEntry()
{
    // The member is emptied before the release, so a second call does nothing.
    if (const auto held = std::exchange(cachedSprite, {}))
        held->Release();
}

void DownloadableAvatar::onDestroyed()
{
    releaseEntry();
    Behaviour::onDestroyed();
}

}  // namespace UI
