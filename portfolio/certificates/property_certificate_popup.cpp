#include "portfolio/certificates/property_certificate_popup.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/paperwork_service.h"
#include "game/property/portfolio_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "portfolio/progress/finish_price.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Popups {

int PropertyCertificatePopup::Identifier() const { return UI::PopupIdentifier::PropertyCertificatePopup; }

void PropertyCertificatePopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    CertificatePopup::OnInstantiated(payload, sortOrder);
    if (const auto venue = accept<Payload>(payload)) {
        view->ShowVenue(*venue, venue->CategoryName, venue->NewValuation);
        loadPaperwork(venue->ID);
    }
}

Engine::Task<> PropertyCertificatePopup::loadPaperwork(QString venueID)
{
    const Engine::CancellationToken token = CTS().token();
    service<Services::IPlayerService>()->GetPlayerSummary(token);
    std::optional<Buttons::BusyButton> pricing(std::in_place, finishButton);
    const auto list = co_await service<Services::IPaperworkService>()->GetPaperworkList(token);
    pricing.reset();
    const auto paperwork = succeeded(list, token) ? Services::Paperwork::itemOf(list.Content, venueID) : std::nullopt;
    if (token.isCancelled())
        co_return;
    paperworkStatus->setActive(paperwork.has_value());
    finishButton->setActive(paperwork.has_value());
    if (!paperwork)
        co_return Engine::Log::error(QStringLiteral("No active paperwork!"));
    showPrice(*paperwork);
    Engine::interval(New::FINISH_PRICE_SECONDS)
        .subscribe([this, venueID](qint64) { refreshPrice(venueID); })
        .untilHidden(this);
    m_countdown.start(
        this, paperwork->Until,
        {.onTick = [this](auto left) { timerText->setText(Auxiliary::DateAndTime::ToThreeSignificant(left)); },
         .atZero = [this] { timeIsOver(); }});
}

Engine::Task<> PropertyCertificatePopup::refreshPrice(QString venueID)
{
    const Engine::CancellationToken token = CTS().token();
    const auto list = co_await service<Services::IPaperworkService>()->GetPaperworkList(token);
    if (token.isCancelled() || m_isFinishing || !list.Content)
        co_return;
    const auto paperwork = Services::Paperwork::itemOf(list.Content, venueID);
    // It may have been finished elsewhere, or by an order whose answer was lost.
    paperworkStatus->setActive(paperwork.has_value());
    finishButton->setActive(paperwork.has_value());
    if (paperwork)
        showPrice(*paperwork);
}

void PropertyCertificatePopup::showPrice(const Models::Paperwork::PaperworkInfo& paperwork)
{
    coinsText->SetKey(FINISH_PAPERWORK_KEY,
                      filledWith(Utils::StringUtils::IconCoins + ' ' + QString::number(paperwork.FinishCost)));
    m_price =
        Buttons::followCoinPrice(
            finishButton, paperwork.FinishCost, [this, id = paperwork.VenueID] { finish(id); }, Shortfall::Report::None)
            .untilHidden(this);
}

Engine::Task<> PropertyCertificatePopup::finish(QString venueID)
{
    const Engine::CancellationToken token = CTS().token();
    const Buttons::BusyButton busy(finishButton);
    m_isFinishing = true;
    const auto answer = co_await service<Services::IPortfolioService>()->PostCompletePaperwork(venueID, token);
    m_isFinishing = false;
    if (succeeded(answer, token))
        openPortfolio();
    else
        co_await refreshPrice(venueID);
}

Engine::Task<> PropertyCertificatePopup::timeIsOver()
{
    finishButton->setInteractable(false);
    view->portfolioButton->setInteractable(false);
    co_await service<Services::IPortfolioService>()->UpdatePortfolio(CTS().token());
    Close();
}

void PropertyCertificatePopup::leave()
{
    Adverts::showInterstitial(AdMediationService::INTER_PURCHASED);
    Close();
}

void PropertyCertificatePopup::leaveForPortfolio()
{
    Adverts::showInterstitial(AdMediationService::INTER_PURCHASED);
    openPortfolio();
}

}  // namespace UI::Popups
