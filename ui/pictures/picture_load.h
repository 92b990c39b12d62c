#pragma once
#include "core/cache/cached_content.h"
#include "core/utils/retry.h"
#include "engine/async/cancellation.h"

namespace UI {

// Brings pictures from the web to one view. A failed download is repeated until it succeeds, and only the latest start
// shows anything. The picture is held, which keeps it in the cache, until the next one comes, Stop() or the end.
class PictureLoad : public Engine::Owner {
public:
    // Gets a sprite that is missing when the address is no good or the token has fired.
    using Show = std::function<void(const Engine::Sprite& picture)>;
    explicit PictureLoad(Show show) : m_show(std::move(show)) {}

    // What is shown stays until the picture has come. The task waits for the first attempt only.
    Engine::Task<> Start(QString url, Engine::CancellationToken token);
    void Stop();

private:
    // Answers whether there is nothing more to wait for.
    Engine::Task<bool> download(QString url, Engine::CancellationToken token, int start);
    void hold(std::shared_ptr<Core::CachedSprite> picture);

    Show m_show;
    std::shared_ptr<Core::CachedSprite> m_held;
    int m_starts = 0;
    Core::Retry m_downloads;
};

}  // namespace UI
