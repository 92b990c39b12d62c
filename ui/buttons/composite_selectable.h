#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "engine/ui/input/toggle.h"
#include "ui/buttons/behaviour_component.h"

#include <memory>
#include <vector>

namespace Core {
class ButtonAnimationConfig;
}

namespace UI {

// The effects of a button, played and stopped together, in the order in which they were added. It stands in the
// button's `components` list; its kinds differ in what they add and in what makes them play.
class CompositeSelectable : public Engine::Behaviour, public IBehaviourComponent {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")

public:
    using Engine::Behaviour::Behaviour;

    template <class... Effects>
    void AddBehaviour(std::unique_ptr<Effects>... effects)
    {
        (behaviours.push_back(std::move(effects)), ...);
    }
    // The first one of the class or a derived one.
    template <class T>
    void RemoveBehaviour()
    {
        for (auto it = behaviours.begin(); it != behaviours.end(); ++it) {
            if (dynamic_cast<T*>(it->get())) {
                behaviours.erase(it);
                return;
            }
        }
    }
    template <class T>
    T* FindBehaviour() const
    {
        for (const auto& effect : behaviours) {
            if (T* const found = dynamic_cast<T*>(effect.get()))
                return found;
        }
        return nullptr;
    }
    std::size_t BehavioursCount() const { return behaviours.size(); }

    void Play() override;
    void Stop() override;

protected:
    void onCreated() override;
    // Never missing: without the asset its defaults serve.
    const Core::ButtonAnimationConfig& config() const;

private:
    std::vector<std::unique_ptr<IBehaviourComponent>> behaviours;
    const Core::ButtonAnimationConfig* animationConfig = nullptr;
};

class CompositeButton : public UI::CompositeSelectable {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")

public:
    using CompositeSelectable::CompositeSelectable;
    Engine::Button* Button() const { return button; }

protected:
    void onCreated() override;

private:
    Engine::Button* button = nullptr;
};

class CompositeToggle : public UI::CompositeSelectable {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")

public:
    using CompositeSelectable::CompositeSelectable;
    Engine::Toggle* Toggle() const { return toggle; }

protected:
    void onCreated() override;

private:
    Engine::Toggle* toggle = nullptr;
};

// Grows while it is held.
class ResizableCompositeButton : public UI::CompositeButton,
                                 public Engine::PointerDownReceiver,
                                 public Engine::PointerUpReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double scale MEMBER scale FINAL)

public:
    using CompositeButton::CompositeButton;
    void onPointerDown(const Engine::PointerEvent& event) override;
    void onPointerUp(const Engine::PointerEvent& event) override;

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    double scale = 1.2;
};

class ResizableCompositeToggle : public UI::CompositeToggle,
                                 public Engine::PointerDownReceiver,
                                 public Engine::PointerUpReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double scale MEMBER scale FINAL)

public:
    using CompositeToggle::CompositeToggle;
    void onPointerDown(const Engine::PointerEvent& event) override;
    void onPointerUp(const Engine::PointerEvent& event) override;

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    double scale = 1.2;
};

// Shines now and then, to draw the eye.
class IdleShimmerCompositeButton : public UI::CompositeButton {
    Q_OBJECT
    QML_ELEMENT
    // Begins by itself; else it waits for Play().
    Q_PROPERTY(bool autoPlay MEMBER autoPlay FINAL)
    LAYOUT_PART(Engine::Behaviour, shineImage)

public:
    using CompositeButton::CompositeButton;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    bool autoPlay = true;
};

}  // namespace UI
