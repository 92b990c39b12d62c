#pragma once
#include "core/assets/asset_types.h"
#include "engine/ui/look/graphic.h"
#include "engine/ui/motion/timeline.h"
#include "ui/buttons/behaviour_component.h"
#include "ui/styles/ui_layout_config.h"

#include <QColor>

#include <functional>
#include <optional>

namespace Core {
class RuntimeTextureBundleLoader;
}
namespace Engine {
class Image;
}
namespace UI {
class ExtendedText;
}

// What buttons can do to their looks. Each effect belongs to a composite component, which plays and stops all of its
// own together. They touch parts of the composite's object and live no longer than it.
namespace UI {

using Core::AssetType;

// Grows to a size while it plays, from whatever size it has.
class ResizeBehaviour : public IBehaviourComponent {
public:
    ResizeBehaviour(Engine::Behaviour* transform, double targetScale) : m_transform(transform), m_scale(targetScale) {}
    void Play() override;
    void Stop() override;

    double Time = 0.25;

private:
    Engine::Behaviour* m_transform;
    double m_scale;
};

// A shine that wanders over a button again and again. Its times count from the first play on.
class ShimmerBehaviour : public IBehaviourComponent {
public:
    explicit ShimmerBehaviour(Engine::Behaviour* shine) : m_shine(shine) {}
    void Play() override;
    void Stop() override;

    double Time = 1;        // of one pass
    double LoopTime = 2.5;  // before each pass

private:
    void build();

    Engine::Behaviour* m_shine;
    Engine::Timeline m_forward;
    Engine::Timeline m_back;
};

// A glow on and around a button. It is made at the first play; without artwork there is none.
class HighlightBehaviour : public IBehaviourComponent {
public:
    HighlightBehaviour(Engine::Behaviour* button, const AssetType& sprite, const MarginStyle& margin,
                       const ColorStyle& color)
        : m_button(button), m_sprite(sprite), m_margin(margin), m_color(color.Value)
    {
    }
    void Play() override;
    void Stop() override;
    void Reset();
    void SetColor(const ColorStyle& color);

    double Time = 0.25;
    double FinalAlpha = 0.75;

private:
    void create();
    // The glow is drawn for a button as high as its sprite; a higher one has a larger glow.
    void fit();

    Engine::Behaviour* m_button;
    AssetType m_sprite;
    MarginStyle m_margin;
    QColor m_color;
    Engine::Ref<Engine::Image> m_highlight;
};

// Another colour for a picture.
class GrayoutBehaviour : public IBehaviourComponent {
public:
    GrayoutBehaviour(Engine::Graphic* image, const ColorStyle& color);
    void Play() override;
    void Stop() override;

    double Time = 0;

private:
    Engine::Graphic* m_image;
    QColor m_normal;
    QColor m_gray;
};

class TextRedoutBehaviour : public IBehaviourComponent {
public:
    TextRedoutBehaviour(ExtendedText* text, const ColorStyle& color);
    void Play() override;
    void Stop() override;

private:
    ExtendedText* m_text;
    QColor m_normal;
    QColor m_red;
};

// Another text, made anew at each play.
class TextReplaceBehaviour : public IBehaviourComponent {
public:
    TextReplaceBehaviour(ExtendedText* text, const QString& oldText, std::function<QString()> newText)
        : m_text(text), m_oldText(oldText), m_newText(std::move(newText))
    {
    }
    void Play() override;
    void Stop() override;

private:
    ExtendedText* m_text;
    QString m_oldText;
    std::function<QString()> m_newText;
};

// Something that covers the button while it plays.
class MaskableBehaviour : public IBehaviourComponent {
public:
    explicit MaskableBehaviour(Engine::Behaviour* mask) : m_mask(mask) {}
    void Play() override;
    void Stop() override;

private:
    Engine::Behaviour* m_mask;
};

// Another picture, and another colour if one is given. Without artwork the button stays as its layout draws it.
class ChangeSpriteBehaviour : public IBehaviourComponent {
public:
    using Loader = Core::RuntimeTextureBundleLoader;
    ChangeSpriteBehaviour(Loader* loader, const AssetType& baseSprite, const AssetType& changedSprite,
                          const std::optional<QColor>& inactiveColor = {});
    void Play() override;
    void Stop() override;

private:
    void show(const AssetType& sprite, const QColor& color) const;

    Loader* m_loader;
    AssetType m_base;
    AssetType m_changed;
    std::optional<QColor> m_inactive;
};

}  // namespace UI
