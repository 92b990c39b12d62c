// `restarts`: a client that went on playing must show the same as the same client after a restart. Plays a table of
// changes; tests/runs/bad_days/changes.table says how a row is written.
#include "app/desktop/script/script_player.h"

#include <QRegularExpression>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

namespace App {

namespace {

constexpr double SECONDS_TO_THE_MAP = 60;  // at most, from a start on
constexpr double SECONDS_BETWEEN_LOOKS = 20;

void replaceFolder(const QString& folder, const QString& by)
{
    namespace fs = std::filesystem;
    fs::remove_all(folder.toStdString());
    fs::copy(by.toStdString(), folder.toStdString(), fs::copy_options::recursive);
}

// Rent grows from second to second, and two clients that play the same lines ask for it a moment apart.
bool isSameRent(const QString& one, const QString& other)
{
    static const QRegularExpression form("^(.* (?:leftToTaken|rentToCollect) .*?)(\\d+)\"$");
    const QRegularExpressionMatch a = form.match(one), b = form.match(other);
    const int rent = a.captured(2).toInt();
    return a.hasMatch() && a.captured(1) == b.captured(1)
           && std::abs(rent - b.captured(2).toInt()) <= std::max(2, rent / 30);
}

// "2h 5m" in seconds, and in `unit` those of the last part.
int secondsOf(const QString& countdown, int& unit)
{
    static const QMap<QChar, int> UNITS{{'d', 86400}, {'h', 3600}, {'m', 60}, {'s', 1}};
    int seconds = 0;
    for (const QString& part : countdown.split(' ')) {
        unit = UNITS[part.back()];
        seconds += part.chopped(1).toInt() * unit;
    }
    return seconds;
}

// They ask for countdowns a moment apart, too, and each may lie on the other side of its minute.
bool isSameCountdown(const QString& one, const QString& other)
{
    static const QRegularExpression form("^(.* \")(\\d+[dhms](?: \\d+[dhms])*)(\".*)$");
    const QRegularExpressionMatch a = form.match(one), b = form.match(other);
    if (!a.hasMatch() || !b.hasMatch() || a.captured(1) != b.captured(1) || a.captured(3) != b.captured(3))
        return false;
    int unit = 0, otherUnit = 0;
    const int apart = std::abs(secondsOf(a.captured(2), unit) - secondsOf(b.captured(2), otherUnit));
    return unit == otherUnit && apart <= std::max(2, unit);
}

// Takes the object, or what counts as the same, out of the list.
bool takeOut(QStringList& objects, const QString& object)
{
    if (objects.removeOne(object))
        return true;
    const auto same = std::find_if(objects.begin(), objects.end(), [&](const auto& it) {
        return isSameRent(it, object) || isSameCountdown(it, object);
    });
    if (same == objects.end())
        return false;
    objects.erase(same);
    return true;
}

}  // namespace

ScriptPlayer::Moment ScriptPlayer::keepMoment(const QString& name)
{
    run("backend keep " + name);
    replaceFolder(m_folder.filePath(name), m_client.DataFolder());
    return {name, m_seconds, m_server.now()};
}

void ScriptPlayer::goBackTo(const Moment& moment)
{
    kill();
    replaceFolder(m_client.DataFolder(), m_folder.filePath(moment.name));
    m_server.setNow(moment.now);
    run("backend recall " + moment.name);
    m_seconds = moment.seconds;
}

void ScriptPlayer::startAt(const Moment& moment)
{
    goBackTo(moment);
    startAgain();
    run("wait screen MapScreen 30");
    run("open map undisturbed");
    run("wait greeted 20");
}

// restarts TABLE WALK ROWS, as `troubles` names them. After each change the walk is played, whose lines `look` note
// what shows, and once more by a client that was started after the change.
void ScriptPlayer::restarts(const ScriptLine& line)
{
    const QList<ScriptLine> walk = readScriptFile(besideScript(line.Word(2)));
    const Moment before = keepMoment("before");
    QStringList failed;
    for (const Change& change : readChanges(besideScript(line.Word(1)), line, 3)) {
        if (change.movesMap)
            continue;
        QString fault;
        try {
            fault = staleAfter(change, walk);
        } catch (const ScriptFault& other) {
            fault = other.text;
        }
        if (!fault.isEmpty()) {
            // One run tells of all rows.
            std::fprintf(stderr, "%s: %s\n", qPrintable(change.name), qPrintable(fault));
            failed += change.name;
        }
        startAt(before);
    }
    if (!failed.isEmpty())
        throw ScriptFault{"these went wrong: " + failed.join("; ")};
}

// What only one of the two clients shows.
QString ScriptPlayer::staleAfter(const Change& change, const QList<ScriptLine>& walk)
{
    // Once around, so that there is something to be out of date.
    lookAround(walk);
    playWay(change);
    if (!change.press.words.isEmpty())
        run("tap " + change.press.text.section(' ', 1));
    run("advance 12");
    run("leave");

    const Moment after = keepMoment("after");
    const auto lookFrom = [&](double seconds) {
        run(QString("advance %1").arg(seconds - m_seconds));
        return lookAround(walk);
    };
    const QMap<QString, QStringList> played = lookFrom(after.seconds + SECONDS_TO_THE_MAP);
    startAt(after);
    const QMap<QString, QStringList> started = lookFrom(after.seconds + SECONDS_TO_THE_MAP);

    return differences(played, "before the restart", started, "after the restart");
}

QString ScriptPlayer::differences(const Sights& one, const QString& oneName, const Sights& other,
                                  const QString& otherName)
{
    QString all;
    for (auto view = one.begin(); view != one.end(); ++view) {
        QStringList onlyOne = *view, onlyOther;
        for (const QString& object : other[view.key()]) {
            if (!takeOut(onlyOne, object))
                onlyOther += object;
        }
        for (const QString& object : std::as_const(onlyOne))
            all += QString("\n  %1, only %2: %3").arg(view.key(), oneName, object);
        for (const QString& object : std::as_const(onlyOther))
            all += QString("\n  %1, only %2: %3").arg(view.key(), otherName, object);
    }
    return all;
}

QMap<QString, QStringList> ScriptPlayer::lookAround(const QList<ScriptLine>& walk)
{
    m_seen.clear();
    m_nextLook = m_seconds;
    playLines(walk);
    return m_seen;
}

// look NAME: notes what shows, but not where. Looks follow each other in equal times, so that countdowns agree.
void ScriptPlayer::look(const ScriptLine& line)
{
    m_nextLook += SECONDS_BETWEEN_LOOKS;
    run(QString("advance %1").arg(std::max(0.0, m_nextLook - m_seconds)));
    // What has no width is only the edge of a page beside this one.
    static const QRegularExpression form("^\\d+ (.*?) -?\\d+,-?\\d+ +[1-9]\\d*x\\d+(.*)$");
    QStringList& seen = m_seen[line.Word(1)];
    for (const QString& object : ask("dump")["text"].toString().split('\n')) {
        const QRegularExpressionMatch match = form.match(object);
        if (match.hasMatch() && !object.endsWith(" covered"))
            seen += match.captured(1) + match.captured(2);
    }
}

}  // namespace App
