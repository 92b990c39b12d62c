/*
 * Loads pictures into a player's avatar from a backend whose replies can be delayed, and checks
 * what is shown and what stays in the sprite cache. The address of a picture is also its key in
 * the cache, so the tests can compare the avatar's sprite with the cached one. Time moves through
 * pass() and finish(), which lets a test place a second load or a cancellation inside a running
 * one.
 */
#include "core/cache/cache_service.h"
#include "tests/support/screens_test.h"
#include "ui/avatars/player_avatar.h"

using UI::PlayerAvatar;

namespace {

class Avatars : public ScreensTest {
protected:
    QString address(const char* face)
    {
        return backend.addresses()["PICTURES"] + "/tarvenor-go/avatars/" + face + ".png";
    }
    // Null once the entry has left the cache. The tests use the result within one statement, so
    // they hold no reference of their own while time passes.
    std::shared_ptr<Core::CachedSprite> entry(const char* face)
    {
        return service<Core::ICacheService>()->Cache().GetFromCache<Core::CachedSprite>(address(face));
    }

    PlayerAvatar* avatar = make<PlayerAvatar>("FramedAvatar {}");
};

TEST_F(Avatars, OneEntryOfTheCacheIsHeldAtATime)
{
    ASSERT_TRUE(finish(avatar->LoadAvatar(address("fox"), {})));
    EXPECT_EQ(avatar->Picture(), entry("fox")->Data());
    // The same wait is used three times: a picture on show outlives it, one that was replaced does
    // not, and neither does the last one after its avatar is destroyed.
    constexpr double LONGER_THAN_KEPT = 130;
    pass(LONGER_THAN_KEPT);
    EXPECT_TRUE(entry("fox"));
    ASSERT_TRUE(finish(avatar->LoadAvatar(address("owl"), {})));
    pass(LONGER_THAN_KEPT);
    EXPECT_FALSE(entry("fox"));
    EXPECT_TRUE(entry("owl"));
    avatar->destroy();
    pass(LONGER_THAN_KEPT);
    EXPECT_FALSE(entry("owl"));
}

TEST_F(Avatars, APictureThatComesAfterALaterOneIsNotShown)
{
    // One picture request is held back. The half second before the next load lets the fox take
    // that delay, so the owl, asked for later, arrives first.
    backend.command("delay PICTURES 3 times 1");
    const auto slow = avatar->LoadAvatar(address("fox"), {}, 3);
    pass(0.5);
    ASSERT_TRUE(finish(avatar->LoadAvatar(address("owl"), {}, 12)));
    // Proves that the order was really reversed; otherwise the checks below would pass without
    // testing anything.
    ASSERT_FALSE(slow.isDone());
    ASSERT_TRUE(finish(slow));
    EXPECT_EQ(avatar->Picture(), entry("owl")->Data());
    // The level belongs to the later call as well: the late fox must not bring back its 3.
    EXPECT_EQ(avatar->frame->levelText->text(), "12");

    backend.command("delay PICTURES 3 times 1");
    const auto ofAnother = avatar->LoadAvatar(address("panda"), {});
    pass(0.5);
    // An empty address needs no fetch and is done at once, while the panda is still on its way.
    ASSERT_TRUE(avatar->LoadAvatar({}, {}).isDone());
    ASSERT_FALSE(ofAnother.isDone());
    ASSERT_TRUE(finish(ofAnother));
    EXPECT_EQ(avatar->Picture().name, "avatar_default_man") << "nor after one that ships with the game";
}

TEST_F(Avatars, WithoutAPictureToFetchThePlaceholderOrABuiltInOneShows)
{
    // All of these finish at once, so nothing is fetched: a bare file name picks a built-in
    // sprite, and a local file or a foreign host gets the placeholder. The empty text comes after
    // the fox, so it has to replace a picture already shown.
    const std::pair<QString, const char*> cases[] = {{QString(), "avatar_default_man"},
                                                     {"fox.png", "fox"},
                                                     {"", "avatar_default_man"},
                                                     {"file:///etc/passwd", "avatar_default_man"},
                                                     {"http://far.example/a.png", "avatar_default_man"}};
    for (const auto& [url, sprite] : cases) {
        EXPECT_TRUE(avatar->LoadAvatar(url, {}).isDone());
        EXPECT_EQ(avatar->Picture().name, sprite) << qPrintable(url);
    }
    Engine::CancellationSource source;
    // No picture shows while the owl is on its way. Cancelling still completes the task, and the
    // placeholder fills the gap.
    const auto cancelled = avatar->LoadAvatar(address("owl"), source.token());
    EXPECT_TRUE(avatar->Picture().isNull());
    source.cancel();
    ASSERT_TRUE(finish(cancelled));
    EXPECT_EQ(avatar->Picture().name, "avatar_default_man");
}

TEST_F(Avatars, TheFrameFollowsTheLevel)
{
    // A level has the frame of the last step it reached: 9 still has that of 1, and 10 gets its
    // own. Level 1000 falls to frame_lv000.
    for (const auto& [level, sprite] : {std::pair(9, "frame_lv001"), {10, "frame_lv010"}, {1000, "frame_lv000"}}) {
        avatar->SetLevel(level);
        EXPECT_EQ(shown(avatar->frame), sprite);
    }
    auto* const plain = make<PlayerAvatar>("FramedAvatar { showFrame: false }");
    plain->SetLevel(5);
    EXPECT_EQ(shown(plain->frame), "-");
}

}  // namespace
