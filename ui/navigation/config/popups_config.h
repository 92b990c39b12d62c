#pragma once
#include "engine/config/config_file.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/config/layout_reference.h"

#include <map>
#include <vector>

namespace UI {

// Which layout each popup has.
class PopupsConfig : public Engine::ConfigFile {
public:
    std::vector<PopupLayout> popups;

    std::vector<PopupLayout> Popups() const;  // those that have a layout
    void Check() const override;

    static void Fields(auto& model, auto& field) { field("popups", model.popups); }
};

struct PopupPriority {
    Game::PopupIdentifier Identifier = {};
    int Priority = 0;

    static void Fields(auto& model, auto& field)
    {
        field.text("popup", model.Identifier);
        field("priority", model.Priority);
    }
};

// Which popup goes first: the lowest value.
class PopupsPriorityConfig : public Engine::ConfigFile {
public:
    std::vector<PopupPriority> priorities;
    int MinPriority = 0;
    int MaxDefaultPriority = 5;
    int DefaultPriority = 2;

    std::map<int, int> Priorities() const;  // by identifier; of two for one, the first counts
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("priorities", model.priorities);
        field("minPriority", model.MinPriority);
        field("maxDefaultPriority", model.MaxDefaultPriority);
        field("defaultPriority", model.DefaultPriority);
    }
};

}  // namespace UI
