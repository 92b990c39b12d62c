#include "portfolio/rent/rent_button.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/ui/input/button.h"
#include "game/portfolio/profit_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/styles/ui_layout_utils.h"

namespace UI::Screens::Portfolio {

void RentButton::onEnabled()
{
    Behaviour::onEnabled();
    rent = 0;
    nextCollection.reset();
    show();
    const auto* const profit = service<Services::IProfitService>();
    profit->AvailableRentToCollect()
        .subscribe([this](const auto& told) {
            rent = told.AvailableToCollect;
            show();
        })
        .untilHidden(this);
    profit->NextCollection()
        .subscribe([this](const auto& next) { countDownTo(next.NextCollectionDate); })
        .untilHidden(this);
}

void RentButton::ShowCollecting(bool collecting)
{
    isCollecting = collecting;
    show();
}

void RentButton::countDownTo(const std::optional<Engine::DateTime>& date)
{
    nextCollection = date.value_or(Engine::DateTime());
    if (!Countdown::isOver(*nextCollection))
        countdown.start(
            this, *nextCollection,
            {.onTick = [this](auto) { show(); }, .reload = [this](bool showError) { return reloadRent(showError); }});
    else if (countdown.isRunning())
        countdown.setEnd(*nextCollection);
    show();
}

// Asked until there is rent, or a new date because another phone has collected it.
Engine::Task<bool> RentButton::reloadRent(bool showError)
{
    const auto answer = co_await service<Services::IProfitService>()->GetRent({});
    const bool isLoaded = showError ? succeeded(answer, {}) : answer.HasNoErrors();
    if (isLoaded && Countdown::isOver(*nextCollection) && rent > 0)
        countdown.stop();
    co_return isLoaded;
}

void RentButton::show()
{
    using Looks = Config::UI::UILayoutUtils;
    const bool isWaiting = nextCollection && !Countdown::isOver(*nextCollection);
    get<Engine::Button>()->setInteractable(nextCollection && !isWaiting && !isCollecting && rent > 0);
    caption->SetStyle(isWaiting ? Looks::ButtonPrimaryNoUppercase : Looks::ButtonPrimary);
    if (!nextCollection || isCollecting)
        caption->setText(QString());  // which shows its loader
    else if (isWaiting)
        caption->setText(Auxiliary::DateAndTime::ToTwoSignificant(Countdown::timeLeft(*nextCollection)));
    else
        caption->SetKey(QStringLiteral("action_collect_all"));
}

}  // namespace UI::Screens::Portfolio
