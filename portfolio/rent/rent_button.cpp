/*
 * Feeds a button from two streams, the rent and the date of the next collection, and redraws it
 * from these two fields when one of them or the clock moves. The date decides between loader, time
 * left and the invitation to collect, while the rent decides whether a click is let through.
 */
#include "portfolio/rent/rent_button.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/reactive/patience.h"
#include "engine/ui/input/button.h"
#include "game/portfolio/profit_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/styles/ui_layout_utils.h"

namespace Portfolio {

void RentButton::onEnabled()
{
    Behaviour::onEnabled();
    // An earlier showing may have left values here. They are dropped before subscribing, since a
    // subscription may answer at once.
    rent = 0;
    nextCollection.reset();
    show();
    const auto* const profit = service<Game::IProfitService>();
    profit->AvailableRentToCollect()
        .subscribe([this](const auto& told) {
            rent = told.AvailableToCollect;
            show();
        })
        .untilHidden(this);
    Engine::orNothing(profit->NextCollection())
        .subscribe([this](const auto& next) { countDownTo(next ? next->NextCollectionDate : std::nullopt); })
        .untilHidden(this);
}

void RentButton::countDownTo(const std::optional<Engine::DateTime>& date)
{
    // A missing date becomes a default one, so the field is filled and the caption leaves its
    // loading state.
    nextCollection = date.value_or(Engine::DateTime());
    if (!UI::Countdown::IsOver(*nextCollection))
        countdown.Start(
            this, *nextCollection,
            {.onTick = [this](auto) { show(); }, .reload = [this](bool showError) { return reloadRent(showError); }});
    else if (countdown.IsRunning())
        countdown.SetEnd(*nextCollection);
    show();
}

// Asked until there is rent, or a new date because another phone has collected it.
Engine::Task<bool> RentButton::reloadRent(bool showError)
{
    const auto answer = co_await service<Game::IProfitService>()->GetRent({});
    const bool isLoaded = showError ? UI::succeeded(answer, {}) : answer.HasNoErrors();
    // The rent compared here is the field that the subscription fills, not the answer itself.
    if (isLoaded && UI::Countdown::IsOver(*nextCollection) && rent > 0)
        countdown.Stop();
    co_return isLoaded;
}

void RentButton::show()
{
    using Looks = UI::UILayoutUtils;
    const bool isWaiting = nextCollection && !UI::Countdown::IsOver(*nextCollection);
    // With rent 120 and a date two hours ahead the button shows the time and takes no click; once
    // the date is over it does. With rent 0 it then has the same caption, but stays off.
    get<Engine::Button>()->setInteractable(nextCollection && !isWaiting && rent > 0);
    caption->SetStyle(isWaiting ? Looks::ButtonPrimaryNoUppercase : Looks::ButtonPrimary);
    if (!nextCollection)
        caption->setText(QString());  // which shows its loader
    else if (isWaiting)
        caption->setText(Core::DateAndTime::ToTwoSignificant(UI::Countdown::TimeLeft(*nextCollection)));
    else
        caption->SetKey(QStringLiteral("action_collect_all"));
}

}  // namespace Portfolio
