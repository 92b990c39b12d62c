// The game-balance configuration, and the time.
#include "sandbox/services/services.h"
#include "sandbox/state/data_file.h"

namespace Sandbox {
namespace {

// `list` with what every element has alike: an icon's address, named after the member `name`, and its English
// description.
Json completed(const Json& list, const QString& folder, const QString& name, const GameState& state)
{
    return listOf(list.elements(), [&](Json element) {
        // The text table has underscores where the balance data has dots, so "a.b" is looked up as
        // "a_b".
        const QString key = element["description_id"].toText().replace('.', '_');
        // The first text of the entry is the one used. value(0) yields a default Json when the
        // list is empty, where an index would be out of range.
        element.set("description", textData()[key].elements().value(0));
        element.set("icon_url", QString("%1/%2/%3.png").arg(state.pictures, folder, element[name].toText()));
        return element;
    });
}

// One row for each level from 1 to MAXIMUM_LEVEL, in rising order.
Json levelTable(const GameState& state)
{
    Json levels = Json::list();
    for (int level = 1; level <= MAXIMUM_LEVEL; ++level) {
        // A category or two with each of the first levels.
        QStringList unlocked;
        const auto& categories = state.venues.everydayCategories();
        for (size_t i = 0; i < categories.size(); ++i) {
            // Two categories to a level, in the order of the list: indexes 0 and 1 fall to level
            // 1, 2 and 3 to level 2. An odd count leaves one for the last of these levels, and
            // later levels get an empty list.
            if (int(i / 2) + 1 == level)
                unlocked.append(categories[i]->nameId);
        }
        // The cash limit grows evenly, so level 3 may hold 1,500,000. The threshold is that of the
        // following level, so levelThreshold is also asked for MAXIMUM_LEVEL + 1 and has to accept
        // it.
        levels.append(record({{"level", level},
                              {"cash_limit", 500'000 * level},
                              {"cash_refill_cost_divider", cashPerCoin(level)},
                              {"coins_for_level_up", 5 + level},
                              {"daily_cost_of_property_in_percent", 2.4},
                              {"property_value_for_level_up", levelThreshold(level + 1)},
                              {"categories_unlocked", unlocked}}));
    }
    return levels;
}

// Calls `row` with 1 to `count`, not from 0, because the numbers are levels. The rows are wrapped
// in a record under "id".
template <class Function>
Json table(int count, Function&& row)
{
    Json rows = Json::list();
    for (int number = 1; number <= count; ++number)
        rows.append(row(number));
    return record({{"id", rows}});
}

// The days are keys in text form, "1" to "7", beside the key "level" in the same record.
Json boostRow(int level)
{
    Json row = Json::record();
    for (int days = 1; days <= 7; ++days)
        row.set(QString::number(days), boostPrice(level, days));
    row.set("level", level);
    return row;
}

Json lock(const char* feature, int level) { return record({{"feature", feature}, {"unlock_level", level}}); }

// Puts the whole configuration together from two sources: categories and collections come from the
// venues in the state, most of the rest from the balance data or the price functions.
Json configuration(const GameState& state, const Json& balance)
{
    // Many sections hold their list under a member "id"; this wraps them alike.
    const auto id = [](const Json& list) { return record({{"id", list}}); };
    const Json categories = listOf(state.venues.categories(), [&](const Category& category) {
        return record({{"collection_id", category.collectionId},
                       {"icon_url", QString("%1/category/%2.png").arg(state.pictures, category.nameId)},
                       {"id", category.id},
                       {"name", category.name},
                       {"name_id", category.nameId}});
    });
    const Json collections = listOf(state.venues.collections(), [&](const Collection& collection) {
        // The three pictures of a collection differ only in their folder, so %1 stays open here
        // until arg fills it in below.
        const QString address = state.pictures + "/%1/" + collection.nameId + ".png";
        return record({{"colour", collection.colour},
                       {"colour_gradient", collection.colourGradient},
                       {"icon_url", address.arg("collection")},
                       {"is_collectable", collection.isCollectable},
                       {"marker_bought_url", address.arg("marker-bought")},
                       {"marker_url", address.arg("marker")},
                       {"name_id", collection.nameId}});
    });
    // The client turns "/avatars/fox" into the address of the picture.
    const Json avatars = listOf(balance["avatars"].elements(), [&](Json avatar) {
        avatar.set("icon_url", state.pictures + "/avatars/" + avatar["id"].toText());
        return avatar;
    });
    Json levelingTimes = Json::list();
    // Each row holds the time for leaving its level, as startLevelUp uses it. The row of the
    // highest level goes unused there, since such a venue is refused.
    for (int level = 1; level <= MAXIMUM_PROPERTY_LEVEL; ++level)
        levelingTimes.append(record({{"level", level}, {"leveling_time", isoDuration(levelUpTime(level))}}));

    return record({
        {"feature_set_version", record({{"min_version", state.minimumVersion}})},
        {"activity", id(completed(balance["activities"], "activity", "type", state))},
        {"portfolio", record({{"sell_to_bank_tax", 0.3}, {"sell_to_marketplace_tax", 0.1}})},
        {"achievements", id(completed(balance["achievements"], "achievement", "backend_id", state))},
        {"skills", record({{"name", completed(balance["skills"], "skill", "name", state)}})},
        {"refill", table(MAXIMUM_LEVEL,
                         [](int level) {
                             // The same figure as in levelTable, from the same function, so that
                             // both sections agree.
                             return record({{"cash_refill_cost_divider", cashPerCoin(level)}, {"level", level}});
                         })},
        {"marketplace", record({{"bid_type", balance["bids"]}, {"auction_type", balance["auctions"]}})},
        {"categories", id(categories)},
        {"boost", table(MAXIMUM_LEVEL, boostRow)},
        {"upgrades", id(completed(balance["upgrades"], "upgrade", "icon_name", state))},
        {"venues_leveling", record({{"leveling_time", levelingTimes}})},
        {"bank", record({{"bundles", balance["bundles"]}})},
        {"collections_v2", id(collections)},
        {"level", id(levelTable(state))},
        {"avatars", id(avatars)},
        {"agent", id(Json::list({record({{"inactiveRadius", 100.0}, {"speed", AGENT_SPEED}, {"reduceTime", 300.0}})}))},
        {"rent_extensions", id(balance["rentExtensions"])},
        {"feature_lock", record({{"feature", record({{"marketplace", lock("marketplace", 3)},
                                                     {"offers_tab", lock("offers_tab", 4)}})}})},
    });
}

}  // namespace

const Json& textData()
{
    // Read at the first call and kept until the program ends, so later edits to the file show only
    // after a restart. The reference handed out stays valid all that time.
    static const Json data = Engine::readJson<Json>(dataFile("texts.json")).value.value();
    return data;
}

void addConfigs(Backend& backend)
{
    // The handlers hold this reference and not a copy. They see the state as it is at each
    // request, and the backend has to outlive them.
    const GameState& state = backend.state;
    ServiceRoutes(backend, "CONFIGS_URL").get("/", [&state](const Call&) {
        return state.changed(configuration(state, balanceData()));
    });
    ServiceRoutes(backend, "TIME_URL").get("/now", [&state](const Call&) { return record({{"now", state.now}}); });
}

}  // namespace Sandbox
