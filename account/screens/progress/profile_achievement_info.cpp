/*
 * Keeps one payload per achievement and turns them into row objects only when the section expands.
 * Initialize replaces the payloads and the count, expand copies the template for each payload, and
 * collapse destroys the copies while the payloads stay for the next opening.
 */
#include "account/screens/progress/profile_achievement_info.h"

#include "core/utils/lookup.h"

namespace Account {

void ProfileAchievementInfo::Initialize(const Game::Achievements& achievements, const Core::AchievementsConfig& config)
{
    Clear();
    achievementsAcquiredText->setText(QString::number(achievements.AchievementsCompleted));
    for (const Game::Achievement& achievement : achievements.List) {
        // The size is read before the append, so the first row gets index 0.
        rows.append({achievement, Core::firstWith(config.Id, &Core::AchievementConfig::BackendID, achievement.ID),
                     int(rows.size())});
    }
}

void ProfileAchievementInfo::Clear()
{
    Close();
    rows.clear();
    achievementsAcquiredText->setText({});
}

void ProfileAchievementInfo::expand()
{
    ProfileSection::expand();
    for (const AchievementElement::Payload& row : std::as_const(rows))
        Engine::Scene::instance().copy<AchievementElement>(achievementElement, content)->Set(row);
}

void ProfileAchievementInfo::collapse()
{
    ProfileSection::collapse();
    for (Engine::Behaviour* row : content->childObjects())
        row->destroy();
}

}  // namespace Account
