#include "portfolio/rent/portfolio_rent_ui.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"
#include "ui/particles/counter_bursts.h"
#include "ui/styles/ui_layout_utils.h"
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
    showRent(m_availableRent);
    service<Services::IProfitService>()
        ->AvailableRentToCollect()
        .subscribe([this](const auto& rent) { showRent(rent.AvailableToCollect); })
        .untilHidden(this);
    service<Services::IProfitService>()
        ->NextCollection()
        .subscribe([this](const auto& next) { countDownTo(next.NextCollectionDate); })
        .untilHidden(this);
}

Engine::Task<> PortfolioRentUI::Init(double estimatedProfitValue)
{
    estimatedProfit->setText(Amounts::shortCash(estimatedProfitValue));
    m_boost = service<Services::IPlayerService>()
                  ->PlayerSummaryModel()
                  .subscribe([this](const auto& summary) { showBoost(summary); })
                  .untilHidden(this);
    return GetNextCollectionDate();
}

void PortfolioRentUI::showRent(const Engine::BigInteger& amount)
{
    m_availableRent = amount;
    rentToCollect->setText(Amounts::shortCash(amount));
    showButton();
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

void PortfolioRentUI::showButton()
{
    using Looks = Config::UI::UILayoutUtils;
    const bool isWaiting = !Countdown::isOver(m_nextCollection);
    collectRentButton->setInteractable(!m_collecting && !isWaiting && m_availableRent > 0);
    collectRentBtnText->SetStyle(isWaiting ? Looks::ButtonPrimaryNoUppercase : Looks::ButtonPrimary);
    if (m_collecting)
        collectRentBtnText->setText(QString());  // which shows its loader
    else if (isWaiting)
        collectRentBtnText->setText(Auxiliary::DateAndTime::ToTwoSignificant(Countdown::timeLeft(m_nextCollection)));
    else
        collectRentBtnText->SetKey(COLLECT_BTN_KEY);
}

Engine::Task<> PortfolioRentUI::GetNextCollectionDate()
{
    m_dateRequest.cancel();
    m_dateRequest = Engine::CancellationSource(this);
    const Engine::CancellationToken token = m_dateRequest.token();
    const QString player = service<Services::IPlayerService>()->CurrentPlayerID();
    const auto answer = co_await service<Services::IProfitService>()->GetRentCollectionDate(player, token);
    if (!succeeded(answer, token))
        co_return;
    if (!answer.Content)
        Engine::Log::error(QStringLiteral("No next collection date value!"));
    if (!m_countdown.isRunning())
        co_await GetRent();
}

void PortfolioRentUI::countDownTo(const std::optional<Engine::DateTime>& date)
{
    m_nextCollection = date.value_or(Engine::DateTime());
    if (date && !Countdown::isOver(*date))
        m_countdown.start(this, *date,
                          {.onTick = [this](auto) { showButton(); },
                           .reload = [this](bool showError) { return reloadRent(showError); }});
    else if (date && m_countdown.isRunning())
        m_countdown.setEnd(*date);
    else
        m_countdown.stop();
    showButton();
}

Engine::Task<> PortfolioRentUI::GetRent()
{
    showButton();
    const Engine::CancellationToken token = m_dateRequest.token();
    const auto answer = co_await service<Services::IProfitService>()->GetRent(token);
    if (succeeded(answer, token))
        showRent(answer.Content ? answer.Content->AvailableToCollect : Engine::BigInteger());
}

// Asked until there is rent, or a new date because another phone has collected it.
Engine::Task<bool> PortfolioRentUI::reloadRent(bool showError)
{
    const Engine::CancellationToken token = m_dateRequest.token();
    const auto answer = co_await service<Services::IProfitService>()->GetRent(token);
    const bool isLoaded = showError ? succeeded(answer, token) : answer.HasNoErrors();
    if (isLoaded && Countdown::isOver(m_nextCollection) && m_availableRent > 0)
        m_countdown.stop();
    co_return isLoaded;
}

Engine::Task<> PortfolioRentUI::CollectRent()
{
    m_collecting = true;
    showButton();
    const auto answer = co_await service<Services::IProfitService>()->PostRentCollect({});
    if (succeeded(answer, {})) {
        co_await Particles::flyToCounter(Particles::ParticleType::CashCollectedDynamic,
                                         collectRentButton->toScreen({0, 50}));
        co_await GetNextCollectionDate();
    }
    m_collecting = false;
    showButton();
}

}  // namespace UI::Screens::Portfolio
