/*
 * Shows what the next level of a property costs and brings, and orders its construction.
 * Initialize draws the offer from the payload and then follows the property's level. Each update
 * passes through show, which turns to the construction countdown, declares the offer over, or
 * binds the price. The price in turn follows the player's balance, and a press on the button runs
 * startLevelUp, which reports success through OnLevelUpFinished. The payload supplies the
 * estimates, while the price and duration come from the followed level.
 */
#include "portfolio/level/level_up_content.h"

#include "core/utils/date_and_time.h"
#include "engine/text/logging.h"
#include "game/account/own_balance.h"
#include "game/map/venue_event_parameters.h"
#include "game/property/portfolio_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"

namespace Portfolio {
namespace {

constexpr QLatin1String UNDER_CONSTRUCTION_KEY{"property_level_under_construction"};
constexpr QLatin1String BUILT_KEY{"property_level_built"};

QString levelDigits(std::optional<qint64> level) { return level ? QString::number(*level) : QString(); }

}  // namespace

void LevelUpEstimationsContent::SetupTexts(std::optional<qint64> currentLevel, std::optional<qint64> nextLevel,
                                           std::optional<qint64> currentValue, std::optional<qint64> estimatedValue)
{
    currentLevelText->SetKey(CURRENT_LEVEL_LABEL_KEY, UI::filledWith(levelDigits(currentLevel)));
    nextLevelText->SetKey(NEXT_LEVEL_LABEL_KEY, UI::filledWith(levelDigits(nextLevel)));
    currentValueText->setText(UI::Amounts::shortCash(currentValue.value_or(0)));
    estimatedValueText->setText(UI::Amounts::shortCash(estimatedValue.value_or(0)));
    // What counts is whether a value is there, not its size: an estimate of 0 is shown, a missing
    // one is hidden along with its arrow part.
    estimatedParent->setActive(estimatedValue && nextLevel);
    indicator->setActive(estimatedValue && nextLevel);
}

QString LevelUpContent::BlockedReason(const Payload& payload)
{
    // Missing and zero are treated alike here, and this test comes before the one for shares. With
    // a complete offer, 499 shares give the shares key and 500 give the empty string.
    if (!payload.NextLevel.value_or(0) || !payload.CostInCash.value_or(0)
        || !payload.EstimatedPropertyValue.value_or(0))
        return NO_NEXT_LEVEL_KEY;
    return payload.Shares < LEVEL_REQUIREMENT_SHARES ? QString(LEVEL_UP_REQUIREMENTS_SHARES_KEY) : QString();
}

void LevelUpContent::Initialize(const std::optional<Payload>& payload, qint64 ownedSharesAmount)
{
    if (!payload)
        return Engine::Log::error("Payload for level up is null!");
    m_payload = *payload;
    m_ownedShares = ownedSharesAmount;
    // Forgets the level of an earlier payload. Otherwise the first update for a new property could
    // differ from it and raise OnOfferOver at once.
    m_pricedLevel.reset();
    showOffer();
    if (m_payload.BuiltUntil)
        showConstruction(*m_payload.BuiltUntil);
    const auto follow = [this](const Game::PropertyLevelInfo& level) {
        // Updates that come while the button is paying are dropped, so the price is not swapped
        // and the offer not called off under a running order.
        if (!UI::isPaying(levelUp))
            show(level);
    };
    // The loader of m_level reads m_payload.VenueID, so the payload has to be stored before this
    // subscription.
    m_followed = m_level.Subscribe(follow).untilHidden(this);
}

void LevelUpContent::show(const Game::PropertyLevelInfo& level)
{
    const auto& state = level.ProgressionLevel;
    // A running construction goes first, whatever else the update holds. Its end is derived:
    // started at 10:00 with a length of two hours, it ends at 12:00.
    if (const auto& running = state.NextInProgress)
        return showConstruction(running->Started + running->Length);
    // The payload has already put a construction on display, so an update that names none must not
    // bring the terms back.
    if (m_payload.BuiltUntil)
        return;
    // The first priced update sets m_pricedLevel, and later ones are held against it. If the price
    // was bound at level 3 and an update says 4, the offer no longer stands and the listener
    // decides what to do.
    if (m_pricedLevel && *m_pricedLevel != state.Level)
        return OnOfferOver();
    terms->setActive(level.ValuationLevel.has_value());
    if (!level.ValuationLevel)
        return;
    const auto& next = *level.ValuationLevel;
    durationText->setText(UI::StringUtils::IconTime + Core::DateAndTime::ToTwoSignificant(next.LevelUpTime));
    m_pricedLevel = state.Level;
    if (next.LevelUpCostCash)
        bindPrice(*next.LevelUpCostCash, next.LevelUpCostCoins.value_or(0));
}

void LevelUpContent::showOffer()
{
    const QString reason = BlockedReason(m_payload);
    levelUp->setActive(reason.isEmpty());
    if (!reason.isEmpty())
        blockedInfoText->SetKey(reason, UI::filledWith(LEVEL_REQUIREMENT_SHARES));
    blockedInfoText->setActive(!reason.isEmpty());

    // The fraction is cut off, not rounded: 0.25 per share on 750 shares is 187.5 and becomes 187.
    const auto ofHolding = [this](double perShare) { return qint64(perShare * double(m_ownedShares)); };
    const std::optional<double> nextProfit = m_payload.EstimatedProfitPerShare;
    currentLevel->setText(levelDigits(m_payload.CurrentLevel));
    propertyValueEstimatonContent->SetupTexts(m_payload.CurrentLevel, m_payload.NextLevel,
                                              m_payload.CurrentPropertyValue, m_payload.EstimatedPropertyValue);
    // A missing estimate is passed on as missing and not as 0, since SetupTexts hides the
    // estimated side only for a value that is not there.
    profitEstimationContent->SetupTexts(m_payload.CurrentLevel, m_payload.NextLevel, ofHolding(m_payload.CurrentProfit),
                                        nextProfit ? std::optional(ofHolding(*nextProfit)) : std::nullopt);
}

void LevelUpContent::showConstruction(const Engine::DateTime& end)
{
    // The offer's parts and the construction text exclude each other. The casts give the braced
    // list one element type, which the loop needs.
    for (Engine::Behaviour* const part :
         {terms, static_cast<Engine::Behaviour*>(levelUp), static_cast<Engine::Behaviour*>(blockedInfoText)})
        part->setActive(false);
    constructionText->setActive(true);
    const auto showLeft = [this](Engine::TimeSpan left) {
        // A remaining time of zero switches the text from the one under construction to the one
        // for a finished level.
        const bool isBuilt = left == Engine::TimeSpan();
        constructionText->SetKey(isBuilt ? BUILT_KEY : UNDER_CONSTRUCTION_KEY,
                                 UI::filledWith(Core::DateAndTime::ToTwoSignificant(left)));
    };
    m_construction.Start(this, end, {.onTick = showLeft});
}

void LevelUpContent::bindPrice(qint64 cash, qint64 coins)
{
    const QString inCoins = UI::Amounts::brief(coins, UI::StringUtils::IconCoins);
    costInCash->setText(UI::Amounts::shortCash(cash) + (coins > 0 ? "  " + inCoins : QString()));

    levelUp->setInteractable(true);

    const auto bind = [this, cash, coins](const UI::OwnBalance& balance) {
        // The coin price is bound only when the cash suffices and the coins alone fall short. For
        // a cost of 1000 cash and 5 coins, a balance of 1200 and 3 leads here, while 800 and 3
        // goes to the cash price, as does a balance not yet known.
        if (balance && balance->Cash >= cash && balance->Coins < coins)
            UI::bindCoinPrice(levelUp, balance, coins, {});
        else
            UI::bindCashPrice(
                levelUp, balance, cash, [this] { startLevelUp(); }, coins);
    };
    m_price = Game::ownBalance().subscribe(bind).until(this);
}

Engine::Task<> LevelUpContent::startLevelUp()
{
    // A copy, because m_payload may be replaced by another Initialize during the waits below. The
    // log entry then still describes the property that was ordered.
    const Payload order = m_payload;
    const UI::BusyButton busy(levelUp);
    // The order is made before the burst of particles and its answer awaited after it, so success
    // or failure is handled only once the burst is over.
    const auto ordered = service<Game::IPortfolioService>()->PostLevelUp(order.VenueID, order.CurrentLevel,
                                                                         order.NextLevel, {}, {}, order.CT);
    co_await UI::Particles::burstAtCounter(Core::Particles::ParticleType::CashClickedStationary);
    const auto answer = co_await ordered;
    if (!UI::succeeded(answer, order.CT))
        co_return m_level.Doubt();  // the answer alone may have been lost
    logLevelUp(order);
    OnLevelUpFinished();
}

void LevelUpContent::logLevelUp(const Payload& payload) const
{
    using Logger = Platform::AnalyticsLogger;
    // Optional figures that are missing are logged as 0.
    Logger::Parameters parameters{{Logger::EventParams::CASH_SPENT, payload.CostInCash.value_or(0)},
                                  {Logger::EventParams::VENUE_SHARES, m_ownedShares},
                                  {Logger::EventParams::VENUE_ID, payload.VenueID},
                                  {Logger::EventParams::VENUE_CURRENT_LVL, payload.CurrentLevel.value_or(0)},
                                  {Logger::EventParams::VENUE_CATEGORY, payload.Category}};
    parameters += Game::venuePlaceParameters(payload.Country, payload.City, payload.Latitude, payload.Longitude);
    parameters.append({Logger::EventParams::TREND_VALUE, payload.Trend});
    parameters.append({Logger::EventParams::VENUE_LVL_PURCHASED, payload.NextLevel.value_or(0)});
    Logger::LogEvent(Logger::Events::LEVEL_UP_PROPERTY, parameters);
}

}  // namespace Portfolio
