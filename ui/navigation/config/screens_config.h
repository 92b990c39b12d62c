#pragma once
#include "engine/config/config_file.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/config/layout_reference.h"

#include <vector>

namespace UI {

// Which layout each screen has.
class ScreensConfig : public Engine::ConfigFile {
public:
    std::vector<ScreenLayout> screens;
    ScreenLayout navBarSccreen;  // sic

    std::vector<ScreenLayout> Screens() const;  // those that have a layout
    const ScreenLayout& NavBarSccreen() const { return navBarSccreen; }
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("screens", model.screens);
        field("navBarSccreen", model.navBarSccreen);
    }
};

}  // namespace UI
