// Products bought for money. The client's store asks here for its prices, and tells what was bought.
#include "sandbox/services/bank.h"
#include "sandbox/services/lootboxes.h"
#include "sandbox/services/services.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

// Store ids differ in their letters' case between platforms.
const Json* findProduct(const char* list, const char* member, const QString& id)
{
    // The first match wins, and null means that the list has none. The result points into the
    // balance data itself, so it is good only as long as that data stays in place.
    for (const Json& product : balanceData()[list].elements()) {
        if (product[member].toText().compare(id, Qt::CaseInsensitive) == 0)
            return &product;
    }
    return nullptr;
}

// Adds to skills that the player already has and never creates one, so callers may pass a name
// that a reward lacks.
void raiseSkill(Player& player, const QString& name, qint64 levels)
{
    if (player.skills.contains(name))
        player.skills[name] += int(levels);
}

void grantRewardsOf(Player& player, const Json& pack)
{
    // A reward may hold any mix of these members. Those that are absent count as 0 and change
    // nothing.
    for (const Json& reward : pack["rewards"].elements()) {
        player.balance.coins += reward["coin"].toInt64().value_or(0);
        player.balance.cash += reward["cash"].toInt64().value_or(0);
        raiseSkill(player, reward["skillName"].toText(), reward["levels"].toInt64().value_or(0));
        // Walks over a copy because raiseSkill writes to the player's skills meanwhile. The levels
        // for all come on top of those for the named skill: a skill at 3 with 2 of its own and 1
        // for all ends at 6.
        const OrderedMap<int> skills = player.skills;
        for (const auto& [name, level] : skills)
            raiseSkill(player, name, reward["allSkillsByLevels"].toInt64().value_or(0));
    }
}

// Each id also in small letters, as one of the phones' stores writes it.
Answer storeRecords(const GameState& state, const Player&)
{
    Json records = Json::list();
    for (const Json& product : balanceData()["storePrices"].elements()) {
        // An id that is already in small letters would appear twice, so the duplicate is removed
        // and the product gets one record.
        QStringList spellings{product["id"].toText(), product["id"].toText().toLower()};
        spellings.removeDuplicates();
        // The first spelling is the one from the balance data, so withdrawing that exact id hides
        // both records.
        if (state.withdrawnProducts.contains(spellings.first()))
            continue;
        // Pence become pounds: 499 gives 4.99 and the text "£4.99", and 500 is written "£5.00"
        // with both decimals.
        const double price = double(product["pence"].toInt64().value_or(0)) / 100;
        const QString text = QString::fromUtf8("£") + QString::number(price, 'f', 2);
        for (const QString& id : spellings)
            records.append(record({{"id", id}, {"priceText", text}, {"price", price}, {"currency", "GBP"}}));
    }
    return records;
}

// Looks for the id in one list after another and grants the first match, so the order of the
// branches decides if an id stands in two lists. Only the last branch, reached when nothing knows
// the id, reports a missing product.
Answer grantProduct(GameState& state, const Json& body, Player& player)
{
    const QString id = body["productId"].toText();
    // Comes before any branch changes the balance, skills or employees, and runs even if the
    // purchase is then refused.
    saveRent(state, player);
    if (const Json* bundle = findProduct("bundles", "bundle", id)) {
        player.balance.coins += (*bundle)["bundle_coins"].toInt64().value_or(0);
        player.balance.cash += (*bundle)["bundle_cash"].toInt64().value_or(0);
    } else if (const Json* extension = findProduct("rentExtensions", "inAppId", id)) {
        const QString employee = (*extension)["name"].toText();
        if (player.employees.contains(employee))
            return refusal(409, "OPERATION_LOCKED", "The employee is hired already");
        player.employees.append(employee);
    } else if (const Json* pack = findProduct("starterPacks", "id", id)) {
        // One pack for each player: having bought any starter pack closes the others too. The date
        // set below serves as the mark.
        if (player.starterPackBought)
            return refusal(409, "OPERATION_LOCKED", "A starter pack was bought already");
        grantRewardsOf(player, *pack);
        player.starterPackBought = state.now;
    } else if (const Json* promotion = findProduct("promotions", "id", id)) {
        grantRewardsOf(player, *promotion);
    } else if (const Json* box = findProduct("lootboxes", "sku", id)) {
        // The box makes its own answer, which tells more than done() does. The venue in the
        // request matters only here.
        return openLootbox(state, player, *box, body["venueId"].toText());
    } else if (const auto redeemed = redeemPersonalOffer(state, player, id)) {
        return *redeemed;
    } else {
        return refusal(404, "PRODUCT_NOT_FOUND", "The sandbox does not know what " + id + " grants");
    }
    return done();
}

// The client asks again until it has heard that a purchase was granted: the answer names it.
Answer purchase(GameState& state, const Call& call, Player& player)
{
    const Json body = call.json();
    const QString transaction = body["transactionId"].toText();
    // A repeated request gets the stored answer before anything is granted, so asking again never
    // gives the goods twice.
    if (state.grantedPurchases.contains(transaction))
        return Answer::bytes(state.grantedPurchases[transaction].toUtf8(), "application/json");
    const Answer answer = grantProduct(state, body, player);
    // A refusal is not remembered, so the same transaction may be tried again. An empty id must
    // not be stored either, or each later purchase without an id would get this answer and no
    // goods.
    if (answer.status != 200 || transaction.isEmpty())
        return answer;
    // The answer is read back from its bytes so that the transaction can be added to whatever the
    // branch returned. If it cannot be read as JSON, an empty record takes its place.
    Json granted = Engine::readJson<Json>(answer.body).value.value_or(Json::record());
    granted.set("transactionId", transaction);
    // The text stored is that of the record returned below, so the first answer and the repeated
    // ones carry the same content.
    state.grantedPurchases[transaction] = QString::fromUtf8(Engine::writeJson(granted));
    return granted;
}

}  // namespace

void addStore(Backend& backend)
{
    ServiceRoutes routes(backend, "STORE");
    routes.get("/products", storeRecords);
    routes.post("/purchase", purchase);
}

}  // namespace Sandbox
