#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/toggle.h"
#include "ui/tabs/tab_config.h"

namespace UI {
class IBehaviourComponent;
}

namespace UI {

// A button in the header of tabs. In the `components` of a Toggle.
class BaseTabButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    struct Payload {
        AssetType IconOn;
        AssetType IconOff;
        std::function<void()> OnSelected;
        std::function<void()> OnDeselected;
        Engine::ToggleGroup* Group = nullptr;
    };

    using Behaviour::Behaviour;

    virtual void Init(const Payload& payload);
    void SetSelected(bool isOn);
    bool IsSelected() const { return toggle && toggle->isChecked(); }

protected:
    virtual void onSelected() {}
    virtual void onDeselected() {}

    Payload payload;

private:
    void onValueChanged(bool isOn);

    Engine::Toggle* toggle = nullptr;
};

// One that opens a page: it tells the group, and shows whether it is chosen.
class TabButton : public UI::BaseTabButton {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Core::RuntimeTextureBundleLoader, textureLoader)
    LAYOUT_PART(Engine::Graphic, background)  // seen while it is chosen

public:
    using BaseTabButton::BaseTabButton;
    void Init(const Payload& payload) override;

protected:
    void onCreated() override;
    void onSelected() override;
    void onDeselected() override;

private:
    void load(const AssetType& icon);

    IBehaviourComponent* playable = nullptr;
};

}  // namespace UI
