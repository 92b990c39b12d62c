/*
 * Checks which messages reach the log buffer and the console when they come through Log, through
 * Qt or through ChunkLogger, and in what form. A test sets the buffer up with start(), logs, and
 * reads the texts back with kept(), oldest first. The buffer is reached through static functions,
 * so the threads of a test share it and the fixture has to take it down again.
 */
#include "core/logging/chunk_logger.h"
#include "core/logging/logger_config.h"
#include "core/logging/logs_buffer.h"
#include "engine/device/platform.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

#include <thread>

using Core::LogsBuffer;
using Engine::Log;
using Engine::LogType;

namespace {

class LogsBufferTest : public testing::Test {
protected:
    ~LogsBufferTest() override
    {
        LogsBuffer::Init(nullptr);
        Engine::Platform::instance().reset();
    }
    static void start(int size, LogType kept, bool console = true, LogType shown = LogType::Log)
    {
        Core::LoggerConfig config;
        config.bufferSize = size;
        config.bufferLogLevel = kept;
        config.shouldLogToConsole = console;
        config.consoleLogLevel = shown;
        LogsBuffer::Init(&config);
    }
    static QStringList kept()
    {
        QStringList texts;
        for (const LogsBuffer::LogItem& item : LogsBuffer::Instance()->Logs())
            texts += item.message;
        return texts;
    }
};

TEST_F(LogsBufferTest, LevelsDecideWhatIsKeptAndWhatIsShown)
{
    // The buffer keeps from Warning upwards while the console shows from Log upwards, so "hello"
    // reaches the console but not the buffer.
    start(10, LogType::Warning);
    TestSupport::expectLog(QStringLiteral("careful 1"));
    TestSupport::expectLog(QStringLiteral("broken"));
    Log::info(QStringLiteral("hello"));
    Log::warning(QStringLiteral("careful {0}"), 1);
    Log::exception(std::runtime_error("broken"));
    EXPECT_EQ(kept(), QStringList({"careful 1", "broken"}));
    EXPECT_TRUE(TestSupport::logLines().contains(QStringLiteral("hello")));
    EXPECT_TRUE(LogsBuffer::Instance()->Logs()[0].ToString().endsWith(QStringLiteral("][Warning] careful 1")));

    // A second start() begins with an empty buffer. With the console off, a warning below the
    // Error level leaves no trace in either place, so no expectLog() is needed.
    start(10, LogType::Error, false);
    EXPECT_EQ(kept(), QStringList());
    Log::warning(QStringLiteral("neither"));
    Log::exception(std::runtime_error("always kept"));
    EXPECT_EQ(kept(), QStringList("always kept"));
}

TEST_F(LogsBufferTest, MessagesOfQtComeThroughAndSecretsDoNot)
{
    start(10, LogType::Log);
    // The masked text is what is expected on the console, so masking has to happen before the
    // message is handed on, not just when it is stored.
    TestSupport::expectLog(QStringLiteral(R"({"token":***})"));
    qWarning(R"({"token":"abc"})");
    Log::info(QStringLiteral("mail from {0}"), "ann@example.org");
    EXPECT_EQ(kept(), QStringList({R"({"token":***})", "mail from ***"}));
    EXPECT_TRUE(TestSupport::logLines().contains(QStringLiteral("mail from ***")));
}

TEST_F(LogsBufferTest, TheNewestStayWhateverTheNumberOfThreads)
{
    start(1000, LogType::Log, false);
    int told = 0;
    // The listener runs for messages of four threads, so the counter needs a lock. Once the
    // threads are joined it can be read without one.
    QMutex mutex;
    const LogsBuffer::Listener listener([&](const LogsBuffer::LogItem&) {
        const QMutexLocker lock(&mutex);
        ++told;
    });
    LogsBuffer::AddOnLog(listener);
    std::vector<std::thread> threads;
    for (int t = 0; t < 4; ++t)
        threads.emplace_back([] {
            for (int i = 0; i < 300; ++i)
                Log::info(QStringLiteral("line"));
        });
    for (std::thread& thread : threads)
        thread.join();
    // Removed before "last" is logged, hence 4 * 300 = 1200 calls and not 1201. Of the 1201
    // messages the oldest 201 have made room.
    LogsBuffer::RemoveOnLog(listener);
    Log::info(QStringLiteral("last"));
    EXPECT_EQ(told, 1200);
    EXPECT_EQ(kept().size(), 1000);
    EXPECT_EQ(kept().last(), QStringLiteral("last"));
}

TEST_F(LogsBufferTest, LongTextsAreLoggedInPieces)
{
    start(10, LogType::Log);
    // 650 characters make pieces of 300, 300 and 50, numbered from 0, so the last one is chunk 2.
    Core::ChunkLogger::PrintInChunks(QStringLiteral("body"), QString(650, u'x'));
    ASSERT_EQ(kept().size(), 3);
    EXPECT_EQ(kept()[2], QStringLiteral("body:chunk:2: ") + QString(50, u'x'));
    // Half of a secret would no longer be known as one.
    LogsBuffer::Instance()->ClearBufferedLogs();
    // 290 spaces and the 10 characters up to the opening quote of the value fill the first 300, so
    // a cut made before masking would put the bare value into the second piece.
    Core::ChunkLogger::PrintInChunks(QStringLiteral("body"), QString(290, u' ') + R"({"token":"abcdefghijklmn"})");
    EXPECT_FALSE(kept().join(QString()).contains(QStringLiteral("klmn")));

    // One visible character of 8 UTF-16 units, twice the limit of 4. The first piece ends before
    // it rather than inside it.
    const QString family = QStringLiteral("👨‍👩‍👧");
    const QStringList chunks = Core::ChunkLogger::PrepareChunks(QStringLiteral("ab") + family + u'c', 4);
    EXPECT_EQ(chunks.first(), QStringLiteral("ab"));
    EXPECT_EQ(chunks.join(QString()), QStringLiteral("ab") + family + u'c');
    EXPECT_EQ(Core::ChunkLogger::PrepareChunks(QString(), 4), QStringList());
}

}  // namespace
