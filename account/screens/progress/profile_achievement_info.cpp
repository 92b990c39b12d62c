#include "account/screens/progress/profile_achievement_info.h"

#include "core/utils/lookup.h"

namespace UI::Screens::Profile {

void ProfileAchievementInfo::Initialize(const Models::Achievement::Achievements& achievements,
                                        const Models::Configs::AchievementsConfig& config)
{
    Clear();
    achievementsAcquiredText->setText(QString::number(achievements.AchievementsCompleted));
    for (const Models::Achievement::Achievement& achievement : achievements.List) {
        rows.append({achievement,
                     Auxiliary::firstWith(config.Id, &Models::Configs::AchievementConfig::BackendID, achievement.ID),
                     int(rows.size())});
    }
}

void ProfileAchievementInfo::Clear()
{
    Close();
    rows.clear();
    achievementsAcquiredText->setText({});
}

void ProfileAchievementInfo::Expand()
{
    ProfileSection::Expand();
    for (const Elements::AchievementElement::Payload& row : std::as_const(rows))
        Engine::Scene::instance().copy<Elements::AchievementElement>(achievementElement, content)->Set(row);
}

void ProfileAchievementInfo::Collapse()
{
    ProfileSection::Collapse();
    for (Engine::Behaviour* row : content->childObjects())
        row->destroy();
}

}  // namespace UI::Screens::Profile
