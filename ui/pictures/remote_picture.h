#pragma once
#include "core/cache/cached_content.h"
#include "core/utils/retry.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"

namespace UI {

// Shows a picture from the web on the Image that it is a component of:
//
//     Image { components: RemotePicture { id: icon } }
//     icon->Load(offer.IconURL, token);
//
// Only the latest load shows anything, and without a picture the image is invisible. The picture stays in the cache
// until the next one comes or the object is hidden.
class RemotePicture : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Behaviour, frame)  // hidden when a load has brought no picture

public:
    using Behaviour::Behaviour;

    // After a failed download the picture before it stays until one of its repeats succeeds.
    Engine::Task<> Load(QString url, Engine::CancellationToken token);
    // Also drops a load that is under way.
    void Clear();
    bool HasPicture() const;

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    void show(const Engine::Sprite& sprite);
    void release();
    // Both answer whether there is nothing more to wait for.
    Engine::Task<bool> fetch(QString url, Engine::CancellationToken token);
    Engine::Task<bool> fetchInFrame(QString url, Engine::CancellationToken token);

    std::shared_ptr<Core::CachedSprite> m_held;
    int m_latestLoad = 0;
    Core::Retry m_downloads;
};

}  // namespace UI
