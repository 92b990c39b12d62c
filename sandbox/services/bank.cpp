// What the bank sells for coins, and what it offers for money.
#include "sandbox/services/bank.h"

#include "sandbox/services/services.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

constexpr double STARTER_PACK_DAYS = 3;

Answer buyContracts(const GameState&, const Call& call, Player& player)
{
    for (const Json& bundle : balanceData()["contractBundles"].elements()) {
        if (bundle["id"].toText() != call.place("bundleId"))
            continue;
        // A missing price counts as 0. The coins are checked before they are taken, so a refusal
        // changes nothing.
        const qint64 price = bundle["price"].toInt64().value_or(0);
        if (player.balance.coins < price)
            return notEnough("coins");
        player.balance.coins -= price;
        // A bundle may fill several tiers, one a line. A line without a tier goes to tier 1, and
        // one without an amount adds nothing.
        for (const Json& line : bundle["bundle"].elements())
            player.balance.contract(int(line["tier"].toInt64().value_or(1))) += line["amount"].toInt64().value_or(0);
        return toJson(randomId());
    }
    return refusal(404, "BUNDLE_NOT_FOUND", "There is no such bundle");
}

Json starterPackConfigs(const GameState& state, const Player&)
{
    auto packs = balanceData()["starterPacks"].elements();
    // Works on a local list, so the balance data keeps its packs and one that is no longer
    // unlisted shows up again.
    packs.removeIf([&](const Json& pack) { return state.unlistedPacks.contains(pack["id"].toText()); });
    return Json::list(packs);
}

Json starterPackState(const GameState&, const Player& player)
{
    return record({{"playerID", player.id},
                   {"expiresAt", player.joined + TimeSpan::fromDays(STARTER_PACK_DAYS)},
                   {"boughtDate", player.starterPackBought}});
}

// One thing in an offer. redeemPersonalOffer() goes by `kind` to decide whether the quantity is
// added to the player's skills or to a currency.
struct Slot {
    const char* id;
    const char* kind;    // "currency" or "skill"
    const char* reward;  // "coins", "cash" or a skill
    int quantity;
};
// The template for one reward has the first slot only.
QList<Slot> slotsOf(const QString& code)
{
    // Any code but "offer_single" gets the three slots below, an unknown one included.
    if (code == "offer_single")
        return {{"slot_1", "currency", "coins", 450}};
    return {{"slot_1", "currency", "coins", 300},
            {"slot_2", "currency", "cash", 200'000},
            {"slot_3", "skill", "lawyer", 2}};
}

QString personalProduct(qsizetype index)
{
    // The index counts from 0 and the product from 1, so the first offer's product ends in
    // "personalised1".
    return QString("com.morveskgames.tarvenorgo.personalised%1").arg(index + 1);
}

// Each offer can be bought once, until the next ones begin.
QString redemption(const PromotionPeriod& period, qsizetype index)
{
    // Stored in player.claimed and compared as text, so nominations() and redeemPersonalOffer()
    // must both build it here. The promotion's number makes an old purchase stop counting: "offer
    // 0 of promotion 7" does not block offer 0 of promotion 8.
    return QString("offer %1 of promotion %2").arg(index).arg(period.number);
}

Json named(const QString& id, const QString& code, const QString& grouping)
{
    return record({{"id", id}, {"code", code}, {"name", code}, {"grouping", grouping}});
}

// An offer laid out by the client's template of the name `code`.
Json nominated(const GameState& state, const PromotionPeriod& period, const QString& code, const QString& productId)
{
    // Slots and rewards come from the same slotsOf() and are tied together by "slotId". The
    // purchase reads slotsOf() too, so the player gets the quantities shown here.
    const Json slots = listOf(slotsOf(code), [](const Slot& slot) {
        return record({{"id", slot.id}, {"type", slot.kind}, {"reward", slot.reward}});
    });
    const Json rewards = listOf(slotsOf(code), [](const Slot& slot) {
        return record({{"id", QString("reward_") + slot.id},
                       {"quantity", slot.quantity},
                       {"slotType", named(slot.kind, slot.kind, slot.kind)},
                       {"slotId", slot.id},
                       {"reward", named(slot.reward, slot.reward, slot.kind)},
                       {"isActive", true},
                       {"coinsEquivalent", 100}});
    });
    const Json background = record(
        {{"id", "background"}, {"placement", "background"}, {"value", state.pictures + "/offer/" + code + ".png"}});
    const Json title = record({{"id", "title"}, {"placement", "title"}, {"value", "A head start for your city"}});
    const Json blueprint =
        record({{"id", "blueprint_" + code},
                {"name", code},
                {"code", code},
                {"createdAt", period.start},
                {"isActive", true},
                {"config", record({{"slots", slots}, {"images", Json::list()}, {"translations", Json::list()}})}});
    // These prices are fixed and do not follow from the slots, so a change to slotsOf() leaves
    // them as they are.
    const Json pricing =
        record({{"value", record({{"inCoins", 700}, {"inGBP", 12.0}})},
                {"price", record({{"inGBP", 4.99}, {"inUSD", 5.99}, {"product", productId}})},
                {"discount", record({{"offer", 0.5}, {"player", 0.0}, {"product", 0.0}, {"final", 0.5}})}});
    return record({{"id", "offer_" + code},
                   {"name", code},
                   {"startDate", period.start},
                   {"endDate", period.end},
                   {"blueprint", blueprint},
                   {"minimalDiscount", 0.1},
                   {"priority", named("normal", "normal", "priority")},
                   {"triggers", Json::list()},
                   {"images", Json::list({background})},
                   {"translations", Json::list({title})},
                   {"criteria", Json::list()},
                   {"rewards", rewards},
                   {"hasRedemptionLimit", true},
                   {"redemptionLimit", 1},
                   {"isActive", true},
                   {"pricing", pricing},
                   {"rank", Json()}});
}

Answer nominations(const GameState& state, const Player& player)
{
    const PromotionPeriod period = promotionPeriod(state, player);
    Json offers = Json::record();
    for (qsizetype i = 0; i < state.blueprints.size(); ++i) {
        // An offer's key has the same number as its product and does not move up when another is
        // bought: once the first is gone, the keys begin at "2".
        if (!player.claimed.contains(redemption(period, i)))
            offers.set(QString::number(i + 1), nominated(state, period, state.blueprints[i], personalProduct(i)));
    }
    return record({{"nominationId", QString("nomination-%1").arg(period.number)}, {"offers", offers}});
}

}  // namespace

