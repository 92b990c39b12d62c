#include "ui/pictures/remote_picture.h"

#include "core/cache/cache_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "engine/ui/look/image.h"
#include "engine/web/web_request.h"

namespace UI {

void RemotePicture::onCreated()
{
    Behaviour::onCreated();
    show(get<Engine::Image>()->sprite());
}

void RemotePicture::onDisabled()
{
    release();
    Behaviour::onDisabled();
}

Engine::Task<> RemotePicture::Load(QString url, Engine::CancellationToken token)
{
    if (frame)
        frame->setActive(true);
    co_await m_downloads.StartNow([this, url, token] { return fetchInFrame(url, token); });
}

Engine::Task<bool> RemotePicture::fetchInFrame(QString url, Engine::CancellationToken token)
{
    const bool isOver = co_await fetch(url, token);
    if (frame && !token.isCancelled())
        frame->setActive(HasPicture());
    co_return isOver;
}

Engine::Task<bool> RemotePicture::fetch(QString url, Engine::CancellationToken token)
{
    if (!Engine::WebRequests::instance().rules().mayFetch(url.toUtf8())) {
        Engine::Log::info(QStringLiteral("Missed icon with url = ") + url);
        Clear();
        co_return true;
    }
    const int load = ++m_latestLoad;
    auto* const cache = service<Core::ICacheService>();
    const auto response = co_await cache->GetImage(Core::GameSession::ServerConnection->CreateGetImage(url, token));
    if (load != m_latestLoad)
        co_return true;
    if (token.isCancelled()) {
        Engine::Log::warning(QStringLiteral("Canceled request for icon with url = ") + url);
        Clear();
        co_return true;
    }
    if (!response)
        co_return true;
    if (!response->Flag || !response->Content) {
        Engine::Log::error(QStringLiteral("Error downloading image url: ") + url);
        co_return false;
    }
    release();
    if (isLive())
        m_held = std::dynamic_pointer_cast<Core::CachedSprite>(response->Content);
    if (m_held)
        m_held->Aquire();
    show(response->Content->Data());
    co_return true;
}

void RemotePicture::Clear()
{
    ++m_latestLoad;
    m_downloads.Stop();
    release();
    show({});
}

bool RemotePicture::HasPicture() const { return !get<Engine::Image>()->sprite().isNull(); }

// Without a sprite an image would be a plain rectangle.
void RemotePicture::show(const Engine::Sprite& sprite)
{
    auto* const image = get<Engine::Image>();
    image->setSprite(sprite);
    image->setAlpha(sprite.isNull() ? 0 : 1);
}

void RemotePicture::release()
{
    if (const auto held = std::exchange(m_held, {}))
        held->Release();
}

}  // namespace UI
