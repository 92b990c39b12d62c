// Every call of the client has an answer, and the state behind them survives.
#include "tests/sandbox/sandbox_world.h"

#include <QTemporaryDir>

using Sandbox::Json;

namespace {

class SandboxServices : public SandboxWorld {};

TEST_F(SandboxServices, AnswerEveryCallThatReads)
{
    // Comparing with an empty list, rather than asking whether it is empty, makes a failure print
    // the calls concerned.
    EXPECT_EQ(server.unbuiltCalls(), QStringList());
    // Many of the reads below ask about a property, so the player first has to own shares in the
    // venue that they name.
    const QString id = venueWith(10);
    ASSERT_EQ(buy(id, 10).status, 200);
    struct Read {
        const char* service;
        const char* path;
    };
    // VENUE and PLAYER are placeholders, since both ids are known only once the server runs. The
    // loop below puts in the real ones.
    const Read reads[] = {
        {"ACHIEVEMENT_URL", "/?player_id=PLAYER"},
        {"ACTIVITIES_URL", "/?since=2026-04-04T12:00:00.0000Z"},
        {"AGENT_V1_URL", "/cards/instant-travel"},
        {"AGENT_V2_URL", ""},
        {"AGENT_V2_URL", "/speed-up/coin/cost"},
        {"ANOUNCEMENT_URL", "/?appId=test"},
        {"ASSET_BUNDLES_URL", "/mainfest.json"},
        {"ASSET_BUNDLES_URL", "//current/version.json"},
        {"CATEGORY_TRENDS_URL", "/next/unlock"},
        {"CATEGORY_TRENDS_URL", "/v2"},
        {"CATEGORY_TRENDS_URL", "/venues?latitude=51.5&longitude=-0.1&category=category.cafe"},
        {"CHESTS_URL", "/multi"},
        {"COLLECTION_URL", "/player/PLAYER"},
        {"COLLECTION_URL", "/player/person-03"},
        {"CONFIGS_URL", ""},
        {"CONTRACT_BUNDLES_URL", ""},
        {"DOUBLE_RENT_URL", "/double-rent/ad-reward-token"},
        {"LEADERBOARDS", "/qev/api/v1.0/player_position?type=cities"},
        {"LOOTBOXES_URL", "/config"},
        {"LOOTBOXES_URL", "/promoted"},
        {"LOOTBOXES_URL", "/VENUE"},
        {"MARKETPLACE_URL", "/"},
        {"NFT_URL", "/"},
        {"OFFERS_URL", "/"},
        {"OFFERS_URL", "/config"},
        {"PAPERWORK_URL", ""},
        {"PERSONALIZED_OFFERS_URL", "/nomination?platform=android"},
        {"PLAYER_URL", "/?playerId="},
        {"PLAYER_URL", "/player/person-03/skills"},
        {"PLAYER_URL", "/profile/PLAYER"},
        {"PLAYER_URL", "/profile/person-03"},
        {"PLAYER_URL", "/profile/completed"},
        {"PLAYER_URL", "/profile/update/cost?field=geoInfo&field=name&field=photo&field=avatar"},
        {"PLAYER_URL", "/skills"},
        {"PLAYER_URL", "/v2/profile/update/cost?field=geoInfo&field=name&field=photo&field=avatar"},
        {"PORTFOLIO_URL", "/"},
        {"PORTFOLIO_URL", "/config"},
        {"PORTFOLIO_URL", "/daily-rent-estimations"},
        {"PORTFOLIO_URL", "/owned?id=VENUE"},
        {"PORTFOLIO_URL", "/player/person-03"},
        {"PORTFOLIO_URL", "/property/state/view?id=VENUE"},
        {"PORTFOLIO_URL", "/property/states/view"},
        {"PORTFOLIO_URL", "/property/valuation-level?id=VENUE"},
        {"PORTFOLIO_URL", "/property/VENUE/card"},
        {"PORTFOLIO_URL", "/VENUE/details?context=agent"},
        {"PORTFOLIO_URL", "/VENUE/shareholders"},
        {"PORTFOLIO_URL", "/VENUE/shareholders/tiers"},
        {"PROFIT_URL", "/cash-recovery"},
        {"PROFIT_URL", "/daily-estimations-detailed/VENUE"},
        {"PROFIT_URL", "/property/VENUE/buy-estimation"},
        {"PROFIT_URL", "/rent"},
        {"PROFIT_URL", "/rent-extensions"},
        {"PROFIT_URL", "/PLAYER/collection-date"},
        {"PROPERTY_LEVEL_URL", "/VENUE"},
        {"QUESTS_CHALLENGES_URL", "/summary"},
        {"QUESTS_URL", "/beginner"},
        {"REWARDS_URL", "/free-boost"},
        {"REWARDS_URL", "/free-coins"},
        {"REWARDS_URL", "/free-coins/ad-reward-token"},
        {"REWARDS_URL", "/free-influence"},
        {"REWARDS_URL", "/free-influence/ad-reward-token"},
        {"REWARDS_URL", "/levelup"},
        {"REWARDS_URL", "/paperwork/VENUE"},
        {"REWARDS_URL", "/property-levelup/VENUE"},
        {"SHARES_URL", "/cards/printing"},
        {"SHARES_URL", "/ondemand/VENUE"},
        {"STARTER_PACK_URL", "/config"},
        {"STARTER_PACK_URL", "/player-state"},
        {"STOCK_EXCHANGE_URL", "/broker/is-busy/coin/influence"},
        {"STOCK_EXCHANGE_URL", "/paperwork/speed-up/coin/influence"},
        {"STOCK_EXCHANGE_URL", "/paperwork/coin/influence"},
        {"STOCK_EXCHANGE_URL", "/price-graph/coin/influence/sell"},
        {"TIME_URL", "/now"},
        {"TRANSLATIONS_URL", "/languages"},
        {"UPGRADES_URL", "/cards/free-upgrade"},
        {"VENUES_URL", "/?id=VENUE"},
    };
    for (const auto& [service, path] : reads) {
        // The replacement respects case and changes each occurrence, so "/?player_id=PLAYER" keeps
        // the name of its parameter and only gets the value.
        const QString address = QString(path).replace("VENUE", id).replace("PLAYER", client.playerId);
        const Reply reply = client.get(service, address);
        EXPECT_EQ(reply.status, 200) << service << path << reply.body.toStdString();
        // A body that is not JSON also ends up as null in Reply::json(), so this catches an answer
        // of 200 with unreadable content.
        EXPECT_FALSE(reply.json().isNull()) << service << path;
    }
}

TEST_F(SandboxServices, ServesTheBalanceOfEveryLevelAndCategory)
{
    const Json config = client.get("CONFIGS_URL").json();
    // Refill and boost need exactly one entry for each level, so their sizes are measured against
    // this list.
    const auto& levels = config["level"]["id"].elements();
    EXPECT_EQ(config["refill"]["id"].elements().size(), levels.size());
    EXPECT_EQ(config["boost"]["id"].elements().size(), levels.size());
    QStringList categories, collections;
    // The three members are joined into one text, so a venue has to agree with a single category
    // in all of them. Separate lists would let it mix the id of one with the name of another.
    for (const Json& category : config["categories"]["id"].elements())
        categories.append(category["id"].toText() + category["name_id"].toText() + category["collection_id"].toText());
    for (const Json& collection : config["collections_v2"]["id"].elements())
        collections.append(collection["name_id"].toText());
    for (const Json& venue : nearby) {
        const Json& category = venue["category"];
        EXPECT_TRUE(categories.contains(category["id"].toText() + category["nameID"].toText()
                                        + category["collectionID"].toText()));
        EXPECT_TRUE(collections.contains(category["collectionID"].toText()));
    }
    // The addresses of pictures lead to pictures, and no address leads out of their folder.
    const auto served = [&](const QString& path) { return client.get("PICTURES", path).body.startsWith("\x89PNG"); };
    // Cuts the server's address off the front, because get() puts it there again. What remains is
    // the path, beginning with its slash.
    const auto pathOf = [&](const Json& element) {
        return element["icon_url"].toText().mid(server.address("PICTURES").size());
    };
    for (const char* list : {"activity", "achievements", "upgrades", "categories", "collections_v2"}) {
        for (const Json& element : config[list]["id"].elements())
            EXPECT_TRUE(served(pathOf(element))) << pathOf(element).toStdString();
    }
    for (const Json& skill : config["skills"]["name"].elements())
        EXPECT_TRUE(served(pathOf(skill))) << pathOf(skill).toStdString();
    // The address of an avatar has neither this folder nor an extension, so both are added before
    // asking.
    for (const Json& avatar : config["avatars"]["id"].elements())
        EXPECT_TRUE(served("/tarvenor-go" + pathOf(avatar) + ".png")) << pathOf(avatar).toStdString();
    EXPECT_EQ(client.get("PICTURES", "/avatars/nobody.png").status, 404);
    // "%2F" stays inside one segment and is a slash only after decoding, so the name becomes
    // "../offer/offer_trio.png". It must not reach the neighbouring folder, even though the name
    // is that of a picture.
    EXPECT_EQ(client.get("PICTURES", "/card/..%2Foffer%2Foffer_trio.png").status, 404);
}

TEST_F(SandboxServices, HaveTextsForAllTheirData)
{
    // The file for this language holds an empty object, so each text found below must come from
    // the server's own supply.
    QTemporaryDir folder;
    QFile file(folder.filePath("ar.json"));
    // The file stays open while the server reads it, so the flush is what brings the two bytes to
    // disk in time.
    ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write("{}") && file.flush());
    Sandbox::Server own({.textFolder = folder.path()});
    const Json texts = Client(own).get("TRANSLATIONS_URL", "/translation-file/ar").json();
    const Json config = client.get("CONFIGS_URL").json();
    // Says where the configuration keeps its text ids: the entries are at config[list][inner], and
    // each of the members holds one id.
    struct Keys {
        const char* list;
        const char* inner;
        QStringList members;
    };
    for (const auto& [list, inner, members] :
         {Keys{"categories", "id", {"name_id"}}, Keys{"collections_v2", "id", {"name_id"}},
          Keys{"skills", "name", {"name_id", "description_id"}},
          Keys{"achievements", "id", {"name_id", "description_id"}},
          Keys{"activity", "id", {"title_id", "description_id"}}, Keys{"upgrades", "id", {"name_id", "description_id"}},
          Keys{"bank", "bundles", {"bundle_name_id"}}}) {
        for (const Json& entry : config[list][inner].elements()) {
            // Ids are written with dots but translations are keyed with underscores, so
            // "category.cafe" is looked up as "category_cafe". find() tells a missing key from one
            // whose text is empty.
            for (const QString& member : members)
                EXPECT_NE(texts.find(entry[member].toText().replace('.', '_')), nullptr)
                    << entry[member].toText().toStdString();
        }
    }
}

