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

namespace UI::Screens::Dashboard {

void AchievementsContent::OnTabOpen()
{
    Tab::OnTabOpen();
    GameServices::AnalyticsLogger::LogEvent(GameServices::AnalyticsLogger::Events::VIEW_DASHBOARD_ACHIEVEMENTS);
    const auto achievements = service<Services::IAchievementService>()->AchievementsModel();
    const auto configs = Engine::present(service<Services::IConfigsService>()->Configs().stream());
    Disposables() += Engine::combineLatest(achievements, configs).subscribe([this](const auto& both) {
        ShowAchievementsData(std::get<0>(both), *std::get<1>(both));
    });
    GetAchievements();
}

void AchievementsContent::OnTabClose()
{
    Tab::OnTabClose();
    Clear();
}

Engine::Task<> AchievementsContent::GetAchievements()
{
    const Engine::CancellationToken token = CTS().token();
    const QString playerId = service<Services::IPlayerService>()->CurrentPlayerID();
    const auto response = co_await service<Services::IAchievementService>()->GetAchievements(playerId, token);
    if (token.isCancelled())
        co_return;
    loader->OnStop();
    const bool isKnown = !spawned.empty() || emptyNote->isActive();
    if (!succeeded(response, token) && !isKnown)
        loadFailed->show([this] { return GetAchievements(); });
}

void AchievementsContent::ShowAchievementsData(const Models::Achievement::Achievements& achievements,
                                               const Models::Configs::Config& configs)
{
    using Models::Configs::AchievementConfig;
    Clear();
    loader->OnStop();
    const QList<AchievementConfig> entries =
        configs.Achievements ? configs.Achievements->Id : QList<AchievementConfig>();
    for (const Models::Achievement::Achievement& achievement : achievements.List) {
        auto* const row = Engine::Scene::instance().copy<UI::Screens::Profile::Elements::AchievementElement>(
            achievementElement, parentContent);
        row->Set({achievement, Auxiliary::firstWith(entries, &AchievementConfig::BackendID, achievement.ID),
                  int(spawned.size())});
        spawned.emplace_back(row);
    }
    emptyNote->setActive(spawned.empty());
}

void AchievementsContent::Clear()
{
    emptyNote->setActive(false);
    loadFailed->hide();
    for (const auto& row : std::exchange(spawned, {})) {
        if (row)
            row->destroy();
    }
}

}  // namespace UI::Screens::Dashboard
