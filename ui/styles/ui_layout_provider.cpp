/*
 * Picks the layout in use, keeps a pointer to it and stores the choice in the settings when there
 * are any. Both constructors and ChangeLayout() go through choose(), which asks find() to get from
 * an ID to its config by way of the provider config's list. Current() is what styles are read
 * from: it tries the session's provider, then the default one, then an empty layout.
 */
#include "ui/styles/ui_layout_provider.h"

#include "core/settings/settings_service.h"
#include "engine/config/configs.h"
#include "engine/text/logging.h"
#include "engine/ui/text/markup.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider_config.h"

using UI::UILayoutConfig;
using Core::UILayoutID;
using Core::SettingsKey;

namespace UI {
namespace {

// Takes a number or a name; a name that is no layout gives `Light`. A number is cast unchecked, so
// an unknown one shows only when choose() finds no layout for it.
UILayoutID parse(const QString& name)
{
    bool isNumber = false;
    const int number = name.toInt(&isNumber);
    return isNumber ? UILayoutID(number) : Engine::enumValue<UILayoutID>(name).value_or(UILayoutID::Light);
}

}  // namespace

UILayoutProvider::UILayoutProvider(Core::ISettingsService& settings, Engine::Configs& configs)
    : m_configs(configs), m_settings(&settings)
{
    m_id = parse(settings.GetValue(SettingsKey::UI_LAYOUT_SELECTED, QString()));
    if (choose(m_id))
        Engine::Log::info("Loaded layout {0}", m_id);
}

// m_settings stays null here, which is what keeps choose() from writing `Light` over the
// remembered choice.
UILayoutProvider::UILayoutProvider(Engine::Configs& configs) : m_configs(configs) { choose(UILayoutID::Light); }

void UILayoutProvider::ChangeLayout(UILayoutID id)
{
    if (choose(id))
        Engine::Log::info("Changed layout to {0}", id);
}

bool UILayoutProvider::choose(UILayoutID id)
{
    // Found before anything is assigned: a failed change leaves the ID, the layout and the setting
    // as they were.
    const UILayoutConfig* const layout = find(id);
    if (!layout) {
        Engine::Log::error("Could not find layout provider config for layout ID {0}", id);
        return false;
    }
    m_id = id;
    m_layout = layout;
    for (const FontColor& color : layout->FontColors()) {
        // Texts of the backend name it in their tags.
        if (color.Style == Core::TextColorStyle::CoinsGradient && color.Gradient)
            Engine::Markup::addGradient(QStringLiteral("ColorGradient_GradientGold"), color.Gradient->Corners());
    }
    // Written as a name, which parse() reads back.
    if (m_settings)
        m_settings->SetValue(SettingsKey::UI_LAYOUT_SELECTED, Engine::enumName(id));
    return true;
}

const UILayoutConfig* UILayoutProvider::find(UILayoutID id) const
{
    const auto* const config = m_configs.GetConfig<UILayoutProviderConfig>();
    if (!config)
        return nullptr;
    // Layouts() returns a new map, so it has to be held here for as long as `found` points into
    // it.
    const auto layouts = config->Layouts();
    const auto found = layouts.find(id);
    return found == layouts.end() ? nullptr : m_configs.GetConfig<UILayoutConfig>(found->Config);
}

UILayoutProvider& UILayoutProvider::Default()
{
    static UILayoutProvider provider(Engine::Configs::Default());
    return provider;
}

const UILayoutConfig& UILayoutProvider::Current()
{
    // Static, as a reference to it is handed out.
    static const UILayoutConfig empty;
    const UILayoutConfig* layout = OfSession ? OfSession->CurrentLayout() : nullptr;
    if (!layout)
        layout = Default().CurrentLayout();
    return layout ? *layout : empty;
}

}  // namespace UI
