/*
 * Shows the wait for paperwork with its price in coins, and passes finishing, refreshing and the
 * end of the wait to the callbacks of the payload. Initialize may be called again with newer data
 * for the same venue.
 */
#include "portfolio/progress/paperwork_section_info.h"

#include "engine/reactive/operators.h"
#include "portfolio/progress/finish_price.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"

namespace Portfolio {

void PaperworkSectionInfo::onCreated()
{
    Behaviour::onCreated();
    UI::Adverts::waitForVideos(finishPaperwork);
}

void PaperworkSectionInfo::Initialize(const Payload& payload)
{
    const Game::PaperworkInfo& paperwork = payload.Paperwork;
    // Compared before m_payload is overwritten. The same venue keeps the status that speedUps
    // already follows; another venue makes it begin anew.
    if (m_payload.Paperwork.VenueID != paperwork.VenueID)
        speedUps->Begin(Process::Paperwork, paperwork.VenueID);
    m_payload = payload;
    m_countdown.Start(this, paperwork.Until, {.label = durationText, .atZero = payload.OnOver});
    showFinishPrice(finishCostInCoins, paperwork.FinishCost);
    m_price = UI::followCoinPrice(
                  finishPaperwork, paperwork.FinishCost, [this] { finish(); }, Game::Shortfall::Report::None)
                  .until(this);
    m_refreshes =
        Engine::interval(FINISH_PRICE_SECONDS).subscribe([this](qint64) { m_payload.Refresh(); }).untilHidden(this);
}

Engine::Task<> PaperworkSectionInfo::finish()
{
    // Lives until the awaited Finish is done, so the button stays busy for the whole order.
    const UI::BusyButton busy(finishPaperwork);
    co_await m_payload.Finish();
}

}  // namespace Portfolio
