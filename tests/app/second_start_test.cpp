#include "app/desktop/folder_lock.h"
#include "app/desktop/refusal.h"
#include "engine/async/main_loop.h"
#include "engine/object/scene.h"
#include "tests/support/log.h"
#include "ui/text/extended_text.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QTemporaryDir>

namespace {

TEST(SecondStart, IsRefusedOnlyWhileTheFirstGameLives)
{
    const QTemporaryDir folder;
    // Left by a game that was killed, in a sandbox that gives every program the same number.
    QFile left(folder.filePath("running.lock"));
    ASSERT_TRUE(left.open(QIODevice::WriteOnly));
    left.write(QByteArray::number(QCoreApplication::applicationPid()) + "\nclient\n");
    left.close();
    {
        const FolderLock first(folder.path());
        EXPECT_FALSE(first.isTaken());
        EXPECT_TRUE(FolderLock(folder.path()).isTaken());
    }
    EXPECT_FALSE(FolderLock(folder.path()).isTaken());

    const QTemporaryDir unlockable;
    ASSERT_TRUE(QDir(unlockable.path()).mkdir("running.lock"));
    const FolderLock none(unlockable.path());
    EXPECT_FALSE(none.isTaken());
    EXPECT_FALSE(none.error().isEmpty());
}

TEST(SecondStart, SaysWhyInAWindow)
{
    const QString reason = "The game is running already";
    QString shown;
    Engine::MainLoop::instance().post([&] {
        if (const auto* const notice = Engine::Scene::instance().find<UI::ExtendedText>())
            shown = notice->shownText();
        QCoreApplication::quit();
    });
    EXPECT_EQ(refuse(reason, true), 2);
    EXPECT_EQ(shown, reason);
}

}  // namespace
