#include "dashboard/skills/skills_content.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Dashboard {

void SkillsContent::OnTabOpen()
{
    Tab::OnTabOpen();
    Disposables() += service<Services::IPlayerService>()->PlayerSkillsModel().subscribe(
        [this](const auto& skills) { SetUp(skills); });
    open();
}

// The next opening begins with what is known by then, perhaps of another player.
void SkillsContent::OnTabClose()
{
    Tab::OnTabClose();
    ClearUI();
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
    if (!token.isCancelled())
        GameServices::AnalyticsLogger::LogEvent(GameServices::AnalyticsLogger::Events::VIEW_DASHBOARD_SKILLS);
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
    const auto configs = (*balance.Content)->Skills.value_or(Models::Configs::SkillsConfig()).Name;

    for (qsizetype i = 0; i < skills.size(); ++i) {
        if (skills[i].IsDiscount())
            skills.move(i, 0);
    }
    std::vector<Skill::Payload> rows;
    for (int i = 0; i < skills.size(); ++i) {
        if (const auto config = Auxiliary::firstWith(configs, &Models::Configs::SkillConfig::Name, skills[i].Name))
            rows.push_back({skills[i], *config, i});
        else
            qCritical("Config doesn't exist for this skill: %s", qUtf8Printable(skills[i].Name));
    }
    // Rows whose skills stay in their places stay, too: a finger may be on one.
    const auto showsTheSame = [](const Engine::Ref<Skill>& row, const Skill::Payload& data) {
        return row && row->Name() == data.Skill.Name;
    };
    if (!std::ranges::equal(spawnedSkills, rows, showsTheSame)) {
        ClearUI();
        for (const Skill::Payload& data : rows) {
            spawnedSkills.emplace_back(Engine::Scene::instance().copy<Skill>(skillElement, parentContent));
            spawnedSkills.back()->setObjectName(QStringLiteral("skill") + data.Skill.Name);
        }
    }
    for (std::size_t i = 0; i < rows.size(); ++i)
        spawnedSkills[i]->SetData(rows[i]);
}

void SkillsContent::ClearUI()
{
    for (const auto& row : std::exchange(spawnedSkills, {}))
        row->destroy();
}

}  // namespace UI::Screens::Dashboard
