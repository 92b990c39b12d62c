/*
 * Puts what PictureLoad brings onto the Image beside it. Every change of sprite goes through
 * show(), which keeps the alpha in step. The optional frame is shown while a load runs and settled
 * afterwards.
 */
#include "ui/pictures/remote_picture.h"

#include "engine/ui/look/image.h"

namespace UI {

void RemotePicture::onCreated()
{
    Behaviour::onCreated();
    show(get<Engine::Image>()->sprite());
}

Engine::Task<> RemotePicture::Load(QString url, Engine::CancellationToken token)
{
    if (frame)
        frame->setActive(true);
    co_await m_load.Start(url, token);
    // After a failed first attempt this hides the frame; a later attempt that succeeds brings it
    // back through show().
    if (frame && !token.isCancelled())
        frame->setActive(HasPicture());
}

Engine::Task<> RemotePicture::LoadNext(QString url, Engine::CancellationToken token)
{
    // The same address again keeps the picture while it reloads; another one clears it first.
    if (std::exchange(m_url, url) != url)
        Clear();
    return Load(url, token);
}

void RemotePicture::Clear()
{
    m_load.Stop();
    show({});
}

bool RemotePicture::HasPicture() const { return !get<Engine::Image>()->sprite().isNull(); }

// Without a sprite an image would be a plain rectangle.
void RemotePicture::show(const Engine::Sprite& sprite)
{
    auto* const image = get<Engine::Image>();
    image->setSprite(sprite);
    image->setAlpha(sprite.isNull() ? 0 : 1);
    if (frame && !sprite.isNull())
        frame->setActive(true);
}

}  // namespace UI
