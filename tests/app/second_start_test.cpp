/*
 * Checks the guard against a second start: a FolderLock holds its folder for as long as the object
 * lives, and refuse shows the reason in a window and returns an exit code.
 */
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
        const App::FolderLock first(folder.path());
        EXPECT_FALSE(first.IsTaken());
        // Refused although the same process holds the first lock, so the process number does not
        // decide.
        EXPECT_TRUE(App::FolderLock(folder.path()).IsTaken());
    }
    EXPECT_FALSE(App::FolderLock(folder.path()).IsTaken());

    const QTemporaryDir unlockable;
    // A directory of that name cannot serve as a lock file. The game may start all the same, and
    // Error tells why there is no lock.
    ASSERT_TRUE(QDir(unlockable.path()).mkdir("running.lock"));
    const App::FolderLock none(unlockable.path());
    EXPECT_FALSE(none.IsTaken());
    EXPECT_FALSE(none.Error().isEmpty());
}

TEST(SecondStart, SaysWhyInAWindow)
{
    const QString reason = "The game is running already";
    QString shown;
    // Posted beforehand, because refuse does not return until the loop quits.
    Engine::MainLoop::instance().post([&] {
        if (const auto* const notice = Engine::Scene::instance().find<UI::ExtendedText>())
            shown = notice->shownText();
        QCoreApplication::quit();
    });
    EXPECT_EQ(App::refuse(reason, true), 2);
    EXPECT_EQ(shown, reason);
}

}  // namespace