TEST_F(SandboxServices, KeepAnIdentityAndAGuestsAccount)
{
    const QString guest = client.playerId;
    order("set player/balance/coins 777");
    // Has both a plain plus and an escaped one, so migrating and registering must decode them
    // alike to arrive at the same identity.
    const QString identity = "token=the+identity%2Btoken";
    // Ties the guest's account to the identity. The guest is named by anonymousToken, and the
    // player id has to stay the same.
    const Json migrated =
        client.post("AUTHENTICATION_SVC_URL", "/firebase/migrate?" + identity + "&anonymousToken=" + client.token)
            .json();
    EXPECT_EQ(migrated["playerId"].toText(), guest);
    // Becomes another guest first, so that the way back to the old account can only come from the
    // identity and not from a token still in use.
    client.signIn();
    EXPECT_NE(client.playerId, guest);
    const Json again = client.post("AUTHENTICATION_SVC_URL", "/firebase/register?" + identity).json();
    EXPECT_EQ(again["playerId"].toText(), guest);
    client.token = again["token"].toText();
    // The coins were set before the migration, so this shows that the account kept its state and
    // not just its id.
    EXPECT_EQ(balance("coins"), 777);
    EXPECT_EQ(client.get("PLAYER_URL", "/profile/" + guest).json()["isGuest"], Json(false));
    EXPECT_EQ(client.post("AUTHENTICATION_SVC_URL", "/firebase/register?token=").status, 400);
    // The request still carries a valid Bearer token, but that does not make up for an unknown
    // anonymousToken.
    EXPECT_EQ(client.post("AUTHENTICATION_SVC_URL", "/firebase/migrate?token=x&anonymousToken=y").status, 401);
}

