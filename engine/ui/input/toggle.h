#pragma once
#include "engine/reactive/event.h"
#include "engine/ui/input/control.h"

namespace Engine {

class ToggleGroup;

// On or off. Only real changes are told, those made by code included.
class Toggle : public Engine::Control, public ClickReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool checked READ isChecked WRITE setChecked FINAL)
    Q_PROPERTY(Engine::ToggleGroup* group READ group WRITE setGroup FINAL)
    OPTIONAL_PART(Engine::Behaviour, checkedMark)    // shown while it is on
    OPTIONAL_PART(Engine::Behaviour, uncheckedMark)  // shown while it is off
    OPTIONAL_PART(Engine::Behaviour, knob)           // slides from the left end of its parent to the right one

public:
    using Control::Control;
    ~Toggle() override;

    Event<bool> onValueChanged;

    bool isChecked() const { return m_checked; }
    void setChecked(bool checked) { change(checked, true); }
    void setCheckedSilently(bool checked) { change(checked, false); }
    ToggleGroup* group() const { return m_group; }
    void setGroup(ToggleGroup* group);

    void onPointerClick(const PointerEvent& event) override;

protected:
    void onCreated() override;
    void onDestroyed() override;

private:
    friend class ToggleGroup;
    void change(bool checked, bool tell);
    void showChecked(double seconds);
    void slideKnob(double at);

    QPointer<ToggleGroup> m_group;
    bool m_checked = false;
    double m_knobGap = 0;
    double m_knobAt = 0;  // 0 left, 1 right
};

// At most one of its toggles is on: the old one goes off and tells so, then the new one goes on.
class ToggleGroup : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    // Without it a tap on the one that is on does nothing. Code may always switch it off.
    Q_PROPERTY(bool allowSwitchOff MEMBER allowSwitchOff FINAL)

public:
    using Behaviour::Behaviour;

    bool allowSwitchOff = false;

    const std::vector<Toggle*>& toggles() const { return m_toggles; }
    // The one that is on, or none.
    Toggle* chosen() const;

private:
    friend class Toggle;
    void switchOthersOff(const Toggle* but, bool tell);

    std::vector<Toggle*> m_toggles;
};

}  // namespace Engine
