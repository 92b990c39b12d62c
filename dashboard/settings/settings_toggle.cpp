/*
 * Sets a switch to its stored value, then lets each change update the pictures and reach the
 * caller's handler.
 */
#include "dashboard/settings/settings_toggle.h"

#include "core/settings/settings_service.h"

namespace Dashboard {

void SettingsToggle::Init(const Engine::Action<bool>& onToggle, const Core::SettingsKey& settingsKey)
{
    auto* const toggle = get<Engine::Toggle>();
    const bool isOn = settingsKey.GetValue(true);
    // Set silently, so opening the settings does not count as a change. The pictures therefore
    // need the direct call to show().
    toggle->setCheckedSilently(isOn);
    show(isOn);
    // Keeps a repeated Init from calling handlers twice.
    toggle->onValueChanged.removeAll();
    toggle->onValueChanged.add({this, &SettingsToggle::show});
    toggle->onValueChanged.add(onToggle);
}

void SettingsToggle::show(bool isOn)
{
    imageOn->setActive(isOn);
    imageOff->setActive(!isOn);
}

}  // namespace Dashboard
