/*
 * Checks that the game's configuration and the server's time are read from JSON as the backend
 * writes it. One large sample fills the sections of the configuration and goes through the shared
 * check, together with a time. A second, sparse text shows what the reader makes of gaps, which
 * the code using the configuration has to tell apart: a section or list that is missing, one that
 * is empty, and a null among the elements.
 */
#include "server/models/configs.h"
#include "server/models/server_time.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// The values are chosen to show a field that is too narrow. Those above 5000000000 do not fit into
// 32 bits, and 45.123456789 has more digits than a float keeps, while 13.25 would survive either
// way. Most sections wrap a list in "id", but skills use "name", and the feature lock holds an
// object with free keys in place of a list. The time has seven decimals, the full precision of a
// tick, of which a second has ten million.
const Answer answers[] = {
    answer<Server::Configs::Config>(
        R"({"feature_set_version":{"min_version":2},"activity":{"id":[{"description":"Text",)"
        R"("description_id":"activity.rent.text","icon_url":"https://a.example/i.png","id":8,"title":"News",)"
        R"("title_id":"activity.rent.title","type":"all"}]},"portfolio":{"sell_to_bank_tax":13.25,)"
        R"("sell_to_marketplace_tax":14.25},"achievements":{"id":[{"backend_id":"rich","description":"Text",)"
        R"("description_id":"activity.rent.text","icon_url":"https://a.example/i.png","name":"Cafe Aurora",)"
        R"("name_id":"category.cafe","tier1":5000000023,"tier2":5000000024,"tier3":5000000025,"type":"all"}]},)"
        R"("skills":{"name":[{"color":"#ff0000","description":"Text","description_id":"activity.rent.text",)"
        R"("description_params":32,"icon_url":"https://a.example/i.png","id":34,"max":35,"name":"Cafe Aurora",)"
        R"("name_id":"category.cafe"}]},"refill":{"id":[{"cash_refill_cost_divider":5000000040,)"
        R"("level":5000000041}]},"marketplace":{"bid_type":[{"bid_price":5000000044,)"
        R"("bid_starting_value":45.123456789,"venue_type":"normal"}],)"
        R"("auction_type":[{"auction_featured_price":5000000048,"auction_price":5000000049,"auction_time":"PT50H",)"
        R"("auction_type":"standard"}]},"categories":{"id":[{"collection_id":"collection.food",)"
        R"("icon_url":"https://a.example/i.png","id":56,"name":"Cafe Aurora","name_id":"category.cafe"}]},)"
        R"("boost":{"id":[{"1":5000000061,"2":5000000062,"3":5000000063,"4":5000000064,"5":5000000065,)"
        R"("6":5000000066,"7":5000000067,"level":68}]},"upgrades":{"id":[{"bonus_rent":5000000071,)"
        R"("description":"Text","description_id":"activity.rent.text","icon_name":"https://a.example/u.png",)"
        R"("icon_url":"https://a.example/i.png","id":76,"name":"Cafe Aurora","name_id":"category.cafe"}]},)"
        R"("venues_leveling":{"leveling_time":[{"level":5000000081,"leveling_time":"PT1H"}]},)"
        R"("bank":{"bundles":[{"bundle":"coins.small","bundle_cash":5000000086,"bundle_coins":5000000087,)"
        R"("bundle_lawyer":88,"bundle_name":"Small","bundle_name_id":"bundle.small","iap_type":"consumable",)"
        R"("is_basic":true}]},"collections_v2":{"id":[{"colour":"#ff0000","colour_gradient":"#00ff00",)"
        R"("icon_url":"https://a.example/i.png","is_collectable":true,"marker_bought_url":"https://a.example/n.png",)"
        R"("marker_url":"https://a.example/m.png","name_id":"category.cafe"}]},)"
        R"("level":{"id":[{"cash_limit":5000000104,"cash_refill_cost_divider":5000000105,"coins_for_level_up":106,)"
        R"("daily_cost_of_property_in_percent":107.123456789,"level":108,"property_value_for_level_up":5000000109,)"
        R"("categories_unlocked":["cafe","bar"]}]},"avatars":{"id":[{"description":"Text",)"
        R"("icon_url":"https://a.example/i.png","id":"id-115","name":"Cafe Aurora"}]},)"
        R"("agent":{"id":[{"inactiveRadius":119.25,"reduceTime":120.25,"speed":121}]},)"
        R"("rent_extensions":{"id":[{"extensionDuration":"PT24H","extensionHours":125,"inAppId":"rent.24",)"
        R"("name":"Cafe Aurora"}]},"feature_lock":{"feature":{"key-1":{"feature":"marketplace",)"
        R"("unlock_level":5000000131}}}})"),
    answer<Server::Configs::ServerTime>(R"({"now":"2024-05-01T10:00:00.1234567Z"})"),
};

TEST(ConfigsModels, ReadTheirAnswers)
{
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(ConfigsModels, TellMissingListsFromEmptyOnes)
{
    const auto config =
        Engine::readJson<Server::Configs::Config>(
            R"({"skills":{"id":[{}]},"bank":{"bundles":[]},"collections_v2":{"id":[{"name_id":"a"},null,{"name_id":"b"}]},)"
            R"("boost":{"id":[{"7":70,"level":4}]}})")
            .value;
    // The sections are optional, so they are asserted before anything is read through them.
    ASSERT_TRUE(config && config->Skills && config->Bank && config->CollectionsV2 && config->Boost);
    EXPECT_FALSE(config->Activity);
    // The section is there, but its list is called "name" and the text has "id": an unknown key is
    // passed over and the list counts as missing.
    EXPECT_FALSE(config->Skills->Name);
    ASSERT_TRUE(config->Bank->Bundles);
    // Present and without elements, which is not the same as the missing list above.
    EXPECT_TRUE(config->Bank->Bundles->isEmpty());
    ASSERT_EQ(config->CollectionsV2->Id->size(), 3);
    // The null keeps its place. Were it dropped, "b" would move from index 2 to 1, so whoever
    // walks the list has to test each element.
    EXPECT_FALSE(config->CollectionsV2->Id->at(1));
    // The keys "1" to "7" become the indices 0 to 6, so "7":70 is the last price. The six that are
    // not given stay 0, and the level does not count among them.
    const std::array<qint64, 7> prices = {0, 0, 0, 0, 0, 0, 70};
    EXPECT_EQ(config->Boost->Id->first()->Prices, prices);
}

}  // namespace
