#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/config/tutorial/quests_config.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "engine/ui/input/toggle.h"
#include "ui/locale/translatable_text.h"

namespace Dashboard {

// One task of the beginner quest. Until it has been done once, a tap explains it. Its layout is QuestRow.
class QuestItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, image)
    LAYOUT_PART(UI::TranslatableText, nameText)
    LAYOUT_PART(Engine::Toggle, isDoneToggle)
    LAYOUT_PART(Engine::Button, button)

public:
    struct Payload {
        Core::QuestsConfig::QuestConfig Config;
        int Value = 0;  // how often it was done
        QString AnalyticsTaskName;
    };

    static constexpr int QUEST_NOT_FINISHED = 0;

    using Behaviour::Behaviour;

    void Initialize(const Payload& given);

private:
    void onQuestOpened();

    Payload payload;
};

}  // namespace Dashboard
