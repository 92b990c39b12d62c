/*
 * Starts a load on a fresh copy of the content at each entry, and another on the same copy at each
 * Retry event heard while the screen is enabled. Each load runs on the token current at its start.
 */
#include "account/screens/loading/loading_screen_canvas.h"

#include "core/session/backend_events.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/navigation/screen_identifiers.h"

namespace Account {

int LoadingScreenCanvas::Identifier() const { return Game::ScreenIdentifier::LoadingScreen; }

void LoadingScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    Core::BackendEvents::Retry().add({this, &LoadingScreenCanvas::onRetry});
}

void LoadingScreenCanvas::onDisabled()
{
    Core::BackendEvents::Retry().remove({this, &LoadingScreenCanvas::onRetry});
    ScreenCanvas::onDisabled();
}

void LoadingScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    if (loadingContent)
        loadingContent->destroy();
    loadingContent = Engine::Scene::instance().copy<LoadingContent>(content, Root());
    if (loadingContent)
        loadingContent->LoadGame(CTS().token());
}

void LoadingScreenCanvas::onRetry()
{
    // The running load holds a token of the old source, so it is cancelled first; without a new
    // source the next load would start already cancelled.
    CTS().cancel();
    CTS() = Engine::CancellationSource(this);
    if (!loadingContent)
        return;
    Engine::Log::warning("Next retry");
    loadingContent->LoadGame(CTS().token());
}

}  // namespace Account
