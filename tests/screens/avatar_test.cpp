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
    std::shared_ptr<Core::CachedSprite> entry(const char* face)
    {
        const auto answer = service<Core::ICacheService>()->GetImage(
            Core::GameSession::ServerConnection->CreateGetImage(address(face), {}));
        EXPECT_TRUE(finish(answer));
        return std::dynamic_pointer_cast<Core::CachedSprite>(answer.result()->Content);
    }

    PlayerAvatar* avatar = make<PlayerAvatar>("FramedAvatar {}");
};

TEST_F(Avatars, OneEntryOfTheCacheIsHeldAtATime)
{
    ASSERT_TRUE(finish(avatar->LoadAvatar(address("fox"), {})));
    EXPECT_EQ(avatar->SourceAndSprite().Sprite, entry("fox")->Data());
    EXPECT_EQ(entry("fox")->ReferenceCount(), 1);
    ASSERT_TRUE(finish(avatar->LoadAvatar(address("owl"), {})));
    EXPECT_EQ(entry("fox")->ReferenceCount(), 0);
    EXPECT_EQ(entry("owl")->ReferenceCount(), 1);
    avatar->destroy();
    frame();
    EXPECT_EQ(entry("owl")->ReferenceCount(), 0);
}

TEST_F(Avatars, APictureThatComesAfterALaterOneIsNotShown)
{
    backend.command("delay PICTURES 3 times 1");
    const auto slow = avatar->LoadAvatar(address("fox"), {}, 3);
    pass(0.5);
    ASSERT_TRUE(finish(avatar->LoadAvatar(address("owl"), {}, 12)));
    ASSERT_FALSE(slow.isDone());
    ASSERT_TRUE(finish(slow));
    EXPECT_EQ(avatar->SourceAndSprite().Sprite, entry("owl")->Data());
    EXPECT_EQ(entry("fox")->ReferenceCount(), 0);
    EXPECT_EQ(avatar->frame->levelText->text(), "12");
}

TEST_F(Avatars, WithoutAPictureToFetchThePlaceholderOrABuiltInOneShows)
{
    const std::pair<QString, const char*> cases[] = {{QString(), "avatar_default_man"},
                                                     {"fox.png", "fox"},
                                                     {"", "avatar_default_man"},
                                                     {"file:///etc/passwd", "avatar_default_man"},
                                                     {"http://far.example/a.png", "avatar_default_man"}};
    for (const auto& [url, sprite] : cases) {
        EXPECT_TRUE(avatar->LoadAvatar(url, {}).isDone());
        EXPECT_EQ(avatar->SourceAndSprite().Sprite.name, sprite) << qPrintable(url);
    }
    Engine::CancellationSource source;
    const auto cancelled = avatar->LoadAvatar(address("owl"), source.token());
    EXPECT_TRUE(avatar->SourceAndSprite().Sprite.isNull());
    source.cancel();
    ASSERT_TRUE(finish(cancelled));
    EXPECT_EQ(avatar->SourceAndSprite().Sprite.name, "avatar_default_man");
}

TEST_F(Avatars, TheFrameFollowsTheLevel)
{
    for (const auto& [level, sprite] : {std::pair(9, "frame_lv001"), {10, "frame_lv010"}, {1000, "frame_lv000"}}) {
        avatar->SetLevel(level);
        EXPECT_EQ(shown(avatar->frame), sprite);
    }
    auto* const plain = make<PlayerAvatar>("FramedAvatar { showFrame: false }");
    plain->SetLevel(5);
    EXPECT_EQ(shown(plain->frame), "-");
}

}  // namespace
