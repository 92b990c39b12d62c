#pragma once
#include "core/config/interface_names.h"
#include "engine/config/config_file.h"

namespace Core {

enum class TutorialStepType : qint32 { OFFLINE = 0, ONLINE = 1 };

// One step of a tutorial: when it shows, and what.
class TutorialStepConfig : public Engine::ConfigFile {
public:
    // Its identity in the player's stored progress.
    QString StepName() const { return Name; }

    TutorialStepType Type = TutorialStepType::OFFLINE;
    qint32 ScreenIdentifier = 0;  // of the screen, popup or flyout over which it shows
    Core::ScreenType ScreenType = Core::ScreenType::None;
    Core::ContentType ContentType = Core::ContentType::NONE;
    QString TutorialStepTemplate;  // the layout's file

    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("StepName", model.Name);
        field.text("Type", model.Type);
        field("ScreenIdentifier", model.ScreenIdentifier);
        field.text("ScreenType", model.ScreenType);
        field.text("ContentType", model.ContentType);
        field("TutorialStepTemplate", model.TutorialStepTemplate);
    }
};

}  // namespace Core
