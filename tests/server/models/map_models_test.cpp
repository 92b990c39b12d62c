/*
 * Checks the JSON of venues, category trends and agent travel in both directions. The answers
 * table pairs a sample document with the type that has to read it, and one test hands the rows to
 * expectReadable. Request bodies go the other way: they are filled in C++, written by
 * Engine::writeJson and compared with literal text. A last test feeds agent positions in several
 * spellings to Engine::readJson. The tests share only the constant table, so they need no fixed
 * order.
 */
#include "server/models/agent.h"
#include "server/models/category_trends.h"
#include "server/models/premium_venues.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// Numbers in the venue documents rise with their position, as in distance 5, usersCount 16 and
// tipCount 17, so two swapped members cannot look alike. Coordinates carry nine decimals, more
// than a float can keep, and the coin price 5000000002 is above 4294967295, the largest unsigned
// 32-bit value. The tags of CategoryTrends::Venue mix the number 28 with a string, while those of
// Venues::Venue are strings. Where a second argument is given, it names members of the document,
// separated by spaces.
const Answer answers[] = {
    answer<QList<Server::Venues::Venue>>(
        R"([{"id":"id-1","name":"Cafe Aurora","kind":"area","gdp":4,"distance":5,"address":{"street":"Ring 7",)"
        R"("city":"Graz","postalCode":"8010","country":"Austria","countryCode":"AT"},)"
        R"("location":{"latitude":13.123456789,"longitude":14.123456789},"statistics":{"usersCount":16,)"
        R"("tipCount":17,"checkinsCount":18},"category":{"id":"id-20","fsCategoryID":"fs-12",)"
        R"("collectionID":"collection.food","nameID":"category.cafe","valuationLevel":24},"photo":25,)"
        R"("isSpecial":true,"unlockedByLevel":27,"extras":{"tags":["new","hot"],"gdp":30,"distance":31,"photo":32,)"
        R"("nftTier":33,"cardUrl":"https://a.example/c.png"}}])",
        "gdp distance photo unlockedByLevel nftTier"),
    answer<Server::CategoryTrends::CategoriesTrend>(
        R"({"previous":[{"categoryName":"Cafe","categoryId":3,"endTime":"2024-05-01T10:04:00Z","trend":5.25}],)"
        R"("current":{"categoryName":"Cafe","categoryId":8,"endTime":"2024-05-01T10:09:00Z","trend":10.25},)"
        R"("next":[{"categoryName":"Cafe","categoryId":13,"endTime":"2024-05-01T10:14:00Z","trend":15.25}]})",
        "endTime trend"),
    answer<Server::CategoryTrends::NextTrendUnlock>(R"({"price":{"coin":5000000002}})"),
    answer<QList<Server::CategoryTrends::Venue>>(
        R"([{"id":"id-1","name":"Cafe Aurora","gdp":3,"distance":4,"address":{"street":"Ring 7","city":"Graz",)"
        R"("postalCode":"8010","country":"Austria","countryCode":"AT"},"location":{"latitude":12.123456789,)"
        R"("longitude":13.123456789},"statistics":{"usersCount":15,"tipCount":16,"checkinsCount":17},)"
        R"("category":{"id":"id-19","fsCategoryID":"fs-12","collectionID":"collection.food",)"
        R"("nameID":"category.cafe","valuationLevel":23},"photo":24,"isSpecial":true,"unlockedByLevel":26,)"
        R"("extras":{"tags":[28,"x"],"gdp":29,"distance":30,"photo":31,"nftTier":32,)"
        R"("cardUrl":"https://a.example/c.png"}}])",
        "distance photo unlockedByLevel nftTier"),
    answer<QList<Server::NFT::Venue>>(
        R"([{"nftID":"nft-1","venueID":"venue-2","lat":3.123456789,"lon":4.123456789,"name":"Cafe Aurora",)"
        R"("cardUrl":"https://a.example/c.png","marker":"tower","models":["https://a.example/a.glb"],)"
        R"("modelScale":9.123456789,"modelRotationDegrees":10.25,"zoom":11.25}])"),
    answer<Server::Agent::AgentLocation>(
        R"({"location":{"latitude":2.123456789,"longitude":3.123456789},"origin":{"latitude":5.123456789,)"
        R"("longitude":6.123456789},"currentLocation":{"latitude":8.123456789,"longitude":9.123456789},)"
        R"("destination":{"latitude":11.123456789,"longitude":12.123456789},"departureDate":"2024-05-01T10:13:00Z",)"
        R"("arrivalDate":"2024-05-01T10:14:00Z","shorterBy":"PT5M"})",
        "latitude longitude departureDate arrivalDate"),
    answer<Server::Agent::DispatchAgentResponse>(
        R"({"origin":{"latitude":2.123456789,"longitude":3.123456789},"currentLocation":{"latitude":5.123456789,)"
        R"("longitude":6.123456789},"destination":{"latitude":8.123456789,"longitude":9.123456789},)"
        R"("departureDate":"2024-05-01T10:10:00Z","arrivalDate":"2024-05-01T10:11:00Z","shorterBy":"PT5M"})",
        "latitude longitude"),
    answer<Server::Agent::SpeedupForCoinsResponse>(
        R"({"afterSpeedUp":{"Location":{"latitude":3.123456789,"longitude":4.123456789}},)"
        R"("coinCost":{"amount":5000000006}})",
        "latitude longitude"),
    answer<Server::Agent::SpeedUpAdvert>(
        R"({"claims":{"id":"id-2","version":"1","data":{"playerID":"player-5","period":"PT2H"},)"
        R"("playerId":"player-7","secret":"xyz"},"token":"t.o-k=en"})"),
    answer<QList<Server::Agent::AgentTravelCard>>(
        R"([{"id":"id-1","usesLeft":2,"expiresAt":"2024-05-01T10:03:00Z","usages":["2024-05-01T10:00:00Z"]}])",
        "expiresAt"),
};

