/*
 * Hands textures, scene objects and shared data to the Destroyer and lets the loop run to see when
 * they go. Things wait about two seconds and then go in rounds, oldest first, at most ten per
 * round in the first test. The tests watch through handles of their own, which turn null or expire
 * once the thing is gone. The scene is shared and cleared after each test.
 */
#include "core/utils/destroyer.h"
#include "engine/object/scene.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QFile>
#include <QTemporaryDir>

using Core::Destroyer;

namespace {

class DestroyerTest : public TestSupport::LoopTest {
protected:
    DestroyerTest() { Engine::Scene::instance(); }
    // The last test expects to find no Destroyer component, so what a test puts into the scene
    // must not outlive it.
    ~DestroyerTest() override { Engine::Scene::instance().clear(); }
    static std::vector<Engine::Texture> pictures(int count)
    {
        std::vector<Engine::Texture> made;
        for (int i = 0; i < count; ++i)
            made.push_back(Engine::Texture::fromPixels(QSize(1, 1), QByteArray(4, char(i))));
        return made;
    }
    static int left(const std::vector<Engine::Texture>& textures)
    {
        // These handles share their texture with the copies given to the Destroyer, so they turn
        // null when it is destroyed.
        return int(std::count_if(textures.begin(), textures.end(), [](const auto& one) { return !one.isNull(); }));
    }
};

TEST_F(DestroyerTest, TheOldestGoFirstAFewAtATime)
{
    Destroyer::Initialize();
    const std::vector<Engine::Texture> all = pictures(25);
    for (const Engine::Texture& one : all)
        Destroyer::Destroy(one);
    // Takes the fourth picture out of the queue, which leaves 24 waiting.
    Destroyer::Stop(all[3]);
    EXPECT_EQ(left(all), 25);
    pass(2.1);
    // The first round takes indices 0 to 10 without 3, ten pictures in all. The next takes 11 to
    // 20 and the last 21 to 24, so only the stopped one is left.
    EXPECT_EQ(left(all), 15);
    EXPECT_FALSE(all[3].isNull());
    EXPECT_TRUE(all[10].isNull());
    pass(2.1);
    EXPECT_EQ(left(all), 5);
    pass(2.1);
    EXPECT_EQ(left(all), 1);
}

TEST_F(DestroyerTest, ObjectsAndHeldDataWaitTooAndMayGoEarlier)
{
    Destroyer::Initialize();
    auto* const object = Engine::Scene::instance().add(new Engine::Behaviour, nullptr);
    auto* const gone = Engine::Scene::instance().add(new Engine::Behaviour, nullptr);
    const Engine::Ref<Engine::Behaviour> known = object;
    auto mesh = std::make_shared<int>(1);
    const std::weak_ptr<int> held = mesh;
    Destroyer::Destroy(object);
    Destroyer::Destroy(gone);
    // The pointer is moved in, so the Destroyer becomes the sole owner and the weak pointer
    // expires when it lets go.
    Destroyer::Destroy(std::shared_ptr<const void>(std::move(mesh)));
    // Destroyed by other means while it waits, so the round has to cope with an entry that is
    // already gone.
    gone->destroy();
    pass(1);
    EXPECT_TRUE(known);
    EXPECT_FALSE(held.expired());
    // Together with the second before, this makes 2.1 seconds, just past the wait.
    pass(1.1);
    EXPECT_FALSE(known);
    EXPECT_TRUE(held.expired());
}

TEST_F(DestroyerTest, WithoutSettingsOrABeginningItStillWorks)
{
    TestSupport::expectLog(QStringLiteral("No componet for wiping objects, initializing!"));
    const std::vector<Engine::Texture> early = pictures(1);
    Destroyer::Destroy(early[0]);
    TestSupport::expectLog(QStringLiteral("No config for object destroyer! Initializing with default values!"));
    Destroyer::Initialize(QStringLiteral(":/nothing.json"));
    const std::vector<Engine::Texture> late = pictures(11);
    for (const Engine::Texture& one : late)
        Destroyer::Destroy(one);
    pass(2.1);
    // The picture handed over before the initialization is not forgotten, and ten of the eleven
    // later ones are gone.
    EXPECT_EQ(left(early), 0);
    EXPECT_EQ(left(late), 1);

    QTemporaryDir folder;
    QFile file(folder.filePath(QStringLiteral("wiper.json")));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(R"({"TimestampOffset":0.5,"DeleteAmount":1,"IsLogging":true})");
    // Closing writes the buffered text to disk before Initialize reads it.
    file.close();
    Destroyer::Initialize(file.fileName());
    // Two intervals of half a second pass without a report, so the one counted below belongs to
    // the picture handed over next.
    pass(1);
    const auto reports = [] { return TestSupport::logLines().filter(QStringLiteral("Wiping from memory: ")).size(); };
    EXPECT_EQ(reports(), 0);
    Destroyer::Destroy(pictures(1)[0]);
    pass(0.6);
    EXPECT_EQ(reports(), 1);
}

}  // namespace
