#pragma once
#include "core/config/look/style_ids.h"

#include <memory>

namespace Engine {
class Configs;
}

namespace UI {
class UILayoutConfig;
}
namespace Core {
class ISettingsService;
}

namespace UI {

// Chooses the layout that all styles are looked up in, and remembers the choice.
//
//     if (const auto color = UILayoutProvider::Current().GetTextColor(TextColorStyle::Positive))
class UILayoutProvider {
public:
    static inline std::shared_ptr<UILayoutProvider> OfSession;

    // The remembered layout, or else `Light`.
    UILayoutProvider(Core::ISettingsService& settings, Engine::Configs& configs);
    // `Light`, remembering nothing.
    explicit UILayoutProvider(Engine::Configs& configs);

    // Things that are there already keep their look.
    void ChangeLayout(Core::UILayoutID id);

    Core::UILayoutID CurrentLayoutID() const { return m_id; }
    const UILayoutConfig* CurrentLayout() const { return m_layout; }

    // Serves until there is a session, and pages that are shown without one.
    static UILayoutProvider& Default();
    // The session's layout, or else the default one. An empty one when even that is missing.
    static const UILayoutConfig& Current();

private:
    const UILayoutConfig* find(Core::UILayoutID id) const;
    bool choose(Core::UILayoutID id);

    Engine::Configs& m_configs;
    Core::ISettingsService* m_settings = nullptr;
    Core::UILayoutID m_id = Core::UILayoutID::Light;
    const UILayoutConfig* m_layout = nullptr;
};

}  // namespace UI
