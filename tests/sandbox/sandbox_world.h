/*
 * Gives each test its own server with a fixed clock, a client signed in as a new guest, and the
 * list of venues around one spot. The helpers all go through that client or server, so what they
 * ask also reaches the server as ordinary requests.
 */
#pragma once
#include "tests/sandbox/sandbox_client.h"

#include <gtest/gtest.h>

// A signed-in player in the middle of a town, at noon of a fixed day.
class SandboxWorld : public testing::Test {
protected:
    static constexpr const char* HERE = "/nearby?latitude=51.5007&longitude=-0.1246";

    void SetUp() override
    {
        client.signIn();
        nearby = client.get("VENUES_URL", HERE).list();
    }

    // The nearest everyday venue that is open, has this many shares for sale and costs only cash.
    QString venueWith(qint64 shares)
    {
        // Takes the first match in the order in which the server listed the venues, at two
        // requests for each venue tried.
        for (const Sandbox::Json& venue : nearby) {
            const QString id = venue["id"].toText();
            const Sandbox::Json owned = client.get("PORTFOLIO_URL", "/owned?id=" + id).json()[id];
            const Sandbox::Json price = client.get("PORTFOLIO_URL", '/' + id + "/details").json()["price"];
            // With 100 shares at most and 90 bought, 10 are left, which is just enough for
            // venueWith(10). An empty optional does not equal 0, so a cost that gives no number
            // rules the venue out.
            if (*owned["maxShares"].toInt64() - *owned["boughtShares"].toInt64() >= shares
                && venue["unlockedByLevel"].isNull() && price["influence"].toDouble() == 0
                && price["contract"]["cost"].toInt64() == 0 && price["influenceFee"].toInt64() == 0)
                return id;
        }
        // This marks the test as failed but does not stop it, so the caller goes on with an empty
        // id.
        ADD_FAILURE() << "no venue nearby has " << shares << " shares";
        return {};
    }
    Reply buy(const QString& id, qint64 shares, const Sandbox::Json& context = {})
    {
        return client.post(
            "PORTFOLIO_URL", "/buy",
            Sandbox::record({{"id", id}, {"sharesForCash", shares}, {"sharesForCoins", 0}, {"context", context}}));
    }
    qint64 balance(const char* currency)
    {
        // -1 means that no number could be read, which keeps it apart from a real balance of 0.
        return client.get("PLAYER_URL", "/").json()["balance"][currency].toInt64().value_or(-1);
    }
    // A refused command ends only this helper; the test that called it runs on, already marked as
    // failed.
    void order(const char* command) { ASSERT_EQ(server.command(command), "ok") << command; }

    // Has to stand before client, which keeps a reference to it: members are built in this order
    // and destroyed in reverse.
    Sandbox::Server server{{.now = Engine::DateTime(2026, 5, 4, 12, 0, 0, Engine::DateKind::Utc)}};
    Client client{server};
    QList<Sandbox::Json> nearby;
};
