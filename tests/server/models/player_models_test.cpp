/*
 * Checks the JSON of the player's balance, profile, skills, activities, announcements, remote
 * configuration and languages. A constant table ties sample answers to the types that read them,
 * and one test runs expectReadable over it. Another writes request bodies with Engine::writeJson
 * and compares the text. The last one reads small documents directly to settle how member names
 * are matched when their letter case differs. No test leaves anything behind for another.
 */
#include "server/models/activities.h"
#include "server/models/announcements.h"
#include "server/models/authentication.h"
#include "server/models/cloud_messaging.h"
#include "server/models/player.h"
#include "server/models/remote_config.h"
#include "server/models/translations.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// Cash of 1000000000000000000002 is above the unsigned 64-bit limit of about 1.8e19, and a double
// could not keep its final 2, whereas coins of 5000000003 merely exceed 32 bits. The profile holds
// playerID, user_id and playerId with three different values, so a reader that merges names
// differing only in case would lose one. Names follow several styles, such as photo_small,
// initial_level and LocaleCode, and must be kept as they are. In the activity, the amount inside
// params is the text 5, not a number.
const Answer answers[] = {
    answer<Server::PlayerSummary>(
        R"({"balance":{"cash":1000000000000000000002,"coins":5000000003,"influence":5000000004,)"
        R"("contract1":5000000005,"contract2":5000000006,"contract3":5000000007,"contract4":5000000008,)"
        R"("contract5":5000000009},"propertyValue":1000000000000000000010,)"
        R"("currentLevelThreshold":1000000000000000000011,"nextLevelThreshold":1000000000000000000012,"level":13,)"
        R"("cashLimit":5000000014,"lastRent":5000000015,"maxRefillCoins":5000000016,)"
        R"("boostEndDate":"2024-05-01T10:17:00Z"})",
        "boostEndDate"),
    answer<Server::Profile::PlayerProfile>(
        R"({"name":"Cafe Aurora","photo":"https://a.example/p.jpg","photo_small":"https://a.example/s.jpg",)"
        R"("avatar":"https://a.example/avatars/7","level":5,"joinDate":"2024-05-01T10:06:00Z",)"
        R"("expirationDate":"2024-05-01T10:07:00Z","vipStatus":true,"isGuest":true,"numberOfProperties":10,)"
        R"("numberOfSpecialProperties":11,"achievementsCompleted":12,"portfolioCapacity":13,"paperworkCapacity":14,)"
        R"("marketplaceCapacity":15,"playerID":"player-16","user_id":"user-17","playerId":"player-18",)"
        R"("empireValue":1000000000000000000019,"geoInfo":{"zipCode":"8010","regionCode":"ST","city":"Graz",)"
        R"("countryCode":"AT","ip":"203.0.113.7","metroCode":"0","coordinates":{"latitude":28.25,"longitude":29.25},)"
        R"("timeZone":"Europe/Vienna"},"countryCode":"AT","city":"Graz"})"),
    answer<Server::Profile::ProfileCompletedState>(R"({"profileCompleted":true})"),
    answer<Server::Profile::Update::UpdateCost>(
        R"({"updates":{"name":2,"geoInfo":3,"avatar":4},"coinsCost":5000000005})"),
    answer<Server::Profile::Update::Cost>(
        R"({"Combined":{"Contextual":{"avatar-3":{"description":"Text","satisfied":true}}}})"),
    answer<Server::Profile::RentExtensions>(R"({"bought":["assistant","base.xxl"],"base":"base"})"),
    answer<QList<Server::Skills::Skill>>(
        R"([{"name":"Cafe Aurora","upgradeCost":5000000002,"level":3,"impact":4.123456789,)"
        R"("nextLevelImpact":5.123456789,"impactType":"amount","price":{"net":8.123456789,"list":9.123456789,)"
        R"("currency":"coin","discounts":[{"value":12.123456789,"name":"Cafe Aurora"}]}}])"),
    answer<Server::Skills::PostBuySkillResponse>(
        R"({"paid":{"cash":5000000002,"coin":{"value":5000000004,"transactionID":"transaction-5"}}})", "cash"),
    answer<Server::UserInfo>(R"({"playerId":"player-1","token":"t.o-k=en"})"),
    answer<QList<Server::Activity>>(
        R"([{"id":1,"type":"all","date":"2024-05-01T10:03:00Z","params":{"venue":"Cafe Aurora","amount":"5"}}])"),
    answer<QList<Server::Announcement>>(
        R"([{"id":"id-1","title":"News","content":"Hello","tags":["new","hot"],"published":"2024-05-01T10:05:00Z"}])",
        "published"),
    answer<RateUsConfig>(R"({"initial_level":3,"repeat_period":2,"repeat_count":5})"),
    answer<QList<SocialMediaItemConfig>>(R"([{"id":"forum","url":"https://a.example/","active":true}])"),
    answer<AppHealthCheckConfig>(R"({"status":true,"text":"Back soon"})"),
    answer<QList<Server::Translations::Language>>(R"([{"Name":"Deutsch","Code":"de","LocaleCode":"de-AT"}])"),
};

TEST(PlayerModels, ReadTheirAnswers)
{
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(PlayerModels, WriteTheirBodies)
{
    // In UpdateProfile an empty optional and a null QString both come out as null, so fields left
    // alone stay visible in the body. The two rows complement each other: the first sets only the
    // name, the second only the country and the avatar. The refill of 5000000000 coins would
    // overflow a 32-bit field.
    const Body bodies[] = {
        {Engine::writeJson(Server::Profile::Update::UpdateProfile{"Ada", std::nullopt, QString()}),
         R"({"name":"Ada","geoInfo":null,"avatarId":null})"},
        {Engine::writeJson(Server::Profile::Update::UpdateProfile{
             QString(), Server::Profile::Update::ProfileGeoInfo{"AT"}, "avatar-3"}),
         R"({"name":null,"geoInfo":{"countryCode":"AT"},"avatarId":"avatar-3"})"},
        {Engine::writeJson(Server::Profile::Update::ProfileAvatar{"avatar-3"}), R"({"avatarId":"avatar-3"})"},
        {Engine::writeJson(Server::Profile::Update::ProfileName{"Ada"}), R"({"name":"Ada"})"},
        {Engine::writeJson(Server::Profile::ProfileCompletedState{true}), R"({"profileCompleted":true})"},
        {Engine::writeJson(Server::Skills::PostBuySkillBody{"lawyer"}), R"({"skill":"lawyer"})"},
        {Engine::writeJson(Server::PostBoost{3}), R"({"duration":3})"},
        {Engine::writeJson(Server::PostRefill{5000000000}), R"({"coins":5000000000})"},
        {Engine::writeJson(Server::RegisterToken{"p-1", "device"}), R"({"playerID":"p-1","token":"device"})"},
    };
    // The comparison covers the whole text, so reordering the members of a body fails here even
    // though a JSON object would mean the same.
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

TEST(PlayerModels, FindTheirMembersWhateverTheLetterCase)
{
    // An exact name beats one that differs only in case. The document puts playerId first on
    // purpose of the check: a reader that ignored case and took the first match would store
    // "second" in PlayerID.
    const auto profile =
        Engine::readJson<Server::Profile::PlayerProfile>(R"({"playerId":"second","playerID":"first"})").value;
    ASSERT_TRUE(profile);
    EXPECT_EQ(profile->PlayerID, "first");
    EXPECT_EQ(profile->PlayerId, "second");

    // The table above spells these members Name and LocaleCode; a lower-case first letter must
    // find them too. Code is left out and does not make the read fail.
    const auto language =
        Engine::readJson<Server::Translations::Language>(R"({"name":"Deutsch","localeCode":"de-AT"})").value;
    ASSERT_TRUE(language);
    EXPECT_EQ(language->Name, "Deutsch");
    EXPECT_EQ(language->LocaleCode, "de-AT");

    // Here combined is in lower case, while the table has Combined. Contextual fills the member
    // ContextualsDict, whose entries are keyed by avatar id.
    const auto cost =
        Engine::readJson<Server::Profile::Update::Cost>(R"({"combined":{"Contextual":{"a1":{"satisfied":true}}}})");
    // Each operand guards the next dereference, and ASSERT keeps the lookup below from running on
    // an empty value.
    ASSERT_TRUE(cost.value && cost.value->Combined && cost.value->Combined->ContextualsDict);
    // The entry has no description, and satisfied is still read.
    EXPECT_TRUE(cost.value->Combined->ContextualsDict->value("a1").Satisfied);
}

}  // namespace
