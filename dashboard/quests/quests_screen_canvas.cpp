/*
 * Shows how far the beginner quest has come and offers its prize when complete. On entering, a
 * subscription draws what the quests service already knows while a request asks for the current
 * state; the loader and the failure page appear just when there is nothing to draw. The last drawn
 * state is kept in shown, and isFresh tells that this visit's request has ended, which the prize
 * popup and the analytics wait for. One task table drives the sums, the rows and the logging.
 */
#include "dashboard/quests/quests_screen_canvas.h"

#include "core/session/game_session.h"
#include "dashboard/challenges/keep_copies.h"
#include "dashboard/quests/prize_texts.h"
#include "engine/text/logging.h"
#include "game/account/quests_service.h"
#include "game/dashboard/quest_popup_payloads.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {
namespace {

using Core::QuestType;
using Game::TaskCounts;

// The rows, in their order.
constexpr std::pair<QuestType, qint32 TaskCounts::*> BEGINNER_TASKS[] = {
    {QuestType::NearBuyProperty, &TaskCounts::BuyPropertyOnNearby},
    {QuestType::AgentBuyProperty, &TaskCounts::BuyPropertyWithAgent},
    {QuestType::CollectIncome, &TaskCounts::CollectIncome},
    {QuestType::RefillCash, &TaskCounts::RefillCash},
    {QuestType::UseBoost, &TaskCounts::UseBoost},
    {QuestType::WatchAdsToEarnCoins, &TaskCounts::WatchVideoToEarnCoins},
    {QuestType::CollectCase, &TaskCounts::CollectChestsRewards},
};

// Used for the player's counts and for the quest's targets, so both sums cover the same fields. It
// is 64 bits wide because seven 32-bit counts could add up to more than 32 bits hold.
qint64 sumOf(const TaskCounts& counts)
{
    qint64 sum = 0;
    for (const auto& [type, count] : BEGINNER_TASKS)
        sum += counts.*count;
    return sum;
}

QString analyticsNameOf(QuestType type)
{
    return Core::QuestsConfig::EventParamTaskName().value(type, QStringLiteral("unknown"));
}

}  // namespace

int QuestsScreenCanvas::Identifier() const { return Game::ScreenIdentifier::QuestsScreen; }

void QuestsScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& given)
{
    ScreenCanvas::OnEnter(given);
    // Without such a payload the earlier way back stays, which on a first visit is the dashboard.
    if (const auto wayBack = Game::payloadAs<Payload>(given))
        payload = *wayBack;
    exitButton->onClick.add({this, &QuestsScreenCanvas::exitScreen});
    open();
}

Engine::Task<> QuestsScreenCanvas::load()
{
    // The result is ignored here: open() judges by whether the Quests() subscription has filled
    // shown.
    std::ignore = co_await service<Game::IQuestsService>()->GetBeginnerTasks(CTS().token());
}

Engine::Task<> QuestsScreenCanvas::open()
{
    const Engine::CancellationToken token = CTS().token();
    // Both are reset before subscribing, because the subscription may call setUI() at once and
    // fill shown again. The test after it relies on that to skip the loader.
    shown.reset();
    isFresh = false;
    service<Game::IQuestsService>()->Quests().subscribe([this](const auto& task) { setUI(task); }).untilHidden(this);
    if (!shown)
        showOnly(loader);
    co_await load();
    if (token.isCancelled())
        co_return;
    // From here on each further update announces itself in setUI(). What was drawn during the wait
    // is announced once, just below.
    isFresh = true;
    if (shown) {
        announce();
    } else {
        showOnly(loadFailed);
        // The retry runs load() alone: the subscription still stands and isFresh is set, so a
        // state that arrives through it is drawn and announced without open().
        loadFailed->Show([this] { return load(); });
    }
}

void QuestsScreenCanvas::showOnly(const Engine::Behaviour* part)
{
    for (Engine::Behaviour* one : std::initializer_list<Engine::Behaviour*>{body, loader, emptyPage, loadFailed})
        one->setActive(one == part);
}

void QuestsScreenCanvas::setUI(const Game::BeginnerTask& task)
{
    shown = task;
    showOnly(task.Beginner ? body : emptyPage);
    if (!task.Beginner)
        return;
    const auto& [quest, state] = *task.Beginner;
    const qint64 reached = sumOf(state), target = sumOf(quest);
    sliderText->setText(QStringLiteral("%1/%2").arg(reached).arg(target));
    // A quest without targets shows a full bar instead of dividing by zero; 3 of 12 gives 0.25.
    progressSlider->setValue(target > 0 ? double(reached) / double(target) : 1);
    prizeLabel->SetKey(state.Claimed ? QStringLiteral("quest_prize_won") : QStringLiteral("quest_prize_label"));
    showPrize(quest.Prize, coinPrizeText, cashPrizeText);
    showTasks(state);
    if (isFresh)
        announce();
}

void QuestsScreenCanvas::announce()
{
    if (!shown->Beginner)
        return;
    const auto& [quest, state] = *shown->Beginner;
    // The sums alone don't prove each task done: for two targets of 1, counts of 2 and 0 reach the
    // same total of 2. So the state's own Finished flag is needed as well, and a claimed prize
    // isn't offered again.
    if (sumOf(state) >= sumOf(quest) && state.Finished && !state.Claimed)
        UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::QuestRewardPopup,
                                                        std::make_shared<Game::QuestRewardPayload>(quest.Prize));
    logScreenOpened(*shown->Beginner);
}

void QuestsScreenCanvas::showTasks(const TaskCounts& state)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::QuestsConfig>();
    // Without a config this is an empty map, so each task is logged as missing and no row gets
    // filled.
    const auto looks = config ? config->Configs() : decltype(config->Configs())();
    std::vector<QuestItem::Payload> tasks;
    for (const auto& [type, count] : BEGINNER_TASKS) {
        if (looks.contains(type))
            tasks.push_back({looks[type], state.*count, analyticsNameOf(type)});
        else
            Engine::Log::error("No config for quest type: {0}", int(type));
    }
    // Goes by the tasks that have a config, not by the table. It has to come before the loop,
    // which indexes the spawned rows without a bounds check.
    keepCopies(spawnedQuests, std::ssize(tasks), questItemPrefab, contentParent);
    for (std::size_t i = 0; i < tasks.size(); ++i)
        spawnedQuests[i]->Initialize(tasks[i]);
}

void QuestsScreenCanvas::logScreenOpened(const Game::Beginner& beginner) const
{
    using Platform::AnalyticsLogger;
    for (const auto& [type, count] : BEGINNER_TASKS) {
        const int isCompleted = beginner.State.*count == beginner.Quest.*count;
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_TASKS,
                                  {{AnalyticsLogger::EventParams::TASK_NAME, analyticsNameOf(type)},
                                   {AnalyticsLogger::EventParams::COMPLETED_TASK, isCompleted}});
    }
}

void QuestsScreenCanvas::exitScreen()
{
    // The dashboard is opened without a payload; another source screen gets back the one that came
    // with the way back.
    const bool isDashboard = payload.SourceScreen == Game::ScreenIdentifier::DashboardScreen;
    UI::ScreensController::Instance()->OpenScreen(payload.SourceScreen,
                                                  isDashboard ? nullptr : payload.BackScreenPayload, false);
}

}  // namespace Dashboard
