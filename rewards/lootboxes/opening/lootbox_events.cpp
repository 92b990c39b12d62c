/*
 * Translates the stages of opening a case into analytics events. Each function builds its
 * parameters from the purchase and from the venues loaded so far, and changes neither. Opening
 * everything at once sends one event for the whole batch and then reuses the single-chest event,
 * so chests are reported alike either way.
 */
#include "rewards/lootboxes/opening/lootbox_events.h"

#include "platform/analytics/analytics_logger.h"

namespace Rewards::LootboxEvents {

namespace {

using Logger = Platform::AnalyticsLogger;
using Params = Logger::EventParams;

// Empty, and not absent, for a venue that has not loaded.
QString nameOf(const LootboxVenues& venues, const QString& id)
{
    // Venues load separately from the purchase, so an event may be sent before the name is known.
    const auto venue = venues.Venue(id);
    return venue ? venue->Name : QStringLiteral("");
}

}  // namespace

void opened(const Game::Lootboxes::LootboxReward& purchase, const Game::Lootboxes::Rewards& chest,
            const LootboxVenues& venues)
{
    // Starts with the case and grows by the kinds the chest holds. A kind that isn't in it leaves
    // its parameter out, instead of sending 0.
    Logger::Parameters parameters{{Params::LOOTBOX_ID, purchase.LootboxBundleId}};
    const auto add = [&](const Logger::Parameters& more) { parameters += more; };
    if (chest.Coins)
        add({{Params::COINS, chest.Coins->Amount}});
    if (chest.Influence)
        add({{Params::INFLUENCE, chest.Influence->Amount}});
    if (chest.Skill)
        add({{Params::SKILL, chest.Skill->SkillName}, {Params::SKILL_LEVEL, chest.Skill->Levels}});
    if (chest.FreeUpgrade)
        add({{Params::FREE_UPGRADE_CARD, chest.FreeUpgrade->Usages}});
    if (chest.AgentTravel)
        add({{Params::INSTANT_TRAVEL_CARD, chest.AgentTravel->Usages}});
    if (chest.SharePrinting)
        add({{Params::PRINTING_CARD, chest.SharePrinting->Usages}});
    if (const auto& won = chest.Venue)
        add({{Params::VENUE_ID, won->VenueId},
             {Params::VENUE_NAME, nameOf(venues, won->VenueId)},
             {Params::SHARES, won->Shares}});
    // Has parameter names of its own, so a chest that holds both ordinary and premium shares
    // reports the two side by side.
    if (const auto& won = chest.PremiumVenue)
        add({{Params::VENUE_ID_PREMIUM, won->VenueId},
             {Params::VENUE_NAME_PREMIUM, nameOf(venues, won->VenueId)},
             {Params::SHARES_PREMIUM, won->Shares}});
    Logger::LogEvent(Logger::Events::PREMIUM_LOOTBOX_OPEN, parameters);
}

void openedAll(const Game::Lootboxes::LootboxReward& purchase, const QList<Game::Lootboxes::Rewards>& chests,
               const LootboxVenues& venues)
{
    // The batch event goes first and carries the count: 3 chests give one event with 3, followed
    // by three single ones.
    Logger::LogEvent(Logger::Events::PREMIUM_OPEN_ALL_LOOTBOXES,
                     {{Params::LOOTBOX_ID, purchase.LootboxBundleId},
                      {Params::VENUE_NAME_PREMIUM, nameOf(venues, purchase.VenueId)},
                      {Params::NUMBER_OF_LOOTBOXES_BASIC, int(chests.size())}});
    for (const Game::Lootboxes::Rewards& chest : chests)
        opened(purchase, chest, venues);
}

void summaryDisplayed(const Game::Lootboxes::LootboxReward& purchase, const LootboxVenues& venues)
{
    // value() returns a default-constructed venue for an unknown id, so the name can be read here
    // without a check.
    Logger::LogEvent(Logger::Events::PREMIUM_CONGRATS_SCREEN_DISPLAYED,
                     {{Params::LOOTBOX_ID, purchase.LootboxBundleId},
                      {Params::VENUE_ID_PREMIUM, purchase.VenueId},
                      {Params::VENUE_NAME_PREMIUM, venues.Venues.value(purchase.VenueId).Name}});
}

}  // namespace Rewards::LootboxEvents
