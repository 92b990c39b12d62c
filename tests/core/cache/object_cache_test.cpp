/*
 * Checks the rules by which cached objects are taken in, kept and dropped, on a cache with room
 * for two entries and a life of two minutes. Entries are shared pointers, so the tests control
 * whether an entry is in use by holding a pointer of their own or letting it go. Time moves either
 * with frames, which lets the cache's timer clean up, or by the clock alone, which shows what a
 * read does before the timer has run. The last test covers the variant for addresses, with its
 * matching rules and no time limit.
 */
#include "core/cache/object_cache.h"

#include "tests/support/log.h"
#include "tests/support/loop.h"

using Core::ObjectCache;
using Core::UrlCache;
using Engine::TimeSpan;

namespace {

using Number = Core::CacheData<int>;
using Text = Core::CacheData<QString>;

class ObjectCacheTest : public TestSupport::LoopTest {
protected:
    static std::shared_ptr<Number> number(int n) { return std::make_shared<Number>(n); }
    ObjectCache cache{2, TimeSpan::fromMinutes(2)};
    const QString a = QStringLiteral("a");
    const QString b = QStringLiteral("b");
    const QString c = QStringLiteral("c");
};

TEST_F(ObjectCacheTest, AFullCacheTakesNoMoreUntilAnEntryHasExpired)
{
    cache.PutIntoCache(a, number(1));
    pass(60);
    cache.PutIntoCache(b, number(2));
    // Refused because the key is already there: the value stays 1, and the entry keeps its age as
    // well.
    cache.PutIntoCache(a, number(10));
    cache.PutIntoCache(c, number(3));
    EXPECT_TRUE(cache.IsFull());
    EXPECT_FALSE(cache.Contains(c));
    ASSERT_TRUE(cache.GetFromCache<Number>(a));
    EXPECT_EQ(cache.GetFromCache<Number>(a)->Data(), 1);

    // Now 121 seconds after a was put in and 61 after b, so just a is past its 120 seconds and
    // makes room for c.
    pass(61);
    EXPECT_FALSE(cache.Contains(a));
    EXPECT_TRUE(cache.Contains(b));
    cache.PutIntoCache(c, number(3));
    EXPECT_TRUE(cache.Contains(c));
}

TEST_F(ObjectCacheTest, AnEntryOutlivesItsTimeWhileSomebodyElseHoldsIt)
{
    auto used = number(1);
    cache.PutIntoCache(a, used);
    cache.PutIntoCache(b, number(2));
    pass(5 * 60);
    EXPECT_TRUE(cache.Contains(a));
    EXPECT_FALSE(cache.Contains(b));
    // With the last outside pointer gone, a can expire like any other entry.
    used.reset();
    pass(2 * 60);
    EXPECT_FALSE(cache.Contains(a));
}

TEST_F(ObjectCacheTest, ReadingAnExpiredEntryIsAMissUnlessItIsInUse)
{
    // No frame in between: the timer has not looked yet.
    const auto skip = [](double seconds) {
        Engine::Clock::instance().advance(std::chrono::nanoseconds(qint64(seconds * 1e9)));
    };
    const auto used = number(1);
    cache.PutIntoCache(a, used);
    cache.PutIntoCache(b, number(2));
    // A millisecond past the limit of 120 seconds.
    skip(120.001);
    // The test still holds this one, so its age does not matter; b has the same age and no holder,
    // and is a miss.
    EXPECT_TRUE(cache.GetFromCache<Number>(a));
    EXPECT_FALSE(cache.GetFromCache<Number>(b));
    EXPECT_FALSE(cache.Contains(b));
}

TEST_F(ObjectCacheTest, AWrongTypeIsReportedAndTheEntryStays)
{
    cache.PutIntoCache(a, number(1));
    TestSupport::expectLog(QStringLiteral("Cache not in provided type"));
    EXPECT_FALSE(cache.GetFromCache<Text>(a));
    EXPECT_TRUE(cache.GetFromCache<Number>(a));
    // A null key is a plain miss.
    EXPECT_FALSE(cache.GetFromCache<Number>(QString()));
}

TEST_F(ObjectCacheTest, RulesMatchAnywhere)
{
    UrlCache urls(1, std::nullopt);
    EXPECT_FALSE(urls.MatchRules(QStringLiteral("x.png")));
    urls.AddRule(QRegularExpression(QStringLiteral(".png$")));
    TestSupport::expectLog(QStringLiteral("Could not add url cache rule: duplicate rule .png$"));
    // A second rule with the same pattern is recognised, reported and left out.
    urls.AddRule(QRegularExpression(QStringLiteral(".png$")));
    EXPECT_TRUE(urls.MatchRules(QStringLiteral("https://pictures/x.png")));
    // The pattern is searched for anywhere in the address, but its $ demands the end, so a query
    // after .png prevents the match.
    EXPECT_FALSE(urls.MatchRules(QStringLiteral("https://pictures/x.png?size=2")));

    // The key fits no rule and is stored all the same: rules are a question for the caller to ask,
    // not a condition of storing.
    urls.PutIntoCache(a, number(1));
    pass(3600);
    EXPECT_TRUE(urls.GetFromCache<Number>(a));
}

}  // namespace
