#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "engine/ui/look/icon.h"

namespace UI {
class IBehaviourComponent;
}

namespace UI {

// One place of the navigation bar, on a button's object. Effects beside it play while it is selected.
class NavigationBarButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    // Signs of the icon font.
    Q_PROPERTY(QString iconOn MEMBER iconOn FINAL)
    Q_PROPERTY(QString iconOff MEMBER iconOff FINAL)
    LAYOUT_PART(Engine::Icon, icon)
    LAYOUT_PART(Engine::Behaviour, iconTransform)
    LAYOUT_PART(Engine::Behaviour, highlight)

public:
    static constexpr double SELECTED_HEIGHT = 185;
    static constexpr double DESELECTED_HEIGHT = 125;

    using Engine::Behaviour::Behaviour;
    Engine::Button* Button() const { return button; }
    void Select();
    void Deselect();

protected:
    void onCreated() override;

private:
    void show(bool selected);

    QString iconOn;
    QString iconOff;
    Engine::Button* button = nullptr;
    IBehaviourComponent* playable = nullptr;
};

}  // namespace UI