TEST(MapModels, ReadTheirAnswers)
{
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(MapModels, WriteTheirBodies)
{
    // An empty optional is written as null; its member is not left out. The whole number 47 comes
    // out as 47.0 because the coordinate is written as a floating-point value, and -0.1 keeps its
    // short form without extra digits.
    const Body bodies[] = {
        {Engine::writeJson(Server::Agent::DispatchAgentBody{{47.07, 15.5}, std::nullopt}),
         R"({"destination":{"latitude":47.07,"longitude":15.5},"playerLocation":null})"},
        {Engine::writeJson(Server::Agent::DispatchAgentBody{{47.07, 15.5}, Server::Agent::DispatchLocation{47, -0.1}}),
         R"({"destination":{"latitude":47.07,"longitude":15.5},"playerLocation":{"latitude":47.0,"longitude":-0.1}})"},
        {Engine::writeJson(Server::Agent::PostTravelCard{{47.07, 15.5}}),
         R"({"location":{"latitude":47.07,"longitude":15.5}})"},
        {Engine::writeJson(Server::Agent::SpeedUpAdvertBody{"t.o-k=en"}), R"({"token":"t.o-k=en"})"},
    };
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

TEST(MapModels, AgentPositionsMayComeAsText)
{
    // The text is pasted raw into the document, so its quotes matter: the first row gives a JSON
    // number and the second a JSON string, and both read as 47.07. Null and an empty string leave
    // the optional empty, which is not the same as 0, a real coordinate.
    const struct {
        const char* latitude;
        std::optional<double> read;
    } cases[] = {{"47.07", 47.07}, {"\"47.07\"", 47.07}, {"0", 0.0}, {"null", {}}, {"\"\"", {}}};
    for (const auto& [latitude, read] : cases) {
        const auto location = Engine::readJson<Server::Agent::Location>("{\"latitude\":" + QByteArray(latitude) + "}");
        // ASSERT leaves the test here if nothing was read, since the next lines dereference the
        // value.
        ASSERT_TRUE(location.value) << latitude;
        EXPECT_EQ(location.value->Latitude, read) << latitude;
        // Longitude is absent from the document and must stay empty, not turn into 0.
        EXPECT_FALSE(location.value->Longitude);
    }
    // Text that is neither empty nor a number is an error, and the error of the nested location
    // reaches the result for the whole AgentLocation.
    EXPECT_TRUE(Engine::readJson<Server::Agent::AgentLocation>(R"({"location":{"latitude":"north"}})").error);
}

}  // namespace
