#pragma once
#include "core/utils/button_extensions.h"
#include "engine/reactive/stream.h"
#include "ui/buttons/locking/locked_button.h"

namespace UI::Locking {

// Only looks locked: a click still reaches the button's listeners, which offer what is missing.
//     Core::ButtonExtensions::subscribeBasedOnPrice(button, coins, price, buy, offerCoins);
class CustomNotLockedButton : public UI::CompositeButton, public Core::Locking::ILockedLook {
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
    virtual bool loadBehaviours(const ColorEffects& colors);

private:
    QList<int> effects{int(Core::Locking::LockedEffect::Grayout)};
};

// The same for a picture and a text that the layout names.
class SpecifiedNotLockedButton : public UI::Locking::CustomNotLockedButton {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Graphic, buttonImage)
    OPTIONAL_PART(UI::ExtendedText, text)

public:
    using CustomNotLockedButton::CustomNotLockedButton;

protected:
    bool loadBehaviours(const ColorEffects& colors) override;
};

}  // namespace UI::Locking
