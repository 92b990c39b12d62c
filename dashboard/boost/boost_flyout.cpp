/*
 * Lets the player choose a rent boost on a slider: step 0 is the free one for a video, the other
 * steps are days paid in coins. The summary, the configs, the video news and the slider arrive
 * separately and in no fixed order, and each leads to showChoice, which draws everything from the
 * values kept so far. While a boost runs, its countdown takes the place of the price and the
 * choice is locked. The free boost has its own stream, which feeds the video button. A purchase
 * locks the choice, waits for the backend and closes the flyout if it succeeded.
 */
#include "dashboard/boost/boost_flyout.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "core/utils/lookup.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace Dashboard {
namespace {

// The minimum when no boost runs.
Engine::DateTime boostEndOf(const Game::PlayerSummary& summary)
{
    const auto end = Engine::DateTime::parse(summary.BoostEndDate);
    // An empty date is the normal case without a boost; only one that cannot be read is logged.
    if (!end && !summary.BoostEndDate.isEmpty())
        Engine::Log::error("Wrong date format for boost: {0}", summary.BoostEndDate);
    return end ? end->toUtc() : Engine::DateTime();
}

std::optional<Engine::DateTime> resetOf(const Game::FreeBoost& free)
{
    const auto reset = Engine::DateTime::parse(free.ResetDate);
    // As long as no free boost has been used there is nothing to wait for, so a date alone does
    // not count.
    return reset && !reset->isMinimum() && Game::isAnyUsed(free) ? std::optional(reset->toUtc()) : std::nullopt;
}

// Looks up the player's level first and the number of days within it. Nothing comes back if the
// configs, the level or the duration are missing, which showPrice tells apart from a price of 0.
std::optional<qint64> priceOf(const Core::Config& balance, int playerLevel, int days)
{
    const auto levels = balance.Boosts ? balance.Boosts->Id.Levels : decltype(Core::BoostConfig::Levels)();
    const auto found = levels.find(playerLevel);
    if (found == levels.end())
        return std::nullopt;
    const auto step = Core::firstWith(found->second, &Core::BoostLevel::DurationTime, days);
    return step ? std::optional(step->Price) : std::nullopt;
}

}  // namespace

int BoostFlyout::Identifier() const { return Game::FlyoutIdentifier::BoostFlyout; }

void BoostFlyout::onCreated()
{
    Flyout::onCreated();
    // The index is the number of days, so the loop leaves out 0: that text is for the free boost,
    // whose length showVideo writes.
    for (int days = 1; days < durationTexts.size(); ++days)
        durationTexts[days]->SetKey(BOOST_DAY_TAG_KEY, UI::filledWith(days));
    plusSlider->onClick.add([this] { slider->setValue(slider->value() + 1); });
    minusSlider->onClick.add([this] { slider->setValue(slider->value() - 1); });
    // The buttons move only the slider; the chosen step is taken over here, whichever way it was
    // moved.
    slider->onValueChanged.add([this](double value) { duration = qint32(value); });
    adForBoost->OnPaid.add([this] { Close(); });
}

void BoostFlyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    durationTexts.first()->setText(QString());  // not known yet
    duration.subscribe([this](qint32) { showChoice(); }).until(this);
    service<Game::IVideoRewardsService>()->News().subscribe([this](const auto&) { showChoice(); }).until(this);
    service<Game::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([this](const auto& summary) { setBoost(summary); })
        .until(this);
    auto* const balance = service<Core::IConfigsService>();
    // The answer is not awaited: what it brings arrives by the stream subscribed to next.
    balance->GetConfigs({});
    balance->Configs().subscribe([this](const auto&) { showChoice(); }).until(this);
    freeBoost.TurnsAt(resetOf, Game::SECONDS_TO_RECOUNT);
    // The same offer coming again is dropped, so it does not set up the video button once more.
    Engine::distinct(freeBoost.Stream(), Game::isSameOffer<Game::FreeBoost>)
        .subscribe([this](const auto& free) { showVideo(free); })
        .until(this);
}

// ---- Loading ----

void BoostFlyout::setBoost(const Game::PlayerSummary& summary)
{
    playerLevel = summary.Level;
    money = summary.Balance;
    const Engine::DateTime end = boostEndOf(summary);
    isRunning = !UI::Countdown::IsOver(end);
    if (isRunning) {
        const auto showTimeLeft = [this](Engine::TimeSpan left) {
            boostPrice->SetKey(QStringLiteral("boost_running_label"),
                               UI::filledWith(Core::DateAndTime::ToTwoSignificant(left)));
        };
        // At the end the summary is asked for again. It arrives in setBoost, which then stops this
        // countdown or starts it with the new end.
        boostEnd.Start(this, end, {.onTick = showTimeLeft, .reload = [this](bool showError) {
                                       return checkForEndBoost(showError);
                                   }});
    } else {
        // Otherwise a countdown from before would go on writing over the price.
        boostEnd.Stop();
    }
    showChoice();
}

