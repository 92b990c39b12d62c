#pragma once
#include "core/settings/settings_key.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/toggle.h"

namespace Dashboard {

// A switch that shows a stored setting, on by default. It never writes the setting: its handler does. In the
// `components` of a Toggle; its layout is SettingsSwitch.
class SettingsToggle : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, imageOn)
    LAYOUT_PART(Engine::Behaviour, imageOff)

public:
    using Behaviour::Behaviour;

    void Init(const Engine::Action<bool>& onToggle, const Core::SettingsKey& settingsKey);

private:
    void show(bool isOn);
};

}  // namespace Dashboard
