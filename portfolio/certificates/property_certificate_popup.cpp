/*
 * Shows a bought venue while its paperwork runs. A mirror of the paperwork list calls show with
 * this venue's entry, and show sets the status, the price button and the countdown anew each time.
 * The popup ends by the player's leaving, by a paid finish that opens the portfolio, or by the
 * countdown reaching zero. Only the player's own ways out show an advert, since the other two do
 * not pass through leave or leaveForPortfolio.
 */
#include "portfolio/certificates/property_certificate_popup.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/reactive/operators.h"
#include "game/navigation/popup_identifiers.h"
#include "game/property/portfolio_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "portfolio/progress/finish_price.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"

namespace Portfolio {

int PropertyCertificatePopup::Identifier() const { return Game::PopupIdentifier::PropertyCertificatePopup; }

void PropertyCertificatePopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    CertificatePopup::OnInstantiated(payload, sortOrder);
    const auto venue = accept<Payload>(payload);
    if (!venue)
        return;
    view->ShowVenue(*venue, venue->CategoryName, venue->NewValuation);
    // The finish button is held busy until the first list comes. This stands before Subscribe, so
    // that show finds something to release even if a list is delivered at once.
    m_untilKnown.emplace(finishButton);
    m_paperwork.Subscribe([this, id = venue->ID](const auto& list) { show(Game::PaperworkItems::itemOf(list, id)); })
        .untilHidden(this);
    // The finish cost comes with the list, so the list is put in doubt again and again while the
    // popup is shown.
    Engine::interval(FINISH_PRICE_SECONDS).subscribe([this](qint64) { m_paperwork.Doubt(); }).untilHidden(this);
}

void PropertyCertificatePopup::show(const std::optional<Game::PaperworkInfo>& paperwork)
{
    m_untilKnown.reset();
    // It may have been finished elsewhere, or by an order whose answer was lost.
    paperworkStatus->setActive(paperwork.has_value());
    finishButton->setActive(paperwork.has_value());
    if (!paperwork)
        return;
    coinsText->SetKey(FINISH_PAPERWORK_KEY,
                      UI::filledWith(UI::StringUtils::IconCoins + ' ' + QString::number(paperwork->FinishCost)));
    // Assigning to m_price replaces the binding made for the previous list, so the button works
    // with the current cost.
    m_price = UI::followCoinPrice(
                  finishButton, paperwork->FinishCost, [this, id = paperwork->VenueID] { finish(id); },
                  Game::Shortfall::Report::None)
                  .untilHidden(this);
    m_countdown.Start(this, paperwork->Until,
                      {.onTick = [this](auto left) { timerText->setText(Core::DateAndTime::ToThreeSignificant(left)); },
                       .atZero = [this] { timeIsOver(); }});
}

Engine::Task<> PropertyCertificatePopup::finish(QString venueID)
{
    // Taken before the wait, so that the answer is judged by the token the request was made with.
    const Engine::CancellationToken token = CTS().token();
    const UI::BusyButton busy(finishButton);
    // After a failure the order may still have gone through, so the list is doubted and not taken
    // as unchanged.
    if (UI::succeeded(co_await service<Game::IPortfolioService>()->PostCompletePaperwork(venueID, token), token))
        openPortfolio();
    else
        m_paperwork.Doubt();
}

Engine::Task<> PropertyCertificatePopup::timeIsOver()
{
    // Neither finishing nor leaving for the portfolio is offered while the portfolio is brought up
    // to date; the close button stays usable.
    finishButton->setInteractable(false);
    view->portfolioButton->setInteractable(false);
    co_await service<Game::IPortfolioService>()->UpdatePortfolio(CTS().token());
    Close();
}

void PropertyCertificatePopup::leave()
{
    UI::Adverts::showInterstitial(Platform::AdMediationService::INTER_PURCHASED);
    Close();
}

void PropertyCertificatePopup::leaveForPortfolio()
{
    UI::Adverts::showInterstitial(Platform::AdMediationService::INTER_PURCHASED);
    openPortfolio();
}

}  // namespace Portfolio
