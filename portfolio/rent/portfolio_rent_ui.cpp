/*
 * Shows the rent to collect, the estimated profit and the state of the boost, and collects the
 * rent straight from the view. Rent and boost are followed while the view is shown and subscribed
 * to again when it is enabled; the estimate comes from outside through Init.
 */
#include "portfolio/rent/portfolio_rent_ui.h"

#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "game/account/player_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"
#include "ui/text/unknown.h"

namespace Portfolio {

void PortfolioRentUI::onCreated()
{
    Behaviour::onCreated();
    collectRentButton->onClick.add([this] { collectRent(); });
    boostRentButton->onClick.add(
        [] { UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::BoostFlyout); });
}

void PortfolioRentUI::onEnabled()
{
    Behaviour::onEnabled();
    auto* const profit = service<Game::IProfitService>();
    Engine::orNothing(profit->AvailableRentToCollect(), 0)
        .subscribe([this](const auto& rent) {
            // Rent that is not known yet shows the unknown sign instead of 0.
            rentToCollect->setText(rent ? UI::Amounts::shortCash(rent->AvailableToCollect) : UI::UNKNOWN);
        })
        .untilHidden(this);
    service<Game::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([this](const auto& summary) { showBoost(summary); })
        .untilHidden(this);
    // It has grown since it was told.
    profit->GetRent({});
}

void PortfolioRentUI::Init(std::optional<double> estimatedProfitValue)
{
    estimatedProfit->setText(estimatedProfitValue ? UI::Amounts::shortCash(*estimatedProfitValue) : UI::UNKNOWN);
}

void PortfolioRentUI::showBoost(const Game::PlayerSummary& summary)
{
    // Called for each summary, as it also starts or stops the countdown to the end of the boost.
    const bool isBoosted = m_boostEnd.Follow(this, summary);
    // The frame may be absent from a layout, unlike the other parts, which are used unchecked.
    if (boostActiveFrame)
        boostActiveFrame->setActive(isBoosted);
    boostRentButton->setInteractable(!isBoosted);
    boostTranslatableLabel->SetKey(BOOST_LABEL_KEY, [isBoosted](const QString& text) {
        // A running boost puts a plus sign and the percentage for 50 before the translated label;
        // without one the label stands alone.
        return isBoosted ? u'+' + UI::Amounts::percent(50) + u' ' + text : text;
    });
    const auto color = isBoosted ? Core::TextColorStyle::Positive : Core::TextColorStyle::Neutral;
    boostTranslatableLabel->SetTextColor(color);
    rentToCollect->SetTextColor(color);
}

Engine::Task<> PortfolioRentUI::collectRent()
{
    // Keeps the button busy through the request and the flight of the cash, so a failed request
    // frees it sooner.
    const UI::BusyButton busy(collectRentButton);
    if (UI::succeeded(co_await service<Game::IProfitService>()->PostRentCollect({}), {}))
        co_await UI::Particles::flyToCounter(Core::Particles::ParticleType::CashCollectedDynamic,
                                             collectRentButton->toScreen({0, 50}));
}

}  // namespace Portfolio
