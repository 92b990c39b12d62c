// Products bought for money. The client's store tells the stand-in what was bought: POST /purchase with the product's
// id, and for promotions what they grant.
#include "sandbox/services/lootboxes.h"
#include "sandbox/services/services.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

// Store ids differ in their letters' case between platforms.
const Json* findProduct(const char* list, const char* member, const QString& id)
{
    for (const Json& product : balanceData()[list].elements()) {
        if (product[member].toText().compare(id, Qt::CaseInsensitive) == 0)
            return &product;
    }
    return nullptr;
}

void raiseSkill(Player& player, const QString& name, qint64 levels)
{
    if (player.skills.contains(name))
        player.skills[name] += int(levels);
}

void grantStarterPack(const GameState& state, Player& player, const Json& pack)
{
    for (const Json& reward : pack["rewards"].elements()) {
        player.balance.coins += reward["coin"].toInt64().value_or(0);
        player.balance.cash += reward["cash"].toInt64().value_or(0);
        raiseSkill(player, reward["skillName"].toText(), reward["levels"].toInt64().value_or(0));
        const OrderedMap<int> skills = player.skills;
        for (const auto& [name, level] : skills)
            raiseSkill(player, name, reward["allSkillsByLevels"].toInt64().value_or(0));
    }
    player.starterPackBought = state.now;
}

Answer purchase(GameState& state, const Call& call, Player& player)
{
    const Json body = call.json();
    const QString id = body["productId"].toText();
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
        grantStarterPack(state, player, *pack);
    } else if (const Json* box = findProduct("lootboxes", "sku", id)) {
        return openLootbox(state, player, *box, body["venueId"].toText());
    } else if (id.startsWith("com.morveskgames.tarvenorgo.", Qt::CaseInsensitive)
               && (body["coins"].toInt64().value_or(0) > 0 || body["cash"].toInt64().value_or(0) > 0)) {
        player.balance.coins += body["coins"].toInt64().value_or(0);
        player.balance.cash += body["cash"].toInt64().value_or(0);
    } else {
        return refusal(404, "PRODUCT_NOT_FOUND", "The stand-in does not know what " + id + " grants");
    }
    return done();
}

}  // namespace

void addStore(Backend& backend) { ServiceRoutes(backend, "STORE").post("/purchase", purchase); }

}  // namespace Sandbox
