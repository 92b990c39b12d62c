#include "portfolio/progress/finish_process_popup.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/http_status.h"
#include "engine/text/logging.h"
#include "engine/ui/text/markup.h"
#include "game/changes.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/paperwork_service.h"
#include "game/property/portfolio_service.h"
#include "portfolio/progress/finish_price.h"
#include "portfolio/progress/finishing.h"
#include "ui/buttons/price_binding.h"
#include "ui/navigation/popup/notices.h"

namespace UI::Screens::Portfolio {

void FinishProcessPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    view->backButton->onClick.add([this] { Close(); });
    m_payload = payloadAs<Payload>(payload);
    if (!m_payload || !m_payload->Property)
        return Engine::Log::error(QStringLiteral("The finish popup was opened without a property"));

    view->venueName->setOutsideText(m_payload->Property->Name);
    view->speedUps->OnPaid.add({this, &FinishProcessPopup::spedUp});
    view->speedUps->Begin(process(), m_payload->Property->VenueID);
    m_countdown.start(this, m_payload->EndDate, {.label = view->durationText, .atZero = [this] { Close(); }});
    m_pricing.emplace(view->finishLevelUpButton);
    bindPrice();
    Engine::interval(New::FINISH_PRICE_SECONDS).subscribe([this](qint64) { bindPrice(); }).untilHidden(this);
    // On another phone the player may have ended this wait and begun a longer one, and the order names no price.
    Engine::queued(BackendCalls::touchesOf(Holds::Shares))
        .subscribe([this](const auto&) { bindPrice(); })
        .untilHidden(this);
}

Engine::Task<> FinishProcessPopup::bindPrice()
{
    const std::optional<qint64> coins = co_await GetRequiredCoins();
    m_pricing.reset();
    if (!coins && m_price.isActive())  // the last one stands
        co_return;
    view->finishLevelUpButton->setActive(coins.has_value());
    if (!coins)
        co_return;
    New::showFinishPrice(view->finishCostInCoins, *coins);
    m_price = Buttons::followCoinPrice(view->finishLevelUpButton, *coins, [this, price = *coins] { finish(price); });
}

void FinishProcessPopup::finish(qint64 coins)
{
    Close();
    if (m_payload->OnCompleteCallback)
        m_payload->OnCompleteCallback(coins);
    else
        Engine::Log::error(QStringLiteral("Finish process popup payload Complete callback was null."));
}

void FinishProcessPopup::spedUp(New::SpeedUpType type)
{
    using Params = GameServices::AnalyticsLogger::EventParams;
    const auto& status = view->speedUps->Status();
    logSpeedUp(process(), *m_payload->Property, m_payload->TrendValue,
               type == New::SpeedUpType::Duration ? SpeedUpMeans(Params::SPEED_UP_MINUTES, status.SpeedUpDuration)
                                                  : SpeedUpMeans(Params::SPEED_UP_PERCENT, status.SpeedUpPercentage));
    Close();
}

int FinishPaperworkPopup::Identifier() const { return UI::PopupIdentifier::FinishPaperworkPopup; }

Engine::Task<std::optional<qint64>> FinishPaperworkPopup::GetRequiredCoins()
{
    const Engine::CancellationToken token = CTS().token();
    const auto list = co_await service<Services::IPaperworkService>()->GetPaperworkList(token);
    const auto now = Services::Paperwork::itemOf(list.Content, m_payload->Property->VenueID);
    co_return now ? now->FinishCost : m_payload->Property->PaperworkCost;
}

int FinishLevelUpPopup::Identifier() const { return UI::PopupIdentifier::FinishLevelUpPopup; }

Engine::Task<std::optional<qint64>> FinishLevelUpPopup::GetRequiredCoins()
{
    const Engine::CancellationToken token = CTS().token();
    const QString venueID = m_payload->Property->VenueID;
    const auto card = co_await service<Services::IPortfolioService>()->GetPortfolioPropertyCard(venueID, token);
    if (token.isCancelled())
        co_return std::nullopt;
    if (!card.HasNoErrors()) {
        showFailedRequest(QStringLiteral("Property info"), venueID, card);
        co_return std::nullopt;
    }
    const bool isBuilding = card.Content && card.Content->LevelUp && card.Content->LevelUp->InProgress;
    co_return isBuilding ? card.Content->LevelUp->InProgress->CostInCoin.value_or(0) : 0;
}

}  // namespace UI::Screens::Portfolio
