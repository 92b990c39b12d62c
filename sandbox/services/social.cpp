// How players compare, what they achieved and what happened to them; announcements, invitations and push tokens.
#include "sandbox/services/services.h"
#include "sandbox/state/people.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

// Sums up the holdings in one pass, then picks the number that the achievement's name asks for.
// Most numbers describe what is held now and can fall after a sale. A name that matches none of
// the tests is measured by the "buyShares" count.
qint64 progressOf(const GameState& state, const Player& player, const QString& achievement)
{
    qint64 shares = 0, levels = 0;
    QStringList categories;
    for (const Holding& holding : player.holdings) {
        shares += holding.shares;
        // A holding starts at level 1, so only the upgrades count: holdings of levels 1, 3 and 4
        // give 0 + 2 + 3 = 5.
        levels += holding.level - 1;
        // The result is used without a test, so each holding must name a venue that state.venues
        // knows.
        const QString category = state.venues.venue(holding.venueId)->category->nameId;
        if (!categories.contains(category))
            categories.append(category);
    }
    if (achievement == "landlord")
        return player.holdings.size();
    if (achievement == "shareholder")
        return shares;
    if (achievement == "collector")
        return player.quest.value("collectIncome");
    if (achievement == "builder")
        return levels;
    if (achievement == "explorer")
        return categories.size();
    return player.quest.value("buyShares");
}

// Answers for the caller, for another player or for a person who is no player. It takes the state
// as changeable because looking at a player's achievements also stores the stars reached so far.
Answer achievements(GameState& state, const Call& call, Player& caller)
{
    const QString id = call.queryValue("player_id");
    // Stays null when the id belongs to no player. Such a person may still be found by findPerson,
    // and then has progress made up from the level and no stored stars.
    Player* player = id.isEmpty() ? &caller : state.players.contains(id) ? &state.players[id] : nullptr;
    const auto person = findPerson(state, player ? player->id : id);
    if (!person)
        return refusal(404, "PLAYER_NOT_FOUND", "There is no player " + id);
    int completed = 0, stars = 0;
    const auto& known = balanceData()["achievements"].elements();
    // The function given to listOf also adds to completed and stars, so the list must be built
    // before the totals are read below.
    const Json list = listOf(known, [&](const Json& achievement) {
        // The leading 0 lets a level serve as an index: tiers[level] is the threshold already
        // passed and tiers[level + 1] the next one.
        const qint64 tiers[] = {0, achievement["tier1"].toInt64().value_or(0),
                                achievement["tier2"].toInt64().value_or(0), achievement["tier3"].toInt64().value_or(0)};
        const QString name = achievement["backend_id"].toText();
        // Someone who is no player stands exactly on a threshold: levels 1 to 19 give the first
        // tier, 20 to 39 the second, 40 to 59 the third. The level must stay below 60 to keep the
        // index inside the table.
        const qint64 current = player ? progressOf(state, *player, name) : tiers[1 + person->level / 20];
        // Stars stay when the shares that brought them are sold.
        int level = player ? player->stars.value(name) : 0;
        // Climbs from the stored level and never goes down. With tiers 5, 20 and 50, a progress of
        // 25 climbs from 0 to 2 and stops before 50. The test for 3 comes first, so that the index
        // never passes the last tier.
        while (level < 3 && current >= tiers[level + 1])
            ++level;
        if (player)
            player->stars[name] = level;
        stars += level;
        completed += level == 3;
        // The bar runs from start to goal. At level 3 it keeps the last stretch, from the second
        // tier to the third, and current is lifted to at least the third tier, so the bar stays
        // full even when the shares have been sold.
        return record({{"id", name},
                       {"level", level},
                       {"completed", level == 3},
                       {"start", tiers[std::min(level, 2)]},
                       {"goal", tiers[std::min(level + 1, 3)]},
                       {"current", level == 3 ? std::max(current, tiers[3]) : current},
                       {"totalLevels", 3}});
    });
    return record({{"achievementsCompleted", completed},
                   {"achievementsTotal", known.size()},
                   {"starsAcquired", stars},
                   {"starsTotal", 3 * known.size()},
                   {"list", list}});
}

