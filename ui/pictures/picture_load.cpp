/*
 * Downloads a picture for one view, with repeats, and hands it to m_show. Start() and Stop() both
 * raise m_starts, and each download carries the number of its start, which tells it after the
 * await whether it is still wanted. The boolean that download() returns steers the retry: false
 * asks for another attempt.
 */
#include "ui/pictures/picture_load.h"

#include "core/cache/cache_service.h"
#include "core/session/game_session.h"
#include "core/utils/destroyer.h"
#include "engine/text/logging.h"
#include "engine/web/web_request.h"

namespace UI {

Engine::Task<> PictureLoad::Start(QString url, Engine::CancellationToken token)
{
    const int start = ++m_starts;
    co_await m_downloads.StartNow([this, url, token, start] { return download(url, token, start); });
}

Engine::Task<bool> PictureLoad::download(QString url, Engine::CancellationToken token, int start)
{
    std::optional<Core::ICacheService::ImageResponse> answer;
    const bool isGood = Engine::WebRequests::instance().rules().mayFetch(url.toUtf8());
    if (isGood)
        answer = co_await service<Core::ICacheService>()->GetImage(
            Core::GameSession::ServerConnection->CreateGetImage(url, token));
    // Start() twice gives numbers 1 and 2; the answer for 1 ends here. This comes before the
    // token's check, so an outdated, cancelled load can't wipe the newer picture.
    if (start != m_starts)
        co_return true;
    if (!isGood || token.isCancelled()) {
        Engine::Log::info((isGood ? QStringLiteral("Canceled request for icon with url = ")
                                  : QStringLiteral("Missed icon with url = "))
                          + url);
        hold({});
        m_show({});
        co_return true;
    }
    if (!answer)
        co_return true;
    if (!answer->Flag) {
        Engine::Log::error(QStringLiteral("Error downloading image url: ") + url);
        co_return false;
    }
    hold(answer->Content);
    m_show(answer->Content->Data());
    co_return true;
}

void PictureLoad::Stop()
{
    // Outdates a download that is still waiting for its answer. m_show is not called, so the view
    // must clear itself.
    ++m_starts;
    m_downloads.Stop();
    hold({});
}

void PictureLoad::hold(std::shared_ptr<Core::CachedSprite> picture)
{
    auto before = std::exchange(m_held, std::move(picture));
    // A count of 1 means that nobody else holds the picture; with nothing held before, the count
    // is 0 and nothing is destroyed.
    if (before.use_count() == 1)
        Core::Destroyer::Destroy(std::shared_ptr<const void>(std::move(before)));
}

}  // namespace UI
