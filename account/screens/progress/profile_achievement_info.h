#pragma once
#include "account/screens/editing/profile_section.h"
#include "account/screens/progress/achievement_element.h"
#include "engine/object/scene.h"

namespace Account {

// How many achievements a player has completed; opened, a row for each that there is.
class ProfileAchievementInfo : public Account::ProfileSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, achievementsAcquiredText)
    LAYOUT_TEMPLATE(achievementElement)

public:
    using ProfileSection::ProfileSection;

    void Initialize(const Game::Achievements& achievements, const Core::AchievementsConfig& config);
    void Clear();

protected:
    void expand() override;
    void collapse() override;

private:
    QList<AchievementElement::Payload> rows;
};

}  // namespace Account
