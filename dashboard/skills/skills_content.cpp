/*
 * Loads the skills when the tab opens and keeps its rows in step with them. getSkills() only
 * starts the request and handles failure; the rows are made by setUp(), which runs for each list
 * the skills model publishes and joins it with the balance configs. Both end in showFailed() when
 * they lack data, and that leaves existing rows standing. Closing the tab removes the rows.
 */
#include "dashboard/skills/skills_content.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

namespace Dashboard {

void SkillsContent::OnTabOpen()
{
    Tab::OnTabOpen();
    // Subscribed before open() sends its request, so the list is already being listened for when
    // the answer comes.
    Disposables() +=
        service<Game::IPlayerService>()->PlayerSkillsModel().subscribe([this](const auto& skills) { setUp(skills); });
    open();
}

// The next opening begins with what is known by then, perhaps of another player.
void SkillsContent::OnTabClose()
{
    Tab::OnTabClose();
    clearUI();
}

Engine::Task<> SkillsContent::getSkills()
{
    const Engine::CancellationToken token = CTS().token();
    const auto response = co_await service<Game::IPlayerService>()->GetSkills(token);
    // A cancelled request isn't a failure to show, as nobody waits for it any more.
    if (!UI::succeeded(response, token) && !token.isCancelled())
        showFailed();
}

void SkillsContent::showFailed()
{
    loader->OnStop();
    // Rows already on show are worth more than a message, so it appears only in an empty list. Its
    // retry calls getSkills() and not open(), which would log another view.
    if (spawnedSkills.empty())
        loadFailed->Show([this] { return getSkills(); });
}

Engine::Task<> SkillsContent::open()
{
    const Engine::CancellationToken token = CTS().token();
    co_await getSkills();
    // Logged once per opening whether or not the skills could be loaded, unless the token was
    // cancelled meanwhile.
    if (!token.isCancelled())
        Platform::AnalyticsLogger::LogEvent(Platform::AnalyticsLogger::Events::VIEW_DASHBOARD_SKILLS);
}

// The old rows go when the new ones can be made: two lists that overlap leave one set of rows.
Engine::Task<> SkillsContent::setUp(QList<Game::Skill> skills)
{
    // Taken before the wait and tested right after it, before members are touched. From there on
    // nothing suspends, so each of two overlapping runs replaces or refreshes the rows as a whole.
    const Engine::CancellationToken token = CTS().token();
    const auto balance = co_await service<Core::IConfigsService>()->GetConfigs(token);
    if (token.isCancelled())
        co_return;
    if (!UI::hasContent(balance, token) || !*balance.Content)
        co_return showFailed();
    loader->OnStop();
    loadFailed->Hide();
    const auto configs = (*balance.Content)->Skills.value_or(Core::SkillsConfig()).Name;

    // Moving an item to the front shifts only those before it, so the loop misses none. With B and
    // D on discount, A B C D becomes B A C D and then D B A C: discounts end up in reverse order,
    // the others keep theirs.
    for (qsizetype i = 0; i < skills.size(); ++i) {
        if (skills[i].IsDiscount())
            skills.move(i, 0);
    }
    std::vector<Skill::Payload> rows;
    for (int i = 0; i < skills.size(); ++i) {
        // A skill without a config is logged and left out, and the others still get their rows.
        if (const auto config = Core::firstWith(configs, &Core::SkillConfig::Name, skills[i].Name))
            rows.push_back({skills[i], *config, i});
        else
            Engine::Log::error("Config doesn't exist for this skill: {0}", skills[i].Name);
    }
    // Rows whose skills stay in their places stay, too: a finger may be on one.
    const auto showsTheSame = [](const Engine::Ref<Skill>& row, const Skill::Payload& data) {
        return row && row->Name() == data.Skill.Name;
    };
    // Names, order and count must all agree. A new price for A and B refreshes both rows in place,
    // while B before A builds all rows anew.
    if (!std::ranges::equal(spawnedSkills, rows, showsTheSame)) {
        clearUI();
        for (const Skill::Payload& data : rows) {
            spawnedSkills.emplace_back(Engine::Scene::instance().copy<Skill>(skillElement, parentContent));
            spawnedSkills.back()->setObjectName(QStringLiteral("skill") + data.Skill.Name);
        }
    }
    // Either branch above leaves exactly one row for each payload, so the index fits both lists.
    for (std::size_t i = 0; i < rows.size(); ++i)
        spawnedSkills[i]->SetData(rows[i]);
}

void SkillsContent::clearUI()
{
    // The member is emptied before the first row is destroyed, so nothing that runs during this
    // loop finds a dying row in it.
    for (const auto& row : std::exchange(spawnedSkills, {}))
        row->destroy();
}

}  // namespace Dashboard
