// `starts`: however slow the backend is, a start leads to the map, and shows in the end what a good start shows.
#include "app/desktop/script/script_player.h"

#include <QSet>

#include <cstdio>

namespace App {

namespace {

constexpr double LATE_SECONDS = 15;
constexpr double LONGEST_WAY_TO_THE_MAP = 10;
constexpr double SECONDS_TO_CATCH_UP = 120;

}  // namespace

// starts WAY TOUR together|each: the client is started from here again and again, and led by the lines of WAY to the
// map: first well, and then with the services that a start asks refusing once and late for 15 s, all together or each
// alone. The lines of TOUR must `look` at the same each time.
void ScriptPlayer::starts(const ScriptLine& line)
{
    const QList<ScriptLine> way = readScriptFile(besideScript(line.Word(1)));
    const QList<ScriptLine> tour = readScriptFile(besideScript(line.Word(2)));
    const Moment moment = keepMoment("start");

    const qsizetype before = m_server.arrivals().size();
    startLate(moment, {}, way);
    QSet<QString> asked;
    for (const Sandbox::Server::Arrival& arrival : m_server.arrivals().mid(before))
        asked += arrival.service;
    // Without it nobody is a player.
    asked.remove("AUTHENTICATION_SVC_URL");
    const Sights good = catchUp(moment, tour);

    QList<QStringList> rows;
    if (line.Word(3) == "each") {
        for (const QString& service : std::as_const(asked))
            rows += QStringList{service};
    } else {
        rows += asked.values();
    }
    QStringList failed;
    for (const QStringList& late : std::as_const(rows)) {
        QString fault;
        try {
            startLate(moment, late, way);
            fault = differences(good, "after a good start", catchUp(moment, tour), "after this one");
        } catch (const ScriptFault& other) {
            fault = other.text;
        }
        if (fault.isEmpty())
            continue;
        // One run tells of all.
        const QString name = late.size() > 1 ? "all services" : late.first();
        std::fprintf(stderr, "%s: %s\n", qPrintable(name), qPrintable(fault));
        failed += name;
    }
    if (!failed.isEmpty())
        throw ScriptFault{"starts went wrong with these late: " + failed.join("; ")};
}

void ScriptPlayer::startLate(const Moment& moment, const QStringList& late, const QList<ScriptLine>& way)
{
    goBackTo(moment);
    for (const QString& service : late) {
        run(QString("backend delay %1 %2").arg(service).arg(LATE_SECONDS));
        run(QString("backend delay %1 0 times 1").arg(service));
        run(QString("backend fail %1 409 times 1").arg(service));
    }
    startAgain();
    playLines(way);
    if (const double seconds = m_seconds - moment.seconds; seconds > LONGEST_WAY_TO_THE_MAP)
        throw ScriptFault{QString("the way to the map took %1 s").arg(seconds)};
    passUntil(moment.seconds + LATE_SECONDS);
    run("backend ok");
    if (holds("popup NetworkErrorPopup"))
        run("tap okButton");
}

ScriptPlayer::Sights ScriptPlayer::catchUp(const Moment& moment, const QList<ScriptLine>& tour)
{
    passUntil(moment.seconds + SECONDS_TO_CATCH_UP);
    run("leave");
    run("open map undisturbed");
    run("wait greeted 20");
    return lookAround(tour);
}

// In steps short enough for all that is timed.
void ScriptPlayer::passUntil(double seconds)
{
    constexpr double STEP = 0.5;
    while (m_seconds < seconds)
        frame(std::min(STEP, seconds - m_seconds));
}

}  // namespace App