// No value means that the product is not one of the current personal offers, which the caller can
// tell apart from a refusal.
std::optional<Answer> redeemPersonalOffer(const GameState& state, Player& player, const QString& productId)
{
    // The product id does not name a promotion, so a purchase counts for the period that holds
    // when it is redeemed, even if the offer was shown in an earlier one.
    const PromotionPeriod period = promotionPeriod(state, player);
    for (qsizetype i = 0; i < state.blueprints.size(); ++i) {
        if (personalProduct(i) != productId)
            continue;
        if (player.claimed.contains(redemption(period, i)))
            return refusal(409, "OPERATION_LOCKED", "The offer was bought already");
        player.claimed.append(redemption(period, i));
        for (const Slot& slot : slotsOf(state.blueprints[i])) {
            const QString reward = slot.reward;
            // Compared as text, since == on two char pointers would compare addresses. Skills are
            // stored with a capital, so "lawyer" is added to "Lawyer".
            if (QLatin1String(slot.kind) == QLatin1String("skill"))
                player.skills[reward.left(1).toUpper() + reward.mid(1)] += slot.quantity;
            else
                grantCurrency(player, reward, slot.quantity);
        }
        return done();
    }
    return std::nullopt;
}

void addBank(Backend& backend)
{
    ServiceRoutes contracts(backend, "CONTRACT_BUNDLES_URL");
    // Answers the same list that buyContracts() searches, so the ids and prices shown are those
    // charged.
    contracts.get("/", [](const Call&) { return balanceData()["contractBundles"]; });
    contracts.post("/{bundleId}/buy", buyContracts);
    ServiceRoutes packs(backend, "STARTER_PACK_URL");
    packs.get("/config", starterPackConfigs);
    packs.get("/player-state", starterPackState);
    ServiceRoutes(backend, "PERSONALIZED_OFFERS_URL").get("/nomination", nominations);
}

}  // namespace Sandbox
