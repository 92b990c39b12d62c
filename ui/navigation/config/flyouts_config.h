#pragma once
#include "engine/config/config_file.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/config/layout_reference.h"

#include <vector>

namespace UI {

// Which layout each flyout has.
class FlyoutsConfig : public Engine::ConfigFile {
public:
    std::vector<FlyoutLayout> flyouts;

    std::vector<FlyoutLayout> Flyouts() const;  // those that have a layout
    void Check() const override;

    static void Fields(auto& model, auto& field) { field("flyouts", model.flyouts); }
};

}  // namespace UI
