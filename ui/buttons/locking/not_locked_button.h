#pragma once
#include "core/utils/button_extensions.h"
#include "engine/reactive/stream.h"
#include "ui/buttons/locking/locked_button.h"

namespace UI::Buttons::Locking {

// Only looks locked: a click still reaches the button's listeners, which offer what is missing.
//     Utils::Extensions::ButtonExtensions::SubscribeBasedOnPrice(button, coins, price, buy, offerCoins);
class CustomNotLockedButton : public UI::Buttons::Animations::Composite::CompositeButton, public ILockedLook {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<int> effects MEMBER effects FINAL)

public:
    using CompositeButton::CompositeButton;

    Engine::Property<bool> IsLocked{false};
    void ShowLocked(bool locked) override { IsLocked = locked; }

protected:
    void onCreated() override;
    // False when the layout lacks their colours.
    virtual bool LoadBehaviours(const ColorEffects& colors);

private:
    QList<int> effects{int(LockedEffect::Grayout)};
};

// The same for a picture and a text that the layout names.
class SpecifiedNotLockedButton : public UI::Buttons::Locking::CustomNotLockedButton {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Graphic, buttonImage)
    OPTIONAL_PART(UI::ExtendedText, text)

public:
    using CustomNotLockedButton::CustomNotLockedButton;

protected:
    bool LoadBehaviours(const ColorEffects& colors) override;
};

}  // namespace UI::Buttons::Locking
