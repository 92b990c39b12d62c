/*
 * Shows the achievements from two streams, the player's achievements and the configs, and builds
 * all rows anew whenever either brings a value. Opening the tab subscribes first and then asks the
 * backend; the answer itself is only checked for failure, since the rows are drawn from the
 * stream. Closing the tab removes the rows.
 */
#include "dashboard/achievements/achievements_content.h"

#include "account/screens/progress/achievement_element.h"
#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/reactive/operators.h"
#include "game/account/achievement_service.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

namespace Dashboard {

void AchievementsContent::OnTabOpen()
{
    Tab::OnTabOpen();
    Platform::AnalyticsLogger::LogEvent(Platform::AnalyticsLogger::Events::VIEW_DASHBOARD_ACHIEVEMENTS);
    const auto achievements = service<Game::IAchievementService>()->AchievementsModel();
    // Empty configs are held back, so the handler can dereference the pointer without a test.
    const auto configs = Engine::present(service<Core::IConfigsService>()->Configs().stream());
    Disposables() += Engine::combineLatest(achievements, configs).subscribe([this](const auto& both) {
        showAchievementsData(std::get<0>(both), *std::get<1>(both));
    });
    getAchievements();
}

void AchievementsContent::OnTabClose()
{
    Tab::OnTabClose();
    clear();
}

Engine::Task<> AchievementsContent::getAchievements()
{
    const Engine::CancellationToken token = CTS().token();
    const QString playerId = service<Game::IPlayerService>()->CurrentPlayerID();
    const auto response = co_await service<Game::IAchievementService>()->GetAchievements(playerId, token);
    // A loader that has stopped means that rows from the streams are on show already; a failed
    // request then leaves them in place.
    if (UI::succeeded(response, token) || token.isCancelled() || !loader->IsLoading())
        co_return;
    loader->OnStop();
    loadFailed->Show([this] { return getAchievements(); });
}

void AchievementsContent::showAchievementsData(const Game::Achievements& achievements, const Core::Config& configs)
{
    using Core::AchievementConfig;
    clear();
    loader->OnStop();
    const QList<AchievementConfig> entries =
        configs.Achievements ? configs.Achievements->Id : QList<AchievementConfig>();
    for (const Game::Achievement& achievement : achievements.List) {
        auto* const row =
            Engine::Scene::instance().copy<Account::AchievementElement>(achievementElement, parentContent);
        // The number of rows so far is the index of this one: 0 for the first, 1 for the second.
        row->Set({achievement, Core::firstWith(entries, &AchievementConfig::BackendID, achievement.ID),
                  int(spawned.size())});
        spawned.emplace_back(row);
    }
    emptyNote->setActive(spawned.empty());
}

void AchievementsContent::clear()
{
    emptyNote->setActive(false);
    loadFailed->Hide();
    // The list is emptied before the rows go, so it holds no row that is being destroyed. A
    // reference may be null by then.
    for (const auto& row : std::exchange(spawned, {})) {
        if (row)
            row->destroy();
    }
}

}  // namespace Dashboard
