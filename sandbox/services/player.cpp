// The player's money, profile and skills.
#include "sandbox/services/services.h"
#include "sandbox/state/people.h"
#include "sandbox/state/progress.h"

namespace Sandbox {
namespace {

// The /validate/bad-words route looks for these anywhere in a text and ignores case, so a short
// entry would also catch longer words that contain it.
constexpr const char* FORBIDDEN_WORDS[] = {"badword", "scoundrel", "swindler"};
// Both updateProfile, which charges this, and /v2/profile/update/cost, which announces it, read
// this constant, so the two prices agree.
constexpr int PROFILE_CHANGE_COINS = 20;
constexpr const char* HOME_TOWN = "Riverton";

// The level is capped at MAXIMUM_LEVEL when the next threshold is looked up, so at the top both
// thresholds are equal. The cash limit grows evenly: level 3 gives 1,500,000. maxRefillCoins is
// the whole coin balance, the same bound that refill enforces.
Answer summary(const GameState& state, const Player& player)
{
    const qint64 value = propertyValue(state, player);
    const int level = levelOf(state, player);
    return record({{"balance", player.balance},
                   {"propertyValue", value},
                   {"currentLevelThreshold", levelThreshold(level)},
                   {"nextLevelThreshold", levelThreshold(std::min(level + 1, MAXIMUM_LEVEL))},
                   {"level", level},
                   {"cashLimit", 500'000 * level},
                   {"lastRent", player.lastRent},
                   {"maxRefillCoins", player.balance.coins},
                   {"boostEndDate", player.boostUntil}});
}

// A null player means that the person is not among the players of the state. The properties are
// then counted through holdingsOf, and capacities, joining date and achievements are fixed or
// derived from the level.
Json profile(const GameState& state, const Person& person, const Player* player)
{
    // A holding whose venue is unknown still counts as a property, but not as a special one.
    const auto isSpecial = [&](const QString& id) {
        const auto venue = state.venues.venue(id);
        return venue && venue->isSpecial();
    };
    qint64 count = 0, special = 0;
    if (player) {
        count = player->holdings.size();
        special = std::ranges::count_if(player->holdings, isSpecial, &Holding::venueId);
    } else {
        for (const PersonsShares& holding : holdingsOf(state, person)) {
            ++count;
            special += holding.venue.isSpecial();
        }
    }
    const Json geography = record({{"zipCode", ""},
                                   {"regionCode", ""},
                                   {"city", HOME_TOWN},
                                   {"countryCode", person.countryCode},
                                   {"ip", ""},
                                   {"metroCode", ""},
                                   {"coordinates", record({{"latitude", 0.0}, {"longitude", 0.0}})},
                                   {"timeZone", "UTC"}});
    // Persons without a Player share this fixed joining date. The expiration date below is
    // reckoned from whichever date is chosen here.
    const DateTime joined = player ? player->joined : DateTime(2024, 3, 1, 0, 0, 0, Engine::DateKind::Utc);
    return record({{"name", person.name},
                   {"photo", ""},
                   {"photo_small", ""},
                   {"avatar", avatarAddress(state, person.avatarId)},
                   {"level", person.level},
                   {"joinDate", joined},
                   {"expirationDate", joined.addYears(50)},
                   {"vipStatus", false},
                   {"isGuest", player && player->isGuest},
                   {"numberOfProperties", count},
                   {"numberOfSpecialProperties", special},
                   {"achievementsCompleted", player ? 0 : person.level / 6},
                   {"portfolioCapacity", player ? portfolioCapacity(*player) : 50},
                   {"paperworkCapacity", PAPERWORK_CAPACITY},
                   {"marketplaceCapacity", player ? marketplaceCapacity(*player) : 5},
                   {"playerID", person.id},
                   {"user_id", person.id},
                   {"playerId", person.id},
                   {"empireValue", worthOf(state, person)},
                   {"geoInfo", geography},
                   {"countryCode", person.countryCode},
                   {"city", HOME_TOWN}});
}

struct SkillEffect {
    const char* name;
    // A fraction where isAmount is false, so 0.04 at level 3 makes an impact of 0.12; otherwise a
    // plain number added per level.
    double perLevel;
    bool isAmount;
};
// What each level of a skill is worth; the economy reckons with the same figures.
constexpr SkillEffect SKILL_EFFECTS[] = {
    {"Accountant", 0.04, false}, {"Zantho", 1, true},       {"Lawyer", 0.03, false},   {"Auctioner", 1, true},
    {"Speculator", 0.01, false}, {"Tarvenor", 0.01, false}, {"Innovator", 0.02, false}};

// An unknown skill, or one without a numeric maximum, yields 0. As buySkill refuses any level at
// or above the maximum, such a skill can't be bought.
int skillMaximum(const QString& name)
{
    for (const Json& skill : balanceData()["skills"].elements()) {
        if (skill["name"].toText() == name)
            return int(skill["max"].toInt64().value_or(0));
    }
    return 0;
}

constexpr double SKILL_SALE = 0.2;

// The price of going from the given level to the next, rounded to whole coins. Level 2 costs 5 + 3
// * 2 = 11 coins, and on sale 11 * 0.8 = 8.8, which becomes 9.
qint64 skillPrice(int level, bool isOnSale) { return qRound64((5 + 3 * level) * (isOnSale ? 1 - SKILL_SALE : 1)); }

// Without onSale every skill has its full price, which is how the skills of a player are shown
// under /player/{playerId}/skills. For a skill on sale, "net" and upgradeCost hold the reduced
// price and "list" the full one: at level 2 these are 9 and 11.
Json skills(const OrderedMap<int>& levels, const QStringList& onSale = {})
{
    return listOf(SKILL_EFFECTS, [&](const SkillEffect& effect) {
        const int level = levels.value(effect.name);
        const bool isOnSale = onSale.contains(effect.name);
        const qint64 price = skillPrice(level, isOnSale);
        const Json discounts =
            isOnSale ? Json::list({record({{"value", SKILL_SALE}, {"name", "sale"}})}) : Json::list();
        return record({{"name", effect.name},
                       {"upgradeCost", price},
                       {"level", level},
                       {"impact", effect.perLevel * level},
                       {"nextLevelImpact", effect.perLevel * (level + 1)},
                       {"impactType", effect.isAmount ? "amount" : "percent"},
                       {"price", record({{"net", double(price)},
                                         {"list", double(skillPrice(level, false))},
                                         {"currency", "coin"},
                                         {"discounts", discounts}})}});
    });
}

// The price comes from skillPrice with the same sale list that the player's own skill list uses,
// so what is shown is what is charged. All refusals come before the first change.
Answer buySkill(const GameState& state, const Call& call, Player& player)
{
    const QString name = call.json()["skill"].toText();
    if (!player.skills.contains(name))
        return refusal(404, "SKILL_NOT_FOUND", "There is no skill " + name);
    // This refers into player.skills, so the increment below changes the player. The check above
    // comes first because the subscript would create an entry for an unknown name.
    int& level = player.skills[name];
    if (level >= skillMaximum(name))
        return refusal(409, "SKILL_MAXED", "The skill has its highest level");
    const qint64 price = skillPrice(level, player.skillsOnSale.contains(name));
    if (player.balance.coins < price)
        return notEnough("coins");
    player.balance.coins -= price;
    // Has to come before the level rises, so that saveRent still sees the old skill level.
    saveRent(state, player);
    ++level;
    did(state, player, "buySkill");
    return record(
        {{"paid", record({{"cash", Json()}, {"coin", record({{"value", price}, {"transactionID", randomId()}})}})}});
}

// The query says which fields to change and the body carries their values; a value in the body
// without its field in the query is ignored. Everything is checked before coins are taken, so a
// refused request changes nothing.
Answer updateProfile(const Call& call, Player& player)
{
    const Json body = call.json();
    const QStringList fields = call.queryValues("field");
    const QString name = body["name"].toText().trimmed(), country = body["geoInfo"]["countryCode"].toText();
    const QString avatar = body["avatarId"].toText();
    if (fields.contains("name") && (name.isEmpty() || name.size() > 100))
        return refusal(400, "INVALID_NAME", "The name is empty or too long");
    if (fields.contains("geoInfo") && country.size() != 2)
        return refusal(400, "INVALID_COUNTRY", "The country is no two-letter code");
    // "disable" is no avatar id but a wish to have none: it skips the search among known avatars
    // and is stored as an empty id.
    const bool wantsPhoto = avatar == "disable";
    if (fields.contains("avatar") && !wantsPhoto
        && std::ranges::none_of(balanceData()["avatars"].elements(),
                                [&](const Json& known) { return known["id"].toText() == avatar; }))
        return refusal(404, "AVATAR_NOT_FOUND", "There is no such avatar");
    // The first name is free, and so are avatars.
    const bool costs = player.profileCompleted && (fields.contains("name") || fields.contains("geoInfo"));
    if (costs && player.balance.coins < PROFILE_CHANGE_COINS)
        return notEnough("coins");
    if (costs)
        player.balance.coins -= PROFILE_CHANGE_COINS;
    if (fields.contains("name"))
        player.name = name;
    if (fields.contains("geoInfo"))
        player.countryCode = country.toUpper();
    if (fields.contains("avatar"))
        player.avatarId = wantsPhoto ? QString() : avatar;
    // These counters are what updateCounts reports. They rise for free changes too, and once for
    // each time a field is named in the query.
    for (const QString& field : fields)
        ++player.changes[field];
    return done();
}

// Turns coins into cash at a rate that depends on the player's level. A missing or non-numeric
// amount becomes 0 and is refused along with negative ones.
Answer refill(const GameState& state, const Call& call, Player& player)
{
    const qint64 coins = call.json()["coins"].toInt64().value_or(0);
    if (coins < 1)
        return refusal(400, "NON_POSITIVE_AMOUNT_OF_COINS", "A refill costs at least one coin");
    if (player.balance.coins < coins)
        return notEnough("coins");
    player.balance.coins -= coins;
    // Both factors are widened before they are multiplied, so a large refill can't overflow 64
    // bits.
    player.balance.cash += BigInteger(coins) * BigInteger(cashPerCoin(levelOf(state, player)));
    did(state, player, "refillCash");
    return player.balance;
}

// Boosts don't add up: a new one is refused until the end of the last has been reached. The range
// check on days also makes the later narrowing to int harmless.
Answer boost(const GameState& state, const Call& call, Player& player)
{
    const qint64 days = call.json()["duration"].toInt64().value_or(0);
    if (days < 1 || days > 7)
        return refusal(400, "NO_BOOST_WITH_SPECIFIED_LENGTH", "A boost lasts 1 to 7 days");
    if (player.boostUntil && *player.boostUntil > state.now)
        return refusal(409, "ALREADY_BOOSTED", "A boost is running");
    const qint64 price = boostPrice(levelOf(state, player), int(days));
    if (player.balance.coins < price)
        return notEnough("coins");
    player.balance.coins -= price;
    // Runs while boostUntil still has its old value, so that saveRent doesn't see the new boost.
    saveRent(state, player);
    player.boostUntil = state.now + TimeSpan::fromDays(double(days));
    did(state, player, "useBoost");
    return done();
}

Json updateCounts(const Player& player)
{
    return record({{"name", player.changes.value("name")},
                   {"geoInfo", player.changes.value("geoInfo")},
                   {"avatar", player.changes.value("avatar")}});
}

// Which avatars the player may choose: a few more with each level.
Json avatarConditions(const GameState& state, const Player& player)
{
    const int level = levelOf(state, player);
    Json conditions = Json::record();
    // The first four avatars need level 1, and from then on each needs two levels more than the
    // one before: the fifth needs 3, the sixth 5. The step is added after the entry is stored, so
    // it applies to the next avatar.
    int needed = 1;
    for (const Json& avatar : balanceData()["avatars"].elements()) {
        conditions.set(avatar["id"].toText(), record({{"description", QString("Reach level %1").arg(needed)},
                                                      {"satisfied", level >= needed}}));
        needed += conditions.members().size() >= 4 ? 2 : 0;
    }
    return record({{"Combined", record({{"Contextual", conditions}})}});
}

}  // namespace

// The handlers keep a reference to the state inside the backend, so the backend has to outlive its
// routes.
void addPlayer(Backend& backend)
{
    const GameState& state = backend.state;
    ServiceRoutes routes(backend, "PLAYER_URL");
    routes.get("/", [&state](const Call& call, Player& player) -> Answer {
        // The first call after signing in names nobody yet.
        if (const QString id = call.queryValue("playerId"); !id.isEmpty() && id != player.id)
            return refusal(403, "FOREIGN_PLAYER", "The token belongs to another player");
        return summary(state, player);
    });
    routes.get("/profile/{playerId}", [&state](const Call& call, Player& player) -> Answer {
        // An empty id stands for the player who asks.
        const QString id = call.place("playerId").isEmpty() ? player.id : call.place("playerId");
        const auto person = findPerson(state, id);
        if (!person)
            return refusal(404, "PLAYER_NOT_FOUND", "There is no player " + id);
        // The find gives null for a person who is no player, and profile then takes its other
        // branch.
        return profile(state, *person, state.players.find(id));
    });
    routes.get("/profile/completed", [](const Call&, Player& player) {
        return record({{"profileCompleted", player.profileCompleted}});
    });
    routes.put("/profile/completed", [](const Call& call, Player& player) {
        // A body without a proper boolean counts as true. Once this is set, updateProfile charges
        // for changes of name and country.
        player.profileCompleted = call.json()["profileCompleted"].toBool().value_or(true);
        return done();
    });
    routes.post("/profile/update", updateProfile);
    routes.get("/profile/update/cost", avatarConditions);
    routes.get("/v2/profile/update/cost", [](const Call&, Player& player) {
        return record(
            {{"updates", updateCounts(player)}, {"coinsCost", player.profileCompleted ? PROFILE_CHANGE_COINS : 0}});
    });
    routes.get("/skills", [](const Call&, Player& player) { return skills(player.skills, player.skillsOnSale); });
    routes.get("/player/{playerId}/skills", [&state](const Call& call) -> Answer {
        // Real players come first, with their stored levels. Only an id that is not found among
        // them is looked up as a person.
        if (const Player* player = state.players.find(call.place("playerId")))
            return skills(player->skills);
        const auto person = findPerson(state, call.place("playerId"));
        if (!person)
            return refusal(404, "PLAYER_NOT_FOUND", "There is no player " + call.place("playerId"));
        OrderedMap<int> levels;
        // Other persons have no stored skills, so each skill gets half their level, rounded down:
        // level 9 gives 4.
        for (const SkillEffect& effect : SKILL_EFFECTS)
            levels[effect.name] = person->level / 2;
        return skills(levels);
    });
    routes.post("/skills/buy", buySkill);
    routes.post("/refill", refill);
    routes.post("/boost", boost);
    routes.post("/validate/bad-words", [](const Call& call) {
        const QString word = call.json().toText();
        const bool isBad = std::ranges::any_of(
            FORBIDDEN_WORDS, [&](const char* bad) { return word.contains(QLatin1String(bad), Qt::CaseInsensitive); });
        return toJson(isBad ? "true" : "false");
    });
}

}  // namespace Sandbox