// The new summary comes by its stream.
Engine::Task<bool> BoostFlyout::checkForEndBoost(bool showError)
{
    const Engine::CancellationToken token = CTS().token();
    const auto summary = co_await service<Game::IPlayerService>()->GetPlayerSummary(token);
    // Without showError the answer is only looked at, so repeated failures are not reported to the
    // player each time.
    co_return showError ? UI::succeeded(summary, token) : summary.HasNoErrors();
}

// ---- Showing ----

void BoostFlyout::showChoice()
{
    const int level = duration.value();
    // The choice is locked while a boost runs, while a purchase is under way and while a video's
    // reward is awaited, so it cannot change under any of them.
    const bool isFree =
        !isRunning && !UI::isPaying(boostButton)
        && !service<Game::IVideoRewardsService>()->IsAwaited({Platform::AdMediationService::FREE_BOOST});
    for (Engine::Control* control : std::initializer_list<Engine::Control*>{slider, plusSlider, minusSlider})
        control->setInteractable(isFree);
    highlightText(level);
    // Exactly one of the two buttons shows. A running boost takes the paying one even at step 0,
    // since the time left is written on it.
    adForBoost->setActive(level == 0 && !isRunning);
    boostButton->setActive(level != 0 || isRunning);
    // The label is left alone here, because the countdown writes it.
    if (isRunning)
        boostButton->setInteractable(false);
    else
        showPrice();
}

void BoostFlyout::showPrice()
{
    const Core::BalanceConfig balance = service<Core::IConfigsService>()->Configs().value();
    // Either may come first; the arrival of the other calls this again by way of showChoice.
    if (!balance || !playerLevel) {
        boostButton->setInteractable(false);
        return boostPrice->setText({});  // shows a loader
    }
    const auto price = priceOf(*balance, *playerLevel, duration.value());
    // At step 0 the button is hidden, so what is found for 0 days is not seen.
    boostButton->setInteractable(price.has_value());
    if (!price)
        return boostPrice->SetKey(QStringLiteral("boost_no_price"), nullptr);
    boostPrice->setText(UI::Amounts::coins(*price));
    UI::bindCoinPrice(boostButton, money, *price, [this] { onBoosted(); });
}

void BoostFlyout::highlightText(int level)
{
    using Core::TextColorStyle;
    for (int i = 0; i < durationTexts.size(); ++i)
        durationTexts[i]->SetTextColor(i != level   ? TextColorStyle::Primary
                                       : level == 0 ? TextColorStyle::Promo
                                                    : TextColorStyle::Positive);
}

void BoostFlyout::showVideo(const Game::FreeBoost& free)
{
    // The period is an ISO 8601 duration: "PT6H" gives 6. One that cannot be read leaves the text
    // as it was.
    if (const auto period = Engine::TimeSpan::parseIso(free.Period))
        durationTexts.first()->SetKey(BOOST_HOUR_TAG_KEY, UI::filledWith(qint64(period->totalHours())));
    // This countdown writes on the video button, so it has to end before the button gets another
    // label.
    adsReset.Stop();
    if (free.LeftToWatch > 0)
        return adForBoost->Initialize({{Platform::AdMediationService::FREE_BOOST},
                                       BOOST_AD_KEY,
                                       [](const QString& text) { return text + u' ' + UI::StringUtils::IconAds; }});
    adForBoost->Withdraw();
    const auto showTimeLeft = [this](Engine::TimeSpan left) {
        // The hours are the total, not the part beyond whole days: 25 and a half hours give 25 and
        // 30.
        adForBoost->buttonText->SetKey(QStringLiteral("boost_next_video"),
                                       UI::filledWith(qint64(left.totalHours()), left.minutes()));
    };
    // Without a date to wait for, the button says that there are no videos.
    if (const auto reset = resetOf(free))
        adsReset.Start(this, *reset, {.onTick = showTimeLeft});
    else
        adForBoost->buttonText->SetKey(UI::AdButton::NO_ADS_AVAILABLE, nullptr);
}

// ---- Boosting ----

Engine::Task<> BoostFlyout::onBoosted()
{
    using Platform::AnalyticsLogger;
    const Engine::CancellationToken token = CTS().token();
    // Read before the wait, so the event names the days that were paid for.
    const qint32 days = duration.value();
    const qint64 coins = money ? money->Coins : 0;
    bool isBoosted = false;
    {
        // Busy only within this block: showChoice inside it locks the slider, and the call after a
        // failure, made once the block has ended, can free it again.
        const UI::BusyButton busy(boostButton);
        showChoice();
        isBoosted = UI::succeeded(co_await service<Game::IPlayerService>()->PlayerBoostRent(days, token), token);
    }
    if (!isBoosted)
        co_return showChoice();
    // Reached only after a success, so failed purchases are not logged as boosts.
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::BOOST_RENT_EVENT,
        {{AnalyticsLogger::EventParams::COINS_SPENT, coins}, {AnalyticsLogger::EventParams::DAYS_BOOST, days}});
    Close();
}

}  // namespace Dashboard
