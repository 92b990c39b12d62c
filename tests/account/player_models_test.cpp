/*
 * Checks how raw numbers and answers of the backend turn into what the models show, without a
 * session or a server. Each test builds its values by hand, runs them through a model or a
 * transformation and compares the outcome. Where a message in the log is part of that outcome, it
 * is announced before the call.
 */
#include "account/services/player/player_transformations.h"
#include "game/account/leaderboard.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

using Game::Skill;
using Account::ModelTransformations;

TEST(PlayerModels, LevelProgressIsTheShareOfTheWayToTheNextLevel)
{
    const auto big = [](const char* digits) { return *Engine::BigInteger::parse(std::string_view(digits)); };
    struct Case {
        Engine::BigInteger value, current, next;
        float expected;
    };
    // 150 on the way from 100 to 200 gives 50 / 100 = 0.5, while 250 and 50 are held at 1 and 0.
    // Equal thresholds leave nothing to divide by: 9 is past 5 and gives 1, 0 at 0 gives 0. In the
    // last row the value is 2 above a threshold and the way is 8 long, so 0.25; a double cannot
    // tell these three numbers apart, so the differences have to be taken as big integers.
    for (const Case& c : {Case{100, 100, 200, 0}, Case{150, 100, 200, 0.5F}, Case{250, 100, 200, 1},
                          Case{50, 100, 200, 0}, Case{0, 0, 0, 0}, Case{9, 5, 5, 1},
                          Case{big("1000000000000000000000000000002"), big("1000000000000000000000000000000"),
                               big("1000000000000000000000000000008"), 0.25F}}) {
        Game::PlayerSummary summary;
        summary.PropertyValue = c.value;
        summary.CurrentLevelThreshold = c.current;
        summary.NextLevelThreshold = c.next;
        EXPECT_FLOAT_EQ(summary.LevelProgress(), c.expected) << c.value.toStdString();
    }
}

TEST(PlayerModels, SkillsShowAmountsOrPercentages)
{
    struct Case {
        const char* type;
        double impact;
        const char* shown;
    };
    // The type is compared with its case: "amount" shows the whole part, cut towards zero, so -2.5
    // becomes -2, while "Amount" is shown as a percentage like the empty type. 0.005 is half a
    // percent and is rounded up to "1 %".
    for (const Case& c : {Case{"amount", 3.9, "3"}, Case{"amount", -2.5, "-2"}, Case{"Amount", 0.25, "25 %"},
                          Case{"", 0.005, "1 %"}, Case{"percent", -0.1, "-10 %"}}) {
        // The second number is twice the impact, so that showing the wrong one of the two would be
        // noticed.
        const Skill skill({}, 0, 0, c.impact, 2 * c.impact, QString::fromLatin1(c.type), std::nullopt);
        EXPECT_EQ(skill.Impact, QString::fromLatin1(c.shown));
        EXPECT_FALSE(skill.IsDiscount());
    }
}

TEST(PlayerModels, WhatTheBackendLeavesOutStaysAbsent)
{
    // An empty summary and an absent profile each give no model and leave one message.
    TestSupport::expectLog(QStringLiteral("Player Summary Balance is null!"));
    TestSupport::expectLog(QStringLiteral("Player Profile content is null!"));
    EXPECT_FALSE(ModelTransformations::ToSummary(Server::PlayerSummary())) << "an empty answer";
    EXPECT_FALSE(ModelTransformations::ToProfile(std::nullopt));

    Server::Profile::PlayerProfile wire;
    wire.Photo = QStringLiteral("own.png");
    EXPECT_EQ(ModelTransformations::ToProfile(wire)->PrimaryAvatarUrl(), QStringLiteral("own.png"));
    EXPECT_FALSE(ModelTransformations::ToProfile(wire)->GeoInfo);
    // The photo is still set, so this also shows that an avatar goes before it. Its address gains
    // a folder in the middle and the ending .png.
    wire.Avatar = QStringLiteral("https://pictures/avatars/a7");
    EXPECT_EQ(ModelTransformations::ToProfile(wire)->PrimaryAvatarUrl(),
              QStringLiteral("https://pictures/tarvenor-go/avatars/a7.png"));

    Server::Skills::Skill skill;
    // A price alone is no discount; it takes an entry in its list to make it one.
    skill.Price = Server::Discount::Price();
    EXPECT_FALSE(ModelTransformations::ToSkills(QList{skill})->first().IsDiscount());
    skill.Price->Discounts = QList{Server::Discount::Discount{0.5, QStringLiteral("sale")}};
    EXPECT_TRUE(ModelTransformations::ToSkills(QList{skill})->first().IsDiscount());

    // An empty cost still gives a model, whose dictionary is empty, so callers can read it without
    // a further check.
    EXPECT_TRUE(
        ModelTransformations::ToContextual(Server::Profile::Update::Cost())->Combined.ContextualsDict.isEmpty());
}

TEST(PlayerModels, ThePlaceholderPhotoIsNoPicture)
{
    Game::Leaderboards::Player player;
    // This file name stands for a missing photo and gives an empty address, unlike the ordinary
    // name below.
    player.Photo = QStringLiteral("example.jpg");
    EXPECT_TRUE(player.PrimaryAvatarUrl().isEmpty());
    player.Photo = QStringLiteral("own.png");
    EXPECT_EQ(player.PrimaryAvatarUrl(), QStringLiteral("own.png"));
}
