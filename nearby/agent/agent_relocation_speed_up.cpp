#include "nearby/agent/agent_relocation_speed_up.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/map/agent_service.h"
#include "nearby/agent/agent_journey.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "portfolio/progress/finish_price.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/price_binding.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Agent {
void AgentRelocationSpeedUp::onCreated()
{
    Behaviour::onCreated();
    agentService = service<Services::IAgentService>();
    adSpeedUpButton->OnPaid.add([this] { onVideoPaid(); });
    service<Services::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([this](const Models::Summary::PlayerSummary& summary) {
            coins = summary.Balance ? std::optional(summary.Balance->Coins) : std::nullopt;
            showCoinOffer();
        })
        .until(this);
}

void AgentRelocationSpeedUp::onEnabled()
{
    Behaviour::onEnabled();
    shown = Engine::CancellationSource(this);
    travelTimeText->setText(QStringLiteral("-"));
    adsSpeedUpText->setText(Utils::StringUtils::IconAds);
    Journey::settings()
        .subscribe([this](const Models::Configs::AgentConfig& settings) {
            const auto saved = Engine::TimeSpan::fromSeconds(double(settings.ReduceTime));
            adsSpeedUpText->setText(Utils::StringUtils::IconAds + u' '
                                    + Auxiliary::DateAndTime::ToOneSignificant(saved));
        })
        .untilHidden(this);
    adSpeedUpButton->Initialize({{AdMediationService::AGENT_SPEED_UP},
                                 QStringLiteral("agent_speed_up_watch"),
                                 [](const QString& text) { return text + u' ' + Utils::StringUtils::IconAds; }});
    Engine::interval(New::FINISH_PRICE_SECONDS)
        .subscribe([this](qint64) { askPriceAgain(opening.token()); })
        .untilHidden(this);
}

void AgentRelocationSpeedUp::onDisabled()
{
    shown.cancel();
    opening.cancel();
    Behaviour::onDisabled();
}

Engine::Task<> AgentRelocationSpeedUp::Show()
{
    setActive(true);
    opening.cancel();
    opening = Engine::CancellationSource(this);
    const Engine::CancellationToken token = opening.token();
    priceRetry.stop();
    coinsToFinish.reset();
    showCoinOffer();

    const auto record = co_await agentService->GetAgentLocation(token);
    if (!succeeded(record, token) && token.isCancelled())
        co_return;
    if (!record.Content || !record.Content->ArrivalDate) {
        qCritical(record.Content ? "Failed to show relocate speedup dialog due to missed location arrival date"
                                 : "Failed to show relocate speedup dialog due to location data is null");
        CloseDialog();
        co_return;
    }
    countDownTo(*record.Content->ArrivalDate);
    co_await UpdateSpeedUpPrice(token);
}

void AgentRelocationSpeedUp::countDownTo(const Engine::DateTime& arrival)
{
    countdown.start(this, arrival.toUtc(),
                    {.label = travelTimeText, .reload = [this](bool) { return askForArrival(); }});
}

Engine::Task<bool> AgentRelocationSpeedUp::askForArrival()
{
    co_await agentService->UpdateAgentState(shown.token());
    co_return true;
}

Engine::Task<> AgentRelocationSpeedUp::UpdateSpeedUpPrice(Engine::CancellationToken token)
{
    if (token.isCancelled())
        co_return;
    const auto price = co_await agentService->GetSpeedUpPrice(token);
    if (hasContent(price, token)) {
        coinsToFinish = price.Content->Amount;
        showCoinOffer();
    } else if (!token.isCancelled()) {
        priceRetry.start([this, token] { return askPriceAgain(token); });
    }
}

// The player has been told once.
Engine::Task<bool> AgentRelocationSpeedUp::askPriceAgain(Engine::CancellationToken token)
{
    const auto price = co_await agentService->GetSpeedUpPrice(token);
    if (token.isCancelled())
        co_return true;
    if (!price.Content)
        co_return false;
    coinsToFinish = price.Content->Amount;
    showCoinOffer();
    co_return true;
}

void AgentRelocationSpeedUp::SetCardInUse(bool inUse)
{
    isCardInUse = inUse;
    if (isLive())
        showCoinOffer();
}

// An empty text shows the button's loader.
void AgentRelocationSpeedUp::showCoinOffer()
{
    using Utils::StringUtils::IconCoins;
    coinFinish->setInteractable(coinsToFinish && coins && !isFinishing && !isCardInUse);
    if (!coinsToFinish || isFinishing)
        return coinsFinishText->setText(QString());
    if (!coins)
        return coinsFinishText->setText(IconCoins);
    coinsFinishText->setText(IconCoins + u' ' + QString::number(*coinsToFinish));
    Buttons::bindCoinPrice(coinFinish, *coins, *coinsToFinish, [this] { FinishTravel(); });
}

Engine::Task<> AgentRelocationSpeedUp::FinishTravel()
{
    using GameServices::AnalyticsLogger;
    const qint64 price = coinsToFinish.value_or(0);
    isFinishing = true;
    showCoinOffer();
    const auto response = co_await agentService->PostSpeedUpForCoins({});
    isFinishing = false;
    showCoinOffer();
    // The arrival that was paid for has hidden the panel by now; it counts all the same.
    if (response.HasNoErrors())
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AGENT_SPEED_UP,
                                  {{AnalyticsLogger::EventParams::COINS_SPENT, price}});
    else if (isLive())
        showFailure(response.Error);
}

Engine::Task<> AgentRelocationSpeedUp::onVideoPaid()
{
    const Engine::CancellationToken token = shown.token();
    if (token.isCancelled())
        co_return;
    co_await agentService->UpdateAgentState(token);
    if (token.isCancelled())
        co_return;
    if (const auto state = agentService->AgentState().value(); state && state->TravellingToDateTime)
        countDownTo(*state->TravellingToDateTime);
    co_await UpdateSpeedUpPrice(token);
}

void MapAgentRelocationSpeedUp::onCreated()
{
    AgentRelocationSpeedUp::onCreated();
    closeButton->onClick.add({this, &MapAgentRelocationSpeedUp::CloseDialog});
}

Engine::Task<> MapAgentRelocationSpeedUp::Show(Engine::Action<> closeDialogCallback, bool isStatus)
{
    onCloseDialog = std::move(closeDialogCallback);
    isShownFromStatus = isStatus;
    return AgentRelocationSpeedUp::Show();
}

void MapAgentRelocationSpeedUp::CloseDialog()
{
    if (!isShownFromStatus)
        Adverts::showInterstitial(AdMediationService::INTER_AGENT);
    AgentRelocationSpeedUp::CloseDialog();
    onCloseDialog();
}

void NearbuyAgentRelocationSpeedUp::onCreated()
{
    AgentRelocationSpeedUp::onCreated();
    setActive(false);
    // Shown anew only for another arrival: the state is told again and again.
    const auto arrivals = Engine::map(
        Engine::combineLatest(agentService->AgentStateSubj(), agentService->IsFocusOnAgent()), [](const auto& latest) {
            const auto& [state, isOnAgent] = latest;
            return std::pair(isOnAgent && state->isTraveling(), state->TravellingToDateTime);
        });
    Engine::fromNextFrame(Engine::distinct(arrivals, std::equal_to()))
        .subscribe([this](const auto& journey) {
            if (journey.first)
                Show();
            else
                setActive(false);
        })
        .until(this);
}

}  // namespace UI::Agent
