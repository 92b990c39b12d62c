#pragma once
#include "core/config/look/style_ids.h"

#include <QMap>

#include <memory>

class Configs;
namespace Config::UI {
class UILayoutConfig;
}
namespace Services::SettingsService {
class ISettingsService;
}

namespace UI::Styles {

// Chooses the layout that all styles are looked up in, and remembers the choice.
//
//     if (const auto color = UILayoutProvider::Current().GetTextColor(TextColorStyle::Positive))
class UILayoutProvider {
public:
    static inline std::shared_ptr<UILayoutProvider> OfSession;

    // The remembered layout, or else `Light`.
    UILayoutProvider(Services::SettingsService::ISettingsService& settings, Configs& configs);
    // `Light`, remembering nothing.
    explicit UILayoutProvider(Configs& configs);

    // Things that are there already keep their look.
    void ChangeLayout(Config::UI::UILayoutID id);

    Config::UI::UILayoutID CurrentLayoutID() const { return m_id; }
    const Config::UI::UILayoutConfig* CurrentLayout() const { return m_layout; }

    // Serves until there is a session, and pages that are shown without one.
    static UILayoutProvider& Default();
    // The session's layout, or else the default one. An empty one when even that is missing.
    static const Config::UI::UILayoutConfig& Current();

private:
    const Config::UI::UILayoutConfig* find(Config::UI::UILayoutID id) const;
    bool choose(Config::UI::UILayoutID id);

    Configs& m_configs;
    Services::SettingsService::ISettingsService* m_settings = nullptr;
    Config::UI::UILayoutID m_id = Config::UI::UILayoutID::Light;
    const Config::UI::UILayoutConfig* m_layout = nullptr;
};

}  // namespace UI::Styles
