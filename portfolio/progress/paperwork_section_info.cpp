#include "portfolio/progress/paperwork_section_info.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/portfolio/paperwork_service.h"
#include "portfolio/progress/finish_price.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"

namespace UI::New {

void PaperworkSectionInfo::onCreated()
{
    Behaviour::onCreated();
    speedUps->OnPaid.add([this](SpeedUpType) {
        if (const auto refresh = m_payload.OnSpeedUpCallback)
            refresh();
    });
}

void PaperworkSectionInfo::Initialize(const Payload& payload)
{
    m_payload = payload;
    m_countdown.start(this, payload.EndDate, {.label = durationText, .atZero = payload.OnTimeFinish});
    bindPrice(payload.PaperworkInfo.FinishCost);
    m_priceTicks =
        Engine::interval(FINISH_PRICE_SECONDS).subscribe([this](qint64) { refreshPrice(); }).untilHidden(this);
    speedUps->Begin(Process::Paperwork, payload.PaperworkInfo.VenueID);
}

void PaperworkSectionInfo::UpdatePaperwork(const Engine::DateTime& newEndDate, std::optional<qint64> finishCost)
{
    m_countdown.setEnd(newEndDate);
    if (finishCost)
        bindPrice(*finishCost);
}

void PaperworkSectionInfo::bindPrice(qint64 coins)
{
    showFinishPrice(finishCostInCoins, coins);
    m_price = Buttons::followCoinPrice(
                  finishPaperwork, coins, [this] { finish(); }, Shortfall::Report::None)
                  .until(this);
}

Engine::Task<> PaperworkSectionInfo::refreshPrice()
{
    const auto list = co_await service<Services::IPaperworkService>()->GetPaperworkList({});
    const auto now = Services::Paperwork::itemOf(list.Content, m_payload.PaperworkInfo.VenueID);
    if (now && !m_isFinishing)
        UpdatePaperwork(now->Until, now->FinishCost);
}

Engine::Task<> PaperworkSectionInfo::finish()
{
    const auto complete = m_payload.OnCompleteCallback;
    if (!complete)
        co_return Engine::Log::error(QStringLiteral("Finish process popup payload Complete callback was null."));
    const Buttons::BusyButton busy(finishPaperwork);
    m_isFinishing = true;
    co_await complete();
    m_isFinishing = false;
}

}  // namespace UI::New
