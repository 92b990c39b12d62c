#include "portfolio/rent/portfolio_rent_ui.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "portfolio/rent/rent_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Portfolio {

void PortfolioRentUI::onCreated()
{
    Behaviour::onCreated();
    collectRentButton->onClick.add([this] { CollectRent(); });
    boostRentButton->onClick.add([] { ScreensController::Instance()->EnqueueFlyout(FlyoutIdentifier::BoostFlyout); });
}

void PortfolioRentUI::onEnabled()
{
    Behaviour::onEnabled();
    auto* const profit = service<Services::IProfitService>();
    profit->AvailableRentToCollect()
        .subscribe([this](const auto& rent) { rentToCollect->setText(Amounts::shortCash(rent.AvailableToCollect)); })
        .untilHidden(this);
    service<Services::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([this](const auto& summary) { showBoost(summary); })
        .untilHidden(this);
    // It has grown since it was told.
    profit->GetRent({});
}

void PortfolioRentUI::Init(double estimatedProfitValue)
{
    estimatedProfit->setText(Amounts::shortCash(estimatedProfitValue));
}

void PortfolioRentUI::showBoost(const Models::Summary::PlayerSummary& summary)
{
    const bool isBoosted = m_boostEnd.follow(this, summary);
    if (boostActiveFrame)
        boostActiveFrame->setActive(isBoosted);
    boostRentButton->setInteractable(!isBoosted);
    boostTranslatableLabel->SetKey(BOOST_LABEL_KEY, [isBoosted](const QString& text) {
        return isBoosted ? u'+' + Amounts::percent(50) + u' ' + text : text;
    });
    const auto color = isBoosted ? Config::UI::TextColorStyle::Positive : Config::UI::TextColorStyle::Neutral;
    boostTranslatableLabel->setTextColor(color);
    rentToCollect->setTextColor(color);
}

Engine::Task<> PortfolioRentUI::CollectRent()
{
    auto* const button = collectRentButton->get<RentButton>();
    button->ShowCollecting(true);
    if (succeeded(co_await service<Services::IProfitService>()->PostRentCollect({}), {}))
        co_await Particles::flyToCounter(Particles::ParticleType::CashCollectedDynamic,
                                         collectRentButton->toScreen({0, 50}));
    button->ShowCollecting(false);
}

}  // namespace UI::Screens::Portfolio
