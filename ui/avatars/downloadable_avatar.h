#pragma once
#include "core/cache/cached_content.h"
#include "core/utils/retry.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/object/behaviour.h"

namespace UI {

enum class AvatarSource { CACHED = 0, NONCACHED = 1, DEFAULT = 2 };

// A picture that comes from an address. Only the latest load shows anything, and at most one entry of the cache is
// held, until Dispose() or the end of the object.
class DownloadableAvatar : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of avatars")

public:
    using Behaviour::Behaviour;

    // A bad address and a fired token end in SetSprite without a sprite; a failed download changes nothing
    // until one of its repeats succeeds.
    Engine::Task<> LoadAvatar(QString imageUrl, Engine::CancellationToken ct);
    virtual void Dispose();
    // Forgets the cache's entry without releasing it: for one that somebody else has taken over.
    virtual void Refresh() { cachedSprite.reset(); }
    virtual void Destroy() = 0;
    virtual void SetSprite(AvatarSource source, const Engine::Sprite& sprite, const QString& name) = 0;

protected:
    void onDestroyed() override;

private:
    // Answers whether there is nothing more to wait for.
    Engine::Task<bool> download(QString imageUrl, Engine::CancellationToken ct, int load);
    void releaseEntry();

    std::shared_ptr<Core::CachedSprite> cachedSprite;
    int latestLoad = 0;
    Core::Retry downloads;
};

}  // namespace UI