Answer collections(const GameState& state, const Call& call, Player&)
{
    const auto person = findPerson(state, call.place("playerId"));
    if (!person)
        return refusal(404, "PLAYER_NOT_FOUND", "There is no player " + call.place("playerId"));
    // Counts per collection. A player's come from collectedBy; for anyone else each holding adds
    // one to the collection of its venue's category.
    Collected owned;
    if (const Player* player = state.players.find(person->id)) {
        owned = collectedBy(state, *player);
    } else {
        for (const PersonsShares& holding : holdingsOf(state, *person))
            ++owned[holding.venue.category->collectionId];
    }
    Json list = Json::list();
    for (const Collection& collection : state.venues.collections()) {
        if (!collection.isCollectable)
            continue;
        const qint64 count = owned.value(collection.nameId);
        // Levels are indexes into COLLECTION_STEPS, so the highest level is the index of its last
        // step, and hasNext guards each look at level + 1.
        const int highest = int(std::size(COLLECTION_STEPS)) - 1;
        const int level = collectionLevel(count);
        const bool hasNext = level < highest;
        // At the highest level there is nothing further to reach, so the next bonus and the next
        // threshold are null.
        list.append(record({{"id", collection.nameId},
                            {"levelCurrent", level},
                            {"levelMax", highest},
                            {"rentBonusCurrent", COLLECTION_BONUS * level},
                            {"rentBonusNext", hasNext ? Json(COLLECTION_BONUS * (level + 1)) : Json()},
                            {"progressCurrent", count},
                            {"progressMax", COLLECTION_STEPS[highest]},
                            {"progressPreviousThreshold", COLLECTION_STEPS[level]},
                            {"progressNextThreshold", hasNext ? Json(COLLECTION_STEPS[level + 1]) : Json()}}));
    }
    return list;
}

// Keeps the worth beside the person, so that sorting compares stored numbers and worthOf runs once
// for each row.
struct Row {
    Person person;
    qint64 score;
};

// Players by what they own. The city has the townspeople; the country has every third stranger too, the world all.
std::vector<Row> rankingOf(const GameState& state, const Player& player, const QString& type)
{
    std::vector<Row> rows;
    const auto add = [&](const Person& person) { rows.push_back({person, worthOf(state, person)}); };
    std::ranges::for_each(townspeople(), add);
    // The type steers the loop: "cities" never enters it, "all" takes each stranger, and
    // "countries" takes those at 0, 3, 6 and so on.
    for (size_t i = 0; type != "cities" && i < strangers().size(); i += type == "all" ? 1 : 3)
        add(strangers()[i]);
    // The player joins the ranking whatever its type, and must be known to findPerson, as the
    // result is used without a test.
    add(*findPerson(state, player.id));
    // Highest score first. The sort is stable, so people of equal worth keep the order in which
    // they were added, with the player after the others.
    std::ranges::stable_sort(rows, std::greater(), &Row::score);
    return rows;
}

Answer leaderboard(const GameState& state, const Call& call, Player& player)
{
    const QString type = call.queryValue("type");
    const Json request = record({{"type", type}});
    // An unknown type is answered with an ordinary record whose result is "error", not with a
    // refusal as elsewhere. The request is repeated in it, as it is in a good answer.
    if (type != "all" && type != "cities" && type != "countries")
        return record({{"msg", "There is no such ranking"}, {"request", request}, {"result", "error"}});
    Json ranking = Json::list(), own;
    int rank = 0;
    // Ranks follow the place in the sorted rows, so two people with the same score still get
    // different ranks.
    for (const Row& row : rankingOf(state, player, type)) {
        ++rank;
        // The previous rank is made up from the present one, as none is stored. Each third rank
        // has none, and of the others the odd ones move down by one: ranks 1 to 6 give 2, 2, null,
        // 4, 6, null.
        const Json entry = record({{"player", personRecord(state, row.person)},
                                   {"previousRank", rank % 3 ? Json(rank + rank % 2) : Json()},
                                   {"rank", rank},
                                   {"score", row.score}});
        ranking.append(entry);
        if (row.person.id == player.id)
            own = entry;
    }
    // The day from trendDay is turned into ticks for a UTC time, and the next count is announced
    // for exactly one day later.
    const DateTime counted = DateTime::fromTicks(trendDay(state) * TimeSpan::TicksPerDay, Engine::DateKind::Utc);
    return record({{"msg", Json()},
                   {"request", request},
                   {"last_lb_count_time", counted},
                   {"next_lb_expected_time", counted + TimeSpan::fromDays(1)},
                   {"playerPosition", own},
                   {"ranking", ranking},
                   {"type", type},
                   {"unit", "cash"}});
}

constexpr int INVITATION_COINS = 50;  // for who invites, as the bank promises

