// The server itself: addresses, what it counts, and how it misbehaves when told to.
#include "tests/sandbox/sandbox_client.h"

#include <gtest/gtest.h>

#include <future>
#include <thread>

using Engine::DateTime;
using Engine::TimeSpan;
using Sandbox::Json;

namespace {

// Starts without a token, unlike SandboxWorld, so tests that need a player sign in themselves.
class SandboxServer : public testing::Test {
protected:
    Sandbox::Server server{{.now = DateTime(2026, 5, 4, 12, 0, 0, Engine::DateKind::Utc)}};
    Client client{server};
};

TEST_F(SandboxServer, GivesAnAddressForEveryService)
{
    for (const auto& [name, address] : server.addresses().toStdMap()) {
        const QUrl url(address);
        // Services differ by host name but share the one port on which the server listens.
        EXPECT_TRUE(url.isValid() && url.host().endsWith(".localhost") && url.port() == server.port())
            << qPrintable(name);
        EXPECT_FALSE(address.endsWith('/')) << qPrintable(name);
        // The client leaves such hosts out when it watches for failures.
        EXPECT_EQ(url.host().contains("assets"), name == "ASSET_BUNDLES_URL" || name == "MARKERS_URL")
            << qPrintable(name);
    }
    EXPECT_TRUE(server.address("QUESTS_URL").endsWith("/v2"));
    EXPECT_EQ(server.address("AGENT_V2_URL"), server.address("AGENT_V1_URL") + "/v2");
    EXPECT_EQ(server.address("DOUBLE_RENT_URL"), server.address("REWARDS_URL"));
    EXPECT_TRUE(server.address("ASSET_BUNDLES_URL").endsWith("/tarvenor-go/assetbundles"));
}

TEST_F(SandboxServer, FixedPartsOfAPathWinOverPlaces)
{
    // The general route is added first, so a server that took the first match would answer
    // "/legend/2" with "2". An escaped slash does not split a segment: "/1/a%2Fb" has two, and b
    // arrives as "a/b".
    server.route("GET", "TILES", "/{a}/{b}",
                 [](const Sandbox::Call& call) { return Sandbox::toJson(call.place("b")); });
    server.route("GET", "TILES", "/legend/{b}", [](const Sandbox::Call&) { return Sandbox::toJson("fixed"); });
    EXPECT_EQ(client.get("TILES", "/1/a%2Fb").json(), Json(QString("a/b")));
    EXPECT_EQ(client.get("TILES", "/legend/2").json(), Json(QString("fixed")));
    // Four segments fit neither route, since a placeholder takes just one segment.
    EXPECT_EQ(client.get("TILES", "/1/2/3/4").status, 404);
}

TEST_F(SandboxServer, RefusesCallsWithoutAValidToken)
{
    // The token is still empty here, so the client sends no Authorization header at all. A made-up
    // token below tests the other case, a header that is there but unknown.
    EXPECT_EQ(client.get("PLAYER_URL", "/skills").subcode(), "REQUEST_IS_MISSING_AUTHORIZED_HEADER");
    client.token = "made-up";
    EXPECT_EQ(client.get("PLAYER_URL", "/skills").status, 401);
    client.signIn();
    EXPECT_EQ(client.get("PLAYER_URL", "/skills").status, 200);
    // Each sign-in registers another guest, so the second token has to differ from the first.
    const QString first = client.token;
    client.signIn();
    EXPECT_NE(client.token, first);
}

TEST_F(SandboxServer, MisbehavesUntilToldOtherwise)
{
    // A rule with "times" wears off after that many answers, while one without it, like the next,
    // stays until the command "ok".
    EXPECT_EQ(server.command("fail TIME_URL 503 MAINTENANCE times 2"), "ok");
    EXPECT_EQ(server.command("fail CONFIGS_URL 404"), "ok");
    EXPECT_EQ(server.command("garbage TRANSLATIONS_URL /languages times 1"), "ok");
    EXPECT_EQ(server.command("drop ASSET_BUNDLES_URL times 1"), "ok");

    for (int i = 0; i < 2; ++i) {
        const Reply reply = client.get("TIME_URL", "/now");
        EXPECT_EQ(reply.status, 503);
        EXPECT_EQ(reply.reason, "MAINTENANCE");
        EXPECT_EQ(reply.json()["code"], Json(503));
    }
    EXPECT_EQ(client.get("TIME_URL", "/now").status, 200);

    // The garbage rule names "/languages", so this request must not use up its single turn.
    EXPECT_EQ(client.get("TRANSLATIONS_URL", "/translation-file/xx").status, 404);  // another path
    // The garbled body cannot be parsed, and Reply::json() then falls back to an empty value. The
    // second request gets the real list, as the rule is spent.
    EXPECT_TRUE(client.get("TRANSLATIONS_URL", "/languages").json().isNull());
    EXPECT_TRUE(client.get("TRANSLATIONS_URL", "/languages").json().isList());

    // A dropped connection gives no HTTP answer, which the client reports as status 0.
    EXPECT_EQ(client.get("ASSET_BUNDLES_URL", "/mainfest.json").status, 0);
    EXPECT_EQ(client.get("ASSET_BUNDLES_URL", "/mainfest.json").status, 200);

    EXPECT_EQ(client.get("CONFIGS_URL").status, 404);
    // Lifts the rule for CONFIGS_URL, the only one here that has no count to run out.
    server.command("ok");
    EXPECT_EQ(client.get("CONFIGS_URL").status, 200);
}

TEST_F(SandboxServer, HoldsDelayedAnswersUntilItsClockReachesThem)
{
    server.command("delay TIME_URL 10");
    // The call blocks until its answer is let go, so it needs a thread of its own. The loop below
    // waits until the server really holds it; if the clock moved sooner, the delay would start
    // from the later time.
    auto reply = std::async(std::launch::async, [&] { return client.get("TIME_URL", "/now"); });
    while (server.heldRequests() == 0)
        std::this_thread::yield();
    // At 9.5 of the 10 seconds the answer must still be held. The next step takes the clock to the
    // due time, with no real waiting.
    server.advance(9.5);
    EXPECT_EQ(server.heldRequests(), 1);
    server.setNow(server.now() + TimeSpan::fromSeconds(0.5));
    EXPECT_EQ(server.heldRequests(), 0);
    // The call itself happened when it arrived.
    EXPECT_EQ(reply.get().json()["now"].toText(), "2026-05-04T12:00:00Z");
}

TEST_F(SandboxServer, KeepsSkippedTimeWhenItsOwnerSetsTheClock)
{
    const DateTime begin = server.now();
    server.command("advance 3600");
    // Setting the clock does not undo the skipped hour: it is set to begin + 5 seconds and reads
    // begin + 3600 + 5.
    server.setNow(begin + TimeSpan::fromSeconds(5));
    EXPECT_EQ(server.now(), begin + TimeSpan::fromSeconds(3605));
}

TEST_F(SandboxServer, EndsWhileItHoldsAnswers)
{
    // Held by pointer so that the test can destroy the server while a request still waits.
    auto own = std::make_unique<Sandbox::Server>();
    Client other(*own);
    own->command("delay TIME_URL 10");
    auto reply = std::async(std::launch::async, [&] { return other.get("TIME_URL", "/now"); });
    while (own->heldRequests() == 0)
        std::this_thread::yield();
    // The waiting call has to end without an answer rather than hang. The client still refers to
    // the server, but it read the address before its request could arrive and does not use the
    // reference again.
    own.reset();
    EXPECT_EQ(reply.get().status, 0);
}

TEST_F(SandboxServer, RemembersWhatArrived)
{
    client.signIn();
    client.get("PLAYER_URL", "/skills");
    client.post("PLAYER_URL", "/skills/buy", Sandbox::record({{"skill", "Lawyer"}}));
    // Signing in went to another service and is not counted here. An empty method matches both GET
    // and POST, and "/skills" also matches the longer "/skills/buy", hence 2 below.
    EXPECT_EQ(server.countRequests("GET", "PLAYER_URL"), 1);
    EXPECT_EQ(server.countRequests("", "PLAYER_URL", "/skills"), 2);
    EXPECT_EQ(server.command("count POST PLAYER_URL/skills"), "1");
    EXPECT_EQ(server.command("requests PLAYER_URL"),
              "GET PLAYER_URL /skills\nPOST PLAYER_URL /skills/buy {\"skill\":\"Lawyer\"}");
    EXPECT_EQ(server.command("requests PLAYER_URL /skills/buy"), "POST PLAYER_URL /skills/buy {\"skill\":\"Lawyer\"}");
    EXPECT_EQ(server.arrivals("PLAYER_URL").first().request.header("authorization"), "Bearer " + client.token.toUtf8());
}

TEST_F(SandboxServer, ExplainsCommandsThatItCannotObey)
{
    // The lines cover unknown words, missing parts, numbers out of range or not numbers at all,
    // unknown services and broken JSON.
    for (const char* line :
         {"", "nonsense", "fail", "fail NO_URL 500", "fail TIME_URL 99", "fail TIME_URL 500 times x", "delay TIME_URL",
          "delay TIME_URL -1", "delay TIME_URL nan", "drop TIME_URL now", "advance soon", "set player/name \"x\"",
          "set", "set currentPlayer {", "count GET", "requests NO_URL"})
        EXPECT_TRUE(server.command(line).startsWith("error: ")) << line;
    // A refused line must leave nothing behind: "fail TIME_URL 500 times x" starts like a valid
    // rule, yet the service still answers.
    EXPECT_EQ(client.get("TIME_URL", "/now").status, 200);
}

TEST_F(SandboxServer, ChangesItsStateByPath)
{
    client.signIn();
    // Thirty digits are far more than 64 bits can hold, so cash must pass through without becoming
    // a machine number. It is therefore compared as text.
    EXPECT_EQ(server.command("set player/balance/cash 123456789012345678901234567890"), "ok");
    EXPECT_EQ(server.command("set player/cards/0/usesLeft 7"), "ok");
    EXPECT_EQ(client.get("PLAYER_URL", "/").json()["balance"]["cash"].toText(), "123456789012345678901234567890");
    // A misspelt member is refused instead of being created, and a text cannot take the place of a
    // number. The coins checked below are untouched by the refused command.
    EXPECT_TRUE(server.command("set player/balance/csh 5").startsWith("error: "));
    EXPECT_TRUE(server.command("set player/balance/coins \"many\"").startsWith("error: "));
    EXPECT_EQ(client.get("PLAYER_URL", "/").json()["balance"]["coins"], Json(120));
}

}  // namespace
