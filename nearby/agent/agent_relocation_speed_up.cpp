/*
 * Runs the panel that offers to shorten an agent's journey, as a shared base and two variants that
 * differ in how they are shown and hidden. The balance is followed for the life of the object,
 * while settings, price and agent state are followed anew for each showing. Balance and price both
 * lead to showCoinOffer, which binds the button again with the amount it has just displayed. A new
 * agent state moves the countdown and puts the price in doubt, as does an interval while the
 * countdown runs.
 */
#include "nearby/agent/agent_relocation_speed_up.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/reactive/operators.h"
#include "game/account/own_balance.h"
#include "game/map/agent_service.h"
#include "nearby/agent/agent_journey.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "portfolio/progress/finish_price.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/unknown.h"

namespace Nearby {
void AgentRelocationSpeedUp::onCreated()
{
    Behaviour::onCreated();
    agentService = service<Game::IAgentService>();
    UI::Adverts::waitForVideos(coinFinish);
    Game::ownBalance()
        .subscribe([this](const auto& known) {
            balance = known;
            showCoinOffer();
        })
        .until(this);
}

void AgentRelocationSpeedUp::onEnabled()
{
    Behaviour::onEnabled();
    // Stands until the agent's state brings an arrival time, and replaces what an earlier showing
    // left.
    travelTimeText->setText(UI::UNKNOWN);
    adsSpeedUpText->setText(UI::StringUtils::IconAds);
    Journey::settings()
        .subscribe([this](const Core::AgentConfig& settings) {
            // ReduceTime is in seconds: 1800 becomes a span of half an hour.
            const auto saved = Engine::TimeSpan::fromSeconds(double(settings.ReduceTime));
            adsSpeedUpText->setText(UI::StringUtils::IconAds + u' ' + Core::DateAndTime::ToOneSignificant(saved));
        })
        .untilHidden(this);
    adSpeedUpButton->Initialize({{Platform::AdMediationService::AGENT_SPEED_UP},
                                 QStringLiteral("agent_speed_up_watch"),
                                 [](const QString& text) { return text + u' ' + UI::StringUtils::IconAds; }});
    // A new mirror for each showing, so a price from the last one is not offered again. It has to
    // exist before the agent's state is followed below, because followJourney dereferences it.
    price.emplace([this] { return agentService->GetSpeedUpPrice({}); });
    price->Subscribe([this](const auto&) { showCoinOffer(); }).untilHidden(this);
    showCoinOffer();
    agentService->AgentStateSubj().subscribe([this](const auto& state) { followJourney(*state); }).untilHidden(this);
    Engine::interval(Portfolio::FINISH_PRICE_SECONDS)
        .subscribe([this](qint64) {
            if (countdown.IsRunning())
                price->Doubt();
        })
        .untilHidden(this);
}

// A video makes it shorter, and the rest of it cheaper.
void AgentRelocationSpeedUp::followJourney(const Game::AgentState& journey)
{
    // Without an arrival time there is nothing to count down to, and the countdown and price stay
    // as they are.
    if (!journey.TravellingToDateTime)
        return;
    countdown.Start(this, journey.TravellingToDateTime->toUtc(), {.label = travelTimeText});
    price->Doubt();
}

void AgentRelocationSpeedUp::showCoinOffer()
{
    // The balance is followed from onCreated on, so this can run before the first onEnabled has
    // created the mirror.
    const bool isPriceKnown = price && price->HasValue();
    coinFinish->setInteractable(isPriceKnown);
    if (!isPriceKnown)
        return coinsFinishText->setText(QString());  // shows a loader
    const qint64 amount = price->Value().Amount;
    coinsFinishText->setText(UI::StringUtils::IconCoins + u' ' + QString::number(amount));
    // The amount is captured by value: what finishTravel logs as spent is the price on the button,
    // even if the mirror has moved on since.
    UI::bindCoinPrice(coinFinish, balance, amount, [this, amount] { finishTravel(amount); });
}

Engine::Task<> AgentRelocationSpeedUp::finishTravel(qint64 amount)
{
    using Platform::AnalyticsLogger;
    // Lives in the coroutine's frame, so it spans the wait below and ends on either outcome.
    const UI::BusyButton busy(coinFinish);
    const auto response = co_await agentService->PostSpeedUpForCoins({});
    // The arrival that was paid for has hidden the panel by now; it counts all the same.
    if (response.HasNoErrors())
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AGENT_SPEED_UP,
                                  {{AnalyticsLogger::EventParams::COINS_SPENT, amount}});
    else if (isLive())
        UI::showFailure(response.Error);
}

void MapAgentRelocationSpeedUp::onCreated()
{
    AgentRelocationSpeedUp::onCreated();
    closeButton->onClick.add({this, &MapAgentRelocationSpeedUp::CloseDialog});
}

void MapAgentRelocationSpeedUp::Show(Engine::Action<> closeDialogCallback, bool isStatus)
{
    onCloseDialog = std::move(closeDialogCallback);
    isShownFromStatus = isStatus;
    setActive(true);
}

void MapAgentRelocationSpeedUp::CloseDialog()
{
    if (!isShownFromStatus)
        UI::Adverts::showInterstitial(Platform::AdMediationService::INTER_AGENT);
    setActive(false);
    onCloseDialog();
}

void NearbuyAgentRelocationSpeedUp::onCreated()
{
    AgentRelocationSpeedUp::onCreated();
    setActive(false);
    // Bound to the object's life and not to one showing: the subscription has to outlast the
    // hiding, since it is what brings the panel back.
    Engine::fromNextFrame(Engine::combineLatest(agentService->AgentStateSubj(), agentService->IsFocusOnAgent()))
        .subscribe([this](const auto& latest) {
            const auto& [state, isOnAgent] = latest;
            setActive(isOnAgent && state->IsTraveling());
        })
        .until(this);
}

}  // namespace Nearby
