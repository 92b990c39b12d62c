#include "dashboard/skills/skills_content.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "dashboard/skills/skill.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Dashboard {

void SkillsContent::OnTabOpen()
{
    Tab::OnTabOpen();
    if (!spawnedSkills.empty())
        loader->OnStop();
    open();
}

Engine::Task<> SkillsContent::GetSkills()
{
    const Engine::CancellationToken token = CTS().token();
    const auto response = co_await service<Services::IPlayerService>()->GetSkills(token);
    if (!succeeded(response, token) && !token.isCancelled())
        showFailed();
}

void SkillsContent::showFailed()
{
    loader->OnStop();
    if (spawnedSkills.empty())
        loadFailed->show([this] { return GetSkills(); });
}

Engine::Task<> SkillsContent::open()
{
    const Engine::CancellationToken token = CTS().token();
    co_await GetSkills();
    if (token.isCancelled())
        co_return;
    GameServices::AnalyticsLogger::LogEvent(GameServices::AnalyticsLogger::Events::VIEW_DASHBOARD_SKILLS);
    Disposables() += service<Services::IPlayerService>()->PlayerSkillsModel().subscribe(
        [this](const auto& skills) { SetUp(skills); });
}

// The old rows go when the new ones can be made: two lists that overlap leave one set of rows.
Engine::Task<> SkillsContent::SetUp(QList<Models::Skills::Skill> skills)
{
    const Engine::CancellationToken token = CTS().token();
    const auto balance = co_await service<Services::IConfigsService>()->GetConfigs(token);
    if (token.isCancelled())
        co_return;
    if (!hasContent(balance, token) || !*balance.Content)
        co_return showFailed();
    loader->OnStop();
    loadFailed->hide();
    ClearUI();
    const auto configs = (*balance.Content)->Skills.value_or(Models::Configs::SkillsConfig()).Name;

    for (qsizetype i = 0; i < skills.size(); ++i) {
        if (skills[i].IsDiscount())
            skills.move(i, 0);
    }
    for (int i = 0; i < skills.size(); ++i) {
        const auto config = Auxiliary::firstWith(configs, &Models::Configs::SkillConfig::Name, skills[i].Name);
        if (!config) {
            qCritical("Config doesn't exist for this skill: %s", qUtf8Printable(skills[i].Name));
            continue;
        }
        auto* const row = Engine::Scene::instance().copy<Skill>(skillElement, parentContent);
        row->setObjectName(QStringLiteral("skill") + skills[i].Name);
        row->SetData({skills[i], *config, i});
        spawnedSkills.emplace_back(row);
    }
}

void SkillsContent::ClearUI()
{
    for (const auto& row : std::exchange(spawnedSkills, {}))
        row->destroy();
}

}  // namespace UI::Screens::Dashboard
