/*
 * Checks the property models against the wire: answers read from JSON text, and request bodies
 * written to it. The answers table pairs a model type with a sample text, and expectReadable runs
 * each row through that type's reader and writer, first as it stands and then with its scalars
 * removed. Bodies go one way and are compared with the text they must produce. The tests share
 * nothing that changes, so their order does not matter.
 */
#include "server/models/paperwork.h"
#include "server/models/profit.h"
#include "server/models/property_level.h"
#include "server/models/shares.h"
#include "server/models/upgrades.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// A row must list its members in the order in which the model writes them, since the rewritten
// text is compared byte for byte. Numbers differ within a row, so that two swapped members show
// up. Many exceed 32 bits, as 5000000005 does, and 1000000000000000000001 exceeds 64 bits too, so
// a narrower field would change the digits. The second argument names the scalars that come back
// as null when missing: without recoveryCostCoins a null is expected, while a missing lost must
// read as 0.
const Answer answers[] = {
    answer<Server::Profit::RentAvailableToCollect>(
        R"({"availableToCollect":1000000000000000000001,"lost":1000000000000000000002,"recoveryCostCoins":3})",
        "recoveryCostCoins"),
    answer<Server::Profit::RentCollect>(
        R"({"rent":1000000000000000000001,"lost":1000000000000000000002,"balance":{"cash":1000000000000000000004,)"
        R"("coins":5000000005,"influence":5000000006,"contract1":5000000007,"contract2":5000000008,)"
        R"("contract3":5000000009,"contract4":5000000010,"contract5":5000000011}})"),
    answer<Server::Profit::RentCollectionDate>(R"({"nextCollectionDate":"2024-05-01T10:01:00Z"})",
                                               "nextCollectionDate"),
    answer<Server::Profit::RentExtensions>(R"({"current":["base","assistant"],"next":"assistant"})"),
    answer<Server::Profit::CashRecovery>(R"({"cashToRecover":5000000001,"recoveryCost":5000000002})", "recoveryCost"),
    answer<Server::Profit::BuyEstimation>(
        R"({"rent":1.123456789,"costs":2.123456789,"profit":3.123456789,"guaranteed":4.123456789,)"
        R"("factorsPercent":{"category":6.123456789,"tier":7.123456789}})",
        "guaranteed"),
    answer<Server::Profit::Estimate>(
        R"({"earnings":{"revenue":2.123456789,"boost":3.123456789,"costs":4.123456789,"profit":5.123456789,)"
        R"("collection":6.123456789,"tarvenor":7.123456789,"innovator":8.123456789,"upgrades":9.123456789,)"
        R"("tier":10.123456789,"specialVenue":11.123456789,"category":12.123456789,"guaranteed":13.123456789,)"
        R"("shareholderTier":14.25},"nextTierEarnings":{"revenue":16.123456789,"boost":17.123456789,)"
        R"("costs":18.123456789,"profit":19.123456789,"collection":20.123456789,"tarvenor":21.123456789,)"
        R"("innovator":22.123456789,"upgrades":23.123456789,"tier":24.123456789,"specialVenue":25.123456789,)"
        R"("category":26.123456789,"guaranteed":27.123456789,"shareholderTier":28.25}})",
        "guaranteed"),
    answer<Server::Shares::PrintShares>(
        R"({"minShares":5000000001,"maxShares":5000000002,"price":{"coin":4.123456789,"coinMinimalCost":5000000005},)"
        R"("restrictions":{"minLevel":5000000007,"available":true}})"),
    answer<QList<Server::Shares::PrintingCard>>(
        R"([{"id":"id-1","shares":5000000002,"usesLeft":3,"expiresAt":"2024-05-01T10:04:00Z"}])", "expiresAt"),
    answer<Server::PropertyLevelInfo>(
        R"({"propertyLevel":{"level":5000000002,"nextInProgress":{"started":"2024-05-01T10:04:00Z",)"
        R"("length":"PT5H"}},"nextLevel":{"valuation":5000000007,"levelUpCostCash":5000000008,)"
        R"("levelUpCostCoins":5000000009,"levelUpTime":"PT10H"},"finishCostCoins":5000000011})",
        "started levelUpCostCash levelUpCostCoins finishCostCoins"),
    answer<QList<Server::UpgradeCard>>(
        R"([{"id":"id-1","usesLeft":2,"expiresAt":"2024-05-01T10:03:00Z","usages":[{"venueID":"venue-5",)"
        R"("upgradeID":"upgrade-6","at":"2024-05-01T10:07:00Z"}]}])",
        "expiresAt at"),
    answer<QList<Server::PaperworkInfo>>(
        R"([{"venueId":"venue-1","since":"2024-05-01T10:02:00Z","until":"2024-05-01T10:03:00Z","length":"PT2H",)"
        R"("timeToEnd":"5 days","finishCost":5000000006}])"),
};

TEST(PropertyModels, ReadTheirAnswers)
{
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(PropertyModels, WriteTheirBodies)
{
    // Fields are filled by position, so the order of members in the struct matters here as well as
    // in the text. 5000000000 needs more than 32 bits. upgradeID goes out as the bare number 4,
    // while the UpgradeCard answer above carries it as text.
    const Body bodies[] = {
        {Engine::writeJson(Server::Profit::Request::PostCashRecover{5000000000, 20}),
         R"({"cash":5000000000,"coins":20})"},
        {Engine::writeJson(Server::Shares::Shares{7}), R"({"shares":7})"},
        {Engine::writeJson(Server::PostUpgrade{"v-1", 4}), R"({"venueID":"v-1","upgradeID":4})"},
    };
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

}  // namespace
