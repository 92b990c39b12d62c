/*
 * Fills the part of a row that waits for paperwork or a construction. Initialize keeps the
 * payload, and the countdown, the buttons and the popup then work from that copy. Ticks choose
 * between the counting view and the completed one, while finishingChanges makes the buttons look
 * again at whether the venue is being finished.
 */
#include "portfolio/progress/in_progress_content.h"

#include "core/utils/date_and_time.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/finish_process_payload.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"
#include "ui/text/unknown.h"

namespace Portfolio {

// No value gives the unknown sign, while 0 is a real amount and is shown as cash.
void showDailyProfit(UI::TranslatableText* text, std::optional<double> profit)
{
    text->SetKey(QStringLiteral("portfolio_estimation"),
                 UI::filledWith(profit ? UI::Amounts::shortCash(*profit) : UI::UNKNOWN));
}

void InProgressContent::onCreated()
{
    Behaviour::onCreated();
    finishNowButton->onClick.add({this, &InProgressContent::openFinishPopup});
    // The time is over here, so no coins are passed and the default of 0 applies.
    completeLevelUpButton->onClick.add([this] { finishProcess(m_payload.Order); });
    finishingChanges().subscribe([this](const QString&) { showButtons(); }).until(this);
}

void InProgressContent::Initialize(const Payload& payload)
{
    m_payload = payload;
    const bool isPaperwork = payload.Order.Process == Process::Paperwork;
    noProfitText->SetTextColor(isPaperwork ? Core::TextColorStyle::Negative : Core::TextColorStyle::DarkNeutral);
    // A construction must come with its Property, which is read here without a check.
    showDailyProfit(noProfitText, isPaperwork ? 0 : payload.Order.Property->DailyProfit());
    showButtons();
    m_countdown.Start(this, payload.EndDate,
                      {.onTick = [this](auto left) { updateTimer(left); }, .atZero = payload.OnTimerEndCallback});
}

void InProgressContent::updateTimer(Engine::TimeSpan left)
{
    const bool isPaperwork = m_payload.Order.Process == Process::Paperwork;
    // A construction with one second left still counts down; at exactly zero the complete button
    // takes over. Paperwork keeps the counting view even at zero.
    const bool isBuilt = !isPaperwork && left == Engine::TimeSpan();
    progressedContent->setActive(!isBuilt);
    completeLevelUp->setActive(isBuilt);
    timerText->setText((isPaperwork ? UI::StringUtils::IconPaperwork : UI::StringUtils::IconLevelUp)
                       + Core::DateAndTime::ToTwoSignificant(left));
}

void InProgressContent::showButtons()
{
    const bool isUsable = m_payload.Order.Property && !isBeingFinished(m_payload.Order.Property->VenueID);
    finishNowButton->setInteractable(isUsable);
    completeLevelUpButton->setInteractable(isUsable);
}

void InProgressContent::openFinishPopup()
{
    const FinishOrder& order = m_payload.Order;
    const auto popup = std::make_shared<Game::FinishProcessPayload>();
    // The callback holds its own copy of the order, since m_payload may be replaced while the
    // popup is open.
    popup->OnCompleteCallback = [order](qint64 coins) { finishProcess(order, coins); };
    popup->Property = order.Property;
    popup->EndDate = m_payload.EndDate;
    popup->TrendValue = order.TrendValue;
    UI::ScreensController::Instance()->EnqueuePopup(order.Process == Process::Paperwork
                                                        ? Game::PopupIdentifier::FinishPaperworkPopup
                                                        : Game::PopupIdentifier::FinishLevelUpPopup,
                                                    popup);
}

}  // namespace Portfolio
