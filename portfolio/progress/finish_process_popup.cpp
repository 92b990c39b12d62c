/*
 * Runs the popups that end or shorten a wait. OnInstantiated wires the buttons, starts the
 * countdown and subscribes to the price, which each derived popup fetches in its own
 * getRequiredCoins. Each price that arrives binds the finish button anew. Paying with coins,
 * speeding up and the end of the countdown all close the popup.
 */
#include "portfolio/progress/finish_process_popup.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/paperwork_service.h"
#include "game/property/portfolio_service.h"
#include "portfolio/progress/finish_price.h"
#include "portfolio/progress/finishing.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/price_binding.h"

namespace Portfolio {

void FinishProcessPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    view->backButton->onClick.add([this] { Close(); });
    UI::Adverts::waitForVideos(view->finishLevelUpButton);
    // The back button is wired before this check, so a popup without a property can still be
    // closed. Nothing below may run without one, as process, price and venue are all read from the
    // payload.
    m_payload = Game::payloadAs<Payload>(payload);
    if (!m_payload || !m_payload->Property)
        return Engine::Log::error("The finish popup was opened without a property");

    view->venueName->SetOutsideText(m_payload->Property->Name);
    view->speedUps->OnPaid.add({this, &FinishProcessPopup::spedUp});
    view->speedUps->Begin(process(), m_payload->Property->VenueID);
    m_countdown.Start(this, m_payload->EndDate, {.label = view->durationText, .atZero = [this] { Close(); }});
    // Set before the subscription, so that a price which arrives at once finds the busy state and
    // can end it.
    m_pricing.emplace(view->finishLevelUpButton);
    m_coins.Subscribe([this](qint64 coins) { showPrice(coins); }).untilHidden(this);
    Engine::interval(FINISH_PRICE_SECONDS).subscribe([this](qint64) { m_coins.Doubt(); }).untilHidden(this);
}

void FinishProcessPopup::showPrice(qint64 coins)
{
    // Only the first price ends the busy state; for later ones this does nothing. The callback
    // below captures the coins of this price, so finish gets the amount that was on the button.
    m_pricing.reset();
    showFinishPrice(view->finishCostInCoins, coins);
    m_price = UI::followCoinPrice(view->finishLevelUpButton, coins, [this, coins] { finish(coins); });
}

void FinishProcessPopup::finish(qint64 coins)
{
    // The payload is still read after Close, so the popup must outlive that call.
    Close();
    if (m_payload->OnCompleteCallback)
        m_payload->OnCompleteCallback(coins);
    else
        Engine::Log::error("Finish process popup payload Complete callback was null.");
}

void FinishProcessPopup::spedUp(SpeedUpType type)
{
    using Params = Platform::AnalyticsLogger::EventParams;
    // The type picks which figure is logged: minutes for a speed-up by duration, a percentage
    // otherwise.
    const auto& status = view->speedUps->Status();
    logSpeedUp(process(), *m_payload->Property, m_payload->TrendValue,
               type == SpeedUpType::Duration ? SpeedUpMeans(Params::SPEED_UP_MINUTES, status.SpeedUpDuration)
                                             : SpeedUpMeans(Params::SPEED_UP_PERCENT, status.SpeedUpPercentage));
    Close();
}

int FinishPaperworkPopup::Identifier() const { return Game::PopupIdentifier::FinishPaperworkPopup; }

Engine::Task<Server::HttpResponseWithContent<qint64>> FinishPaperworkPopup::getRequiredCoins()
{
    const auto list = co_await service<Game::IPaperworkService>()->GetPaperworkList({});
    co_return UI::partOf<qint64>(list, [this](const auto& all) {
        const auto now = Game::PaperworkItems::itemOf(all, m_payload->Property->VenueID);
        // The list just fetched has the current cost. If the venue is no longer in it, the cost
        // known when the popup was opened is used.
        return now ? now->FinishCost : m_payload->Property->PaperworkCost;
    });
}

int FinishLevelUpPopup::Identifier() const { return Game::PopupIdentifier::FinishLevelUpPopup; }

Engine::Task<Server::HttpResponseWithContent<qint64>> FinishLevelUpPopup::getRequiredCoins()
{
    const auto card =
        co_await service<Game::IPortfolioService>()->GetPortfolioPropertyCard(m_payload->Property->VenueID, {});
    co_return UI::partOf<qint64>(card, [](const auto& told) {
        const bool isBuilding = told.LevelUp && told.LevelUp->InProgress;
        // Gives 0 when no level-up is in progress, and also when the one in progress names no
        // cost.
        return isBuilding ? told.LevelUp->InProgress->CostInCoin.value_or(0) : 0;
    });
}

}  // namespace Portfolio
