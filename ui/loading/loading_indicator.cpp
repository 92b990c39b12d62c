/*
 * Shows a loader under an object while its text, sprite or list rows are still to come. Each
 * indicator turns what it watches into the two events, started and ended, which outside code may
 * raise as well. The base class answers them by copying the configured layout at the first start,
 * and from then on switches that same copy on and off.
 */
#include "ui/loading/loading_indicator.h"

#include "core/config/look/indicator_config.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "ui/lists/pool/pooled_list.h"
#include "ui/loading/loadable.h"
#include "ui/navigation/config/layout_reference.h"

namespace UI {

void LoadingIndicator::onCreated()
{
    Engine::Behaviour::onCreated();
    Engine::Configs& configs = Core::GameSession::Configs();
    config = configs.GetConfig<Core::IndicatorConfig>();
    if (!config)
        Engine::Log::error("No configuration for loading indicators!");
}

void LoadingIndicator::onEnabled()
{
    Engine::Behaviour::onEnabled();
    OnStartedLoading.add({this, &LoadingIndicator::onSetStartLoader});
    OnEndedLoading.add({this, &LoadingIndicator::onSetEndLoader});
}

void LoadingIndicator::onDisabled()
{
    // Ends the loading before the base class handles the disabling, so the loader does not stay
    // active.
    OnEndedLoading();
    Engine::Behaviour::onDisabled();
}

bool LoadingIndicator::IsLoading() const { return loadable && loadable->isActive(); }

void LoadingIndicator::onSetStartLoader()
{
    // The copy is made when it is first needed. If there is no layout or the copy fails, loadable
    // stays null and the next start tries again.
    if (!loadable) {
        const QString layout = config ? config->Gifs().value(LoadingType()) : QString();
        if (layout.isEmpty())
            return;
        Engine::Behaviour* const made = Engine::Scene::instance().copy(LayoutFile{layout}.ToTemplate(), object());
        // A layout without an ILoadable could not be played below, so the copy is destroyed rather
        // than kept.
        if (!made || !made->getBelow<ILoadable>()) {
            Engine::Log::error("The loader {0} has no loadable component", layout);
            if (made)
                made->destroy();
            return;
        }
        loadable = made;
    }
    loadable->setActive(true);
    loadable->getBelow<ILoadable>()->Play();
}

void LoadingIndicator::onSetEndLoader()
{
    if (loadable)
        loadable->setActive(false);
}

void TextLoadingIndicator::onCreated()
{
    LoadingIndicator::onCreated();
    text = get<Engine::Label>();
    if (text)
        connect(text, &Engine::Label::textChanged, this, [this] {
            // Changes that come while the indicator is not live are passed over; onEnabled looks
            // at the text anew and catches up.
            if (isLive())
                CheckForText(text->text());
        });
}

void TextLoadingIndicator::onEnabled()
{
    LoadingIndicator::onEnabled();
    if (text)
        CheckForText(text->text());
}

void TextLoadingIndicator::CheckForText(const QString& value)
{
    if (value.isEmpty())
        OnStartedLoading();
    else
        OnEndedLoading();
}

void ImageLoadingIndicator::onCreated()
{
    LoadingIndicator::onCreated();
    image = get<Engine::Image>();
    if (image)
        connect(image, &Engine::Image::spriteChanged, this, [this] {
            if (isLive())
                CheckForSprite(image->sprite());
        });
}

void ImageLoadingIndicator::onEnabled()
{
    LoadingIndicator::onEnabled();
    if (image)
        CheckForSprite(image->sprite());
}

void ImageLoadingIndicator::CheckForSprite(const Engine::Sprite& sprite)
{
    // The alpha is set before the events are raised, so handlers find the picture already hidden
    // or visible.
    image->setAlpha(sprite.isNull() ? 0 : 1);
    if (sprite.isNull())
        OnStartedLoading();
    else
        OnEndedLoading();
}

void ImageLoadingNoIndicator::onCreated()
{
    Engine::Behaviour::onCreated();
    image = get<Engine::Image>();
    if (image)
        connect(image, &Engine::Image::spriteChanged, this, [this] {
            if (isLive())
                CheckForSprite(image->sprite());
        });
}

void ImageLoadingNoIndicator::onEnabled()
{
    Engine::Behaviour::onEnabled();
    if (image)
        CheckForSprite(image->sprite());
}

void ImageLoadingNoIndicator::CheckForSprite(const Engine::Sprite& sprite) { image->setAlpha(sprite.isNull() ? 0 : 1); }

void ListLoadingIndicator::onEnabled()
{
    LoadingIndicator::onEnabled();
    // Has to follow the base call, which attaches the handler that shows the loader. Loading
    // starts at every enabling, even if the list has been filled before.
    OnStartedLoading();
    if (auto* const list = get<PooledList>())
        list->OnSpawned.add({this, &ListLoadingIndicator::OnListSpawned});
}

// The count is ignored: a spawn of 0 rows ends the loading as well.
void ListLoadingIndicator::OnListSpawned(int) { OnEndedLoading(); }

}  // namespace UI
