#pragma once
#include "core/config/look/locking_names.h"
#include "engine/ui/look/graphic.h"
#include "ui/buttons/composite_selectable.h"
#include "ui/text/extended_text.h"

namespace UI::Locking {

// The effects that show a lock by colour. Without their colours in the layout there are none, and an error in the log.
struct ColorEffects {
    QList<int> effects;  // of LockedEffect

    // False when the layout lacks a colour.
    bool LoadBehaviours(CompositeButton& owner, Engine::Graphic* buttonImage, ExtendedText* text) const;
    // What the button shows its state with, and the first text on it or below.
    static Engine::Graphic* ImageOf(const Engine::Behaviour& component);
    static ExtendedText* TextOf(const Engine::Behaviour& component);
};

// Looks locked whenever the button cannot be used; its other effects are off then. Base of several kinds, which differ
// in what they show. The layouts here need none: BigButton and its like have their own disabledLook and lockedLook.
class LockedButton : public UI::CompositeButton {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")

public:
    using CompositeButton::CompositeButton;
    void TriggerInteraction(bool interactable);

protected:
    // Begins to follow the button. Kinds call it when their effects stand.
    void followButton();

private:
    std::vector<Engine::Behaviour*> behavioursToDisable;
};

// Gray, with a red text, or either: DefaultLockedButton { effects: [Locking.Grayout, Locking.TextRedout] }
class DefaultLockedButton : public UI::Locking::LockedButton {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<int> effects MEMBER effects FINAL)

public:
    using LockedButton::LockedButton;

protected:
    void onCreated() override;

private:
    QList<int> effects{int(Core::Locking::LockedEffect::Grayout)};
};

// The same for a picture and a text that the layout names.
class SpecifiedLockedButton : public UI::Locking::LockedButton {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<int> effects MEMBER effects FINAL)
    OPTIONAL_PART(Engine::Graphic, buttonImage)
    OPTIONAL_PART(UI::ExtendedText, text)

public:
    using LockedButton::LockedButton;

protected:
    void onCreated() override;

private:
    QList<int> effects{int(Core::Locking::LockedEffect::Grayout)};
};

// Behind something that covers it.
class MaskLockedButton : public UI::Locking::LockedButton {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, mask)

public:
    using LockedButton::LockedButton;

protected:
    void onCreated() override;
};

}  // namespace UI::Locking
