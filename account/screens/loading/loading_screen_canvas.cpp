#include "account/screens/loading/loading_screen_canvas.h"

#include "core/session/backend_events.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/navigation/screen_identifiers.h"

namespace UI::Screens::Loading {

int LoadingScreenCanvas::Identifier() const { return UI::ScreenIdentifier::LoadingScreen; }

void LoadingScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    BackendEvents::Retry().add({this, &LoadingScreenCanvas::OnRetry});
}

void LoadingScreenCanvas::onDisabled()
{
    BackendEvents::Retry().remove({this, &LoadingScreenCanvas::OnRetry});
    ScreenCanvas::onDisabled();
}

void LoadingScreenCanvas::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    if (loadingContent)
        loadingContent->destroy();
    loadingContent = Engine::Scene::instance().copy<LoadingContent>(content, Root());
    if (loadingContent)
        loadingContent->LoadGame(CTS().token());
}

void LoadingScreenCanvas::OnRetry()
{
    CTS().cancel();
    CTS() = Engine::CancellationSource(this);
    if (!loadingContent)
        return;
    Engine::Log::warning(QStringLiteral("Next retry"));
    loadingContent->LoadGame(CTS().token());
}

}  // namespace UI::Screens::Loading
