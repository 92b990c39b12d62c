#pragma once
#include "core/config/tutorial/tutorial_step_config.h"

#include <QList>

#include <memory>
#include <utility>

namespace Core {

// The piece of the interface that steps wait for.
struct StepKey {
    qint32 uIIdentifier = 0;
    Core::ContentType ContentType = Core::ContentType::NONE;
    Core::ScreenType ScreenType = Core::ScreenType::None;

    friend bool operator==(const StepKey&, const StepKey&) = default;
};

// Where the player is in a tutorial; at first nowhere.
struct Step {
    qint32 ScreenIdentifier = -1;
    Core::ContentType ContentType = Core::ContentType::NONE;
    Core::ScreenType ScreenType = Core::ScreenType::None;
    qint32 Index = -1;

    friend bool operator==(const Step&, const Step&) = default;
};

// Both tutorials, step by step.
class TutorialConfig : public Engine::ConfigFile {
public:
    using StepConfig = std::shared_ptr<const TutorialStepConfig>;
    // Steps by what they wait for; groups and steps stand in the order of the tutorial.
    using StepGroups = QList<std::pair<StepKey, QList<StepConfig>>>;

    // The scripted venue and rival of the tutorial that is played before the first sign-in.
    struct OfflineTutorialModel {
        static constexpr const char* ASSET_BUNDLE_NAME = "assets_markers_combined";
        static constexpr const char* SPRITE_ATLAS_NAME = "assets_markers_combined";
        static constexpr const char* CATEGORIES_ASSET_BUNDLE_NAME = "assets_markers_categories";
        static constexpr const char* CATEGORIES_SPRITE_ATLAS_NAME = "assets_markers_categories";
        static constexpr const char* COLLECTION_ID = "collection.urban";
        static constexpr const char* NAME_ID = "monumentLandmark";
        static constexpr qint32 VALUATION_LEVEL = 3;
        static constexpr qint32 PROPERTY_LEVEL = 1;
        static constexpr const char* PROPERTY_NAME = "Tour Eiffel";
        static constexpr const char* PROPERTY_ADDRESS = "5 avenue Anatole France, Paris";
        static constexpr const char* JOHN_NAME = "Zore M. Viva";
        static constexpr qint32 JOHN_LVL = 999;
        static constexpr qint64 PROPERTY_VALUE = 613000000000;
        static constexpr qint32 SHARES = 500;
    };

    QString Map() const { return map; }
    const QList<StepConfig>& OnlineTutorialStepConfigs() const { return onlineTutorialStepConfigs; }
    const QList<StepConfig>& OfflineTutorialStepConfigs() const { return offlineTutorialStepConfigs; }
    StepGroups OnlineTutorialSteps() const { return grouped(onlineTutorialStepConfigs); }
    StepGroups OfflineTutorialSteps() const { return grouped(offlineTutorialStepConfigs); }
    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("map", model.map);
        field("onlineTutorialStepConfigs", model.onlineTutorialStepConfigs);
        field("offlineTutorialStepConfigs", model.offlineTutorialStepConfigs);
    }

private:
    static StepGroups grouped(const QList<StepConfig>& steps);

    QString map;  // the layout's file
    QList<StepConfig> onlineTutorialStepConfigs;
    QList<StepConfig> offlineTutorialStepConfigs;
};

}  // namespace Core
