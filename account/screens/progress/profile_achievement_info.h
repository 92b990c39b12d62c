#pragma once
#include "account/screens/editing/profile_section.h"
#include "account/screens/progress/achievement_element.h"
#include "engine/object/scene.h"

namespace UI::Screens::Profile {

// How many achievements a player has completed; opened, a row for each that there is.
class ProfileAchievementInfo : public UI::Screens::Profile::ProfileSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, achievementsAcquiredText)
    LAYOUT_TEMPLATE(achievementElement)

public:
    using ProfileSection::ProfileSection;

    void Initialize(const Models::Achievement::Achievements& achievements,
                    const Models::Configs::AchievementsConfig& config);
    void Clear();

protected:
    void Expand() override;
    void Collapse() override;

private:
    QList<Elements::AchievementElement::Payload> rows;
};

}  // namespace UI::Screens::Profile