TEST_F(SandboxServices, TextsAndBundlesComeFromTheirFolders)
{
    QTemporaryDir folder;
    // The file closes when the lambda returns, so its content is on disk before the server starts.
    // A failed ASSERT leaves only the lambda, not the test.
    const auto write = [&](const char* name, const QByteArray& content) {
        QFile file(folder.filePath(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(content);
    };
    write("en.json", R"({"hello":"Hello"})");
    write("assets_icons", "bytes");
    // One folder serves as source for both bundles and texts, and the server has to tell the files
    // apart by the service asked.
    Sandbox::Server own({.bundleFolder = folder.path(), .textFolder = folder.path(), .appVersion = "2.5"});
    Client reader(own);
    const Reply texts = reader.get("TRANSLATIONS_URL", "/translation-file/en");
    EXPECT_EQ(texts.json()["hello"].toText(), "Hello");
    // en.json has no such key, so the server must add its own texts to those of the file.
    EXPECT_EQ(texts.json()["category_cafe"].toText(), "Café");
    // HTTP header names ignore case, so the headers are lowered before the search.
    EXPECT_TRUE(texts.headers.toLower().contains("etag: "));
    // Without a file for the language there is no answer, although the server has texts of its
    // own.
    EXPECT_EQ(reader.get("TRANSLATIONS_URL", "/translation-file/de").status, 404);

    // The list maps an app version to the name of its bundle folder. That name is not fixed by the
    // test but read here and used to build the next addresses.
    const QString bundles = reader.get("ASSET_BUNDLES_URL", "/mainfest.json").json()["2.5"].toText();
    const Json table = reader.get("ASSET_BUNDLES_URL", "//" + bundles + "/version.json").json();
    EXPECT_EQ(table["assets_icons"]["Hash"].toText(), "4b3a6218bb3e3a7303e8a171a60fcf92");
    EXPECT_EQ(reader.get("ASSET_BUNDLES_URL", "/android/" + bundles + "/assets_icons").body, "bytes");
    // Decoded, the last segment would climb out of the bundle folder, so it has to be treated as
    // not found.
    EXPECT_EQ(reader.get("ASSET_BUNDLES_URL", "//" + bundles + "/..%2F..%2Fetc%2Fpasswd").status, 404);
}

TEST_F(SandboxServices, StateOutlivesTheServer)
{
    QTemporaryDir folder;
    const QString file = folder.filePath("state.json");
    QString id;
    {
        // The inner block destroys the first server before the second one opens the same file. The
        // token is copied into client because player goes away with the block.
        Sandbox::Server first({.stateFile = file});
        Client player(first);
        player.signIn();
        client.token = player.token;
        client.playerId = player.playerId;
        ASSERT_EQ(first.command("set player/balance/coins 4321"), "ok");
    }
    // The state includes what is needed to accept a player's token again, so neither the group nor
    // others may read the file.
    EXPECT_EQ(QFile::permissions(file) & (QFile::ReadGroup | QFile::ReadOther), QFile::Permissions());
    Sandbox::Server second({.stateFile = file});
    Client player(second);
    // No sign-in here: the second server can know this token only from the file.
    player.token = client.token;
    EXPECT_EQ(player.get("PLAYER_URL", "/").json()["balance"]["coins"], Json(4321));
}

}  // namespace