// Gives the rewards to the player who opens the link, whether or not the one who invited is known.
// Only the bonus and the record about the referrer depend on that person.
Answer openInvitation(GameState& state, const Call& call, Player& player)
{
    const Json payload = call.json()["linkPayload"];
    const QString campaign = payload["campaignID"].toText(), referrerId = payload["referrerPlayerID"].toText();
    // The prefix keeps a campaign's name apart from other entries in the claimed list.
    const QString key = "invitation/" + campaign;
    // A campaign of this name is always over, and each other one counts once.
    if (campaign.isEmpty() || campaign == "expired" || player.claimed.contains(key))
        return refusal(410, "LINK_EXPIRED", "The invitation is no longer valid");
    // Noted before the rewards are given. A second call for the same campaign finds the key and
    // ends in the refusal above.
    player.claimed.append(key);
    const Json& rewards = balanceData()["referralRewards"];
    for (const Json& reward : rewards.elements()) {
        grantCurrency(player, reward["currency"].toText(), reward["amount"].toInt64().value_or(0));
        // Only skills that the player already has are raised, so a reward without a matching skill
        // adds none.
        if (const QString skill = reward["skill"].toText(); player.skills.contains(skill))
            player.skills[skill] += int(reward["levels"].toInt64().value_or(0));
        const QString duration = reward["duration"].toText();
        // One reward may carry several kinds at once. These tests ask whether the member holds a
        // number, not whether it is above 0, so a reward without it brings no card.
        if (const auto upgrades = reward["upgrades"].toInt64())
            grantCard(state, player, "upgrade", int(*upgrades), duration);
        if (const auto uses = reward["uses"].toInt64())
            grantCard(state, player, "printing", int(*uses), duration, reward["shares"].toInt64().value_or(0));
    }
    // Only a real player can be paid, and nobody earns the bonus by opening an invitation of their
    // own.
    if (state.players.contains(referrerId) && referrerId != player.id)
        state.players[referrerId].balance.coins += INVITATION_COINS;
    // Stays null when nobody is found by the id, and the answer still succeeds.
    Json referrer;
    if (const auto person = findPerson(state, referrerId))
        referrer = record({{"playerID", person->id},
                           {"name", person->name},
                           {"photo", ""},
                           {"photo_small", ""},
                           {"avatar", avatarAddress(state, person->avatarId)},
                           {"level", person->level},
                           {"joinDate", DateTime(2024, 3, 1, 0, 0, 0, Engine::DateKind::Utc)}});
    return record({{"campaignID", campaign}, {"rewards", rewards}, {"referrerPlayer", referrer}});
}

Answer activities(const Call& call, Player& player)
{
    const auto since = DateTime::parse(call.queryValue("since"));
    if (!since)
        return refusal(400, "INVALID_DATE", "The request names no date");
    // A copy, so that filtering and sorting leave the player's own record as it is.
    QList<ActivityEntry> recent = player.activities;
    // An entry dated exactly at the given time is kept. The time is brought to UTC before it is
    // compared.
    recent.removeIf([&](const ActivityEntry& entry) { return entry.date < since->toUtc(); });
    // What happened while nobody called was noted at once, kind by kind.
    std::ranges::stable_sort(recent, std::greater(), &ActivityEntry::date);
    return recent;
}

Json announcements(const GameState& state)
{
    // Dates are counted back from the latest midnight, so the announcements keep the same age in
    // days whenever they are read, and their date stays the same throughout a day.
    const auto published = [&](int daysAgo) { return state.now.midnight() - TimeSpan::fromDays(daysAgo); };
    return Json::list({
        record({{"id", "welcome"},
                {"title", "announcement_welcome_title"},
                {"content", "announcement_welcome_text"},
                {"tags", QStringList{"news"}},
                {"published", published(1)}}),
        record({{"id", "guide"},
                {"title", "announcement_guide_title"},
                {"content", "announcement_guide_text"},
                {"tags", QStringList{"news", "guide"}},
                {"published", published(6)}}),
    });
}

// Serves both legal services with one function: the name of the service that was called decides
// the title.
Answer legalPage(const Call& call)
{
    const bool isTerms = call.service == "TERMS_OF_SERVICE_URL";
    const QByteArray title = isTerms ? "Terms of service" : "Privacy policy";
    return Answer::bytes("<!DOCTYPE html><meta charset=utf-8><title>" + title + "</title><h1>" + title
                             + "</h1><p>This page belongs to a test city. Nothing here binds anybody.</p>",
                         "text/html; charset=utf-8");
}

}  // namespace

void addSocial(Backend& backend)
{
    // The announcements route below keeps this reference, not a copy, so each call sees the state
    // of that moment. The backend must therefore outlive its routes.
    const GameState& state = backend.state;
    ServiceRoutes(backend, "ACHIEVEMENT_URL").get("/", achievements);
    ServiceRoutes(backend, "COLLECTION_URL").get("/player/{playerId}", collections);
    ServiceRoutes(backend, "LEADERBOARDS").get("/qev/api/v1.0/player_position", leaderboard);
    ServiceRoutes(backend, "REFERRAL_URL").put("/link/open", openInvitation);
    ServiceRoutes(backend, "ACTIVITIES_URL").get("/", activities);
    ServiceRoutes(backend, "ANOUNCEMENT_URL").get("/", [&state](const Call&) { return announcements(state); });
    ServiceRoutes push(backend, "PUSH_NOTIFICATION_URL");
    // A player has one token: registering again replaces it, and unregistering empties it.
    push.post("/register", [](const Call& call, Player& player) {
        player.pushToken = call.json()["token"].toText();
        return done();
    });
    push.remove("/unregister", [](const Call&, Player& player) {
        player.pushToken.clear();
        return done();
    });
    ServiceRoutes(backend, "TERMS_OF_SERVICE_URL").get("/", legalPage);
    ServiceRoutes(backend, "PRIVACY_POLICY_OF_SERVICE_URL").get("/", legalPage);
}

}  // namespace Sandbox
