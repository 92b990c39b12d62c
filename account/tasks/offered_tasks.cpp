#include "account/tasks/offered_tasks.h"

#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/quests_service.h"
#include "game/dashboard/quests_challenges_service.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace UI {
namespace {

using RemoteKey = Config::RemoteConfigKey;

// The challenges follow as soon as the prize is claimed, also while the button's own answers are still on their way.
bool havePassedToChallenges()
{
    bool wantsChallenges = false, isClaimed = false;
    RemoteConfigHandler::GetValue(RemoteKey::DAILY_TASKS(), wantsChallenges);
    const auto look = [&](const Models::Quests::BeginnerTask& tasks) {
        isClaimed = tasks.Beginner && tasks.Beginner->State.Claimed;
    };
    service<Services::IQuestsService>()->Quests().subscribe(look).dispose();
    return wantsChallenges && isClaimed;
}

}  // namespace

Engine::Task<> OfferedTasks::load(Engine::CancellationToken token, Engine::Action<> show)
{
    m_isFailureTold = false;
    if (const QString player = service<Services::IPlayerService>()->CurrentPlayerID();
        std::exchange(m_player, player) != player) {
        m_areForBeginners = false;
        m_challenges.reset();
    }
    return m_repeats.startNow([this, token, show] { return ask(token, show); });
}

bool OfferedTasks::areKnown() const
{
    return areAny() && m_player == service<Services::IPlayerService>()->CurrentPlayerID();
}

// A failure takes nothing away from what is known.
Engine::Task<bool> OfferedTasks::ask(Engine::CancellationToken token, Engine::Action<> show)
{
    if (token.isCancelled())
        co_return true;
    bool areForBeginners = m_areForBeginners;  // unless the remote configuration says otherwise
    bool wantsChallenges = false;
    RemoteConfigHandler::GetValue(RemoteKey::BEGINNER_TASKS(), areForBeginners);
    RemoteConfigHandler::GetValue(RemoteKey::DAILY_TASKS(), wantsChallenges);
    bool isAnswered = true;
    if (areForBeginners) {
        const auto tasks = co_await service<Services::IQuestsService>()->GetBeginnerTasks(token);
        if (token.isCancelled())
            co_return true;
        isAnswered = tasks.HasNoErrors();
        if (!isAnswered && !std::exchange(m_isFailureTold, true))
            showFailure(tasks.Error);
        areForBeginners =
            isAnswered && tasks.Content && tasks.Content->Beginner && !tasks.Content->Beginner->State.Claimed;
    }
    decltype(m_challenges) found;
    if (!areForBeginners && wantsChallenges) {
        using Services::QuestsChallenges::IQuestsChallengesService;
        const auto answer = co_await service<IQuestsChallengesService>()->GetQuestChallenges(token);
        if (token.isCancelled())
            co_return true;
        if (answer) {
            found = answer->Content;
        } else {
            Engine::Log::error(QStringLiteral("Response from quests challenges is null"));
            isAnswered = false;
        }
    }
    if (isAnswered || !areAny()) {
        m_areForBeginners = areForBeginners;
        m_challenges = found;
    }
    show();
    co_return isAnswered;
}

void OfferedTasks::open(const QString& event, const ScreenPayloadPtr& payload) const
{
    using GameServices::AnalyticsLogger;
    const bool areForBeginners = m_areForBeginners && !havePassedToChallenges();
    AnalyticsLogger::LogEvent(event, {{AnalyticsLogger::EventParams::TASKS_TYPE,
                                       areForBeginners ? QStringLiteral("beginner") : QStringLiteral("daily")}});
    ScreensController::Instance()->OpenScreen(
        areForBeginners ? ScreenIdentifier::QuestsScreen : ScreenIdentifier::QuestsTabsScreen, payload, false);
}

}  // namespace UI
