/*
 * Collects what the program logs through Qt while a test runs, and decides at its end which lines
 * make the test fail. The handler files lines under one mutex. beginTest() empties the lists of
 * the previous test, expectLog() fills the announced ones, and endTest() holds them against the
 * loud lines. The texts known from the file are read once and stay for the whole run.
 */
#include "tests/support/log.h"
#include "tests/support/folders.h"

#include <QFile>
#include <QMutex>

#include <cstdio>

namespace TestSupport {
namespace {

struct Log {
    // Guards the lists, since Qt calls the handler on the thread that logs. It is not recursive:
    // code that holds it must not log itself, or the handler would wait for its own thread.
    QMutex mutex;
    QStringList lines;
    // The lines above debug and info level, which are also in `lines`.
    QStringList loud;
    QStringList announced;
    QStringList known;
};

Log& log()
{
    static Log instance;
    return instance;
}

void handle(QtMsgType type, const QMessageLogContext&, const QString& text)
{
    std::fprintf(stderr, "%s\n", qPrintable(text));
    QMutexLocker lock(&log().mutex);
    log().lines += text;
    if (type != QtDebugMsg && type != QtInfoMsg)
        log().loud += text;
}

QStringList knownLines()
{
    QFile file(TestSupport::sourcePath("tests/support/expected-log.txt"));
    QStringList known;
    if (file.open(QIODevice::ReadOnly)) {
        for (const QString& line : QString::fromUtf8(file.readAll()).split(u'\n', Qt::SkipEmptyParts)) {
            if (!line.startsWith(u'#'))
                known += line.trimmed();
        }
    }
    return known;
}

}  // namespace

void expectLog(const QString& text)
{
    QMutexLocker lock(&log().mutex);
    log().announced += text;
}

QStringList logLines()
{
    QMutexLocker lock(&log().mutex);
    return log().lines;
}

void beginTest()
{
    // Runs once per process. The known texts are in place before the handler is, so no other
    // thread can ask for them half filled.
    static const bool installed = [] {
        log().known = knownLines();
        qInstallMessageHandler(handle);
        return true;
    }();
    Q_UNUSED(installed)
    QMutexLocker lock(&log().mutex);
    log().lines.clear();
    log().loud.clear();
    log().announced.clear();
}

QStringList endTest()
{
    QMutexLocker lock(&log().mutex);
    QStringList complaints;
    QStringList missing = log().announced;
    for (const QString& line : std::as_const(log().loud)) {
        const auto covers = [&](const QString& part) { return line.contains(part); };
        const bool announced = std::any_of(log().announced.cbegin(), log().announced.cend(), covers);
        // One line can meet several announcements, and one announcement covers as many lines as
        // contain it.
        missing.removeIf(covers);
        if (!announced && std::none_of(log().known.cbegin(), log().known.cend(), covers))
            complaints += QStringLiteral("unexpected log line: ") + line;
    }
    // What no loud line met may still have come as a debug or info line, which counts as well.
    missing.removeIf([&](const QString& part) {
        return std::any_of(log().lines.cbegin(), log().lines.cend(),
                           [&](const QString& line) { return line.contains(part); });
    });
    for (const QString& part : std::as_const(missing))
        complaints += QStringLiteral("announced log line never came: ") + part;
    return complaints;
}

}  // namespace TestSupport
