#pragma once
#include "core/config/interface_names.h"
#include "core/utils/list_extensions.h"
#include "engine/reactive/event.h"
#include "engine/ui/look/image.h"
#include "engine/ui/text/label.h"

namespace Core {
class IndicatorConfig;
}

// What stands in the `components` list of something that arrives late, and shows a loader in its place until it is
// there.
namespace UI {

using Core::LoadingIndicatorType;

class LoadingIndicator : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use the one for a text, a picture or a list")

public:
    using Engine::Behaviour::Behaviour;

    // Whoever knows better than the indicator raises them.
    Engine::Event<> OnStartedLoading;
    Engine::Event<> OnEndedLoading;
    void OnStart() { OnStartedLoading(); }
    void OnStop() { OnEndedLoading(); }

    virtual LoadingIndicatorType LoadingType() const { return LoadingIndicatorType::Default; }
    bool IsLoading() const;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void onSetStartLoader();
    void onSetEndLoader();

    Engine::Ref<Engine::Behaviour> loadable;
    const Core::IndicatorConfig* config = nullptr;
};

// While the label has no text.
class TextLoadingIndicator : public UI::LoadingIndicator {
    Q_OBJECT
    QML_ELEMENT

public:
    using LoadingIndicator::LoadingIndicator;
    void CheckForText(const QString& text);

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Label* text = nullptr;
};

// While the picture has no sprite. It is invisible then, and opaque afterwards.
class ImageLoadingIndicator : public UI::LoadingIndicator {
    Q_OBJECT
    QML_ELEMENT

public:
    using LoadingIndicator::LoadingIndicator;
    void CheckForSprite(const Engine::Sprite& sprite);

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Image* image = nullptr;
};

// The same without a loader.
class ImageLoadingNoIndicator : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void CheckForSprite(const Engine::Sprite& sprite);

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Image* image = nullptr;
};

// From the moment in which a list is shown until it is filled.
class ListLoadingIndicator : public UI::LoadingIndicator, public Core::IListLoadingIndicator {
    Q_OBJECT
    QML_ELEMENT

public:
    using LoadingIndicator::LoadingIndicator;
    LoadingIndicatorType LoadingType() const override { return LoadingIndicatorType::List; }
    void OnStart() override { OnStartedLoading(); }
    void OnStop() override { OnEndedLoading(); }
    void OnListSpawned(int count);

protected:
    void onEnabled() override;
};

}  // namespace UI
