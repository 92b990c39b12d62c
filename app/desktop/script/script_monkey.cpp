// The player who taps anything, and the way back to the map from wherever that has led.
#include "app/desktop/script/script_player.h"

#include <QJsonArray>
#include <QRandomGenerator>
#include <QRegularExpression>

#include <cstdio>

namespace App {

namespace {

constexpr int STEPS_BETWEEN_RETURNS = 100;
constexpr int TRIES_TO_LEAVE = 120;
constexpr int STEPS_TOLD = 25;

// What a player who wants to get out tries first. After a sign-out the way leads through the sign-in.
bool looksLikeWayOut(const QString& name)
{
    static const QRegularExpression names(
        "close|exit|cancel|skip|^back(Button|ground)$|^(x|ok|no|map)Button$|"
        "^(continueButton|returningPlayerButton|acceptBtn|enableGPS|deviceAccountLogin)$");
    return names.match(name).hasMatch();
}

}  // namespace

// The second finger lands on whatever is there while the first one moves, and either may leave first.
QStringList ScriptPlayer::twoFingers(QRandomGenerator& chance, const QPointF& first, const QPointF& second)
{
    const auto move = [&](int finger) {
        const auto far = [&] { return (chance.bounded(2) ? 1 : -1) * (100 + chance.bounded(400)); };
        const int right = far(), up = far();
        return QString("finger %1 by %2 %3 0.%4").arg(finger).arg(right).arg(up).arg(1 + chance.bounded(3));
    };
    const auto down = [](int finger, const QPointF& at) {
        return QString("finger %1 down at %2 %3").arg(finger).arg(at.x()).arg(at.y());
    };
    QStringList lines{down(1, first), move(1), down(2, second), move(2), move(1)};
    if (chance.bounded(8) == 0)
        return lines += "finger cancel";
    const int leaves = 1 + chance.bounded(2);
    lines += QString("finger %1 up").arg(leaves);
    if (chance.bounded(2))
        lines += move(3 - leaves);
    return lines += {QString("finger %1 up").arg(3 - leaves), "rest 0.02"};
}

// What is played is chosen after the pause, in which a button may come on.
QStringList ScriptPlayer::playForFree(const std::function<QStringList()>& choose)
{
    run("advance 2");  // for what was bought before
    const Money before = money();
    const QStringList lines = choose();
    for (const QString& line : lines)
        run(line);
    run("advance 1");
    const Money after = money();
    for (auto amount = before.cbegin(); amount != before.cend(); ++amount) {
        if (after.value(amount.key(), amount.value()) < amount.value())
            throw ScriptFault{"this cost something that no button had offered: " + lines.join(" | ")};
    }
    return lines;
}

// Answers what it did.
QString ScriptPlayer::monkeyStep(QRandomGenerator& chance)
{
    const QJsonObject screen = ask("targets");
    const QJsonArray targets = screen["all"].toArray();
    const auto anywhere = [&] {
        return QPointF(chance.bounded(screen["width"].toInt(1080)), chance.bounded(screen["height"].toInt(1920)));
    };
    const int kind = chance.bounded(100);
    const auto anyOf = [&](const QJsonArray& some) { return some[chance.bounded(int(some.size()))]; };
    if (kind < 4 && !screen["off"].toArray().isEmpty()) {
        const auto tapOneThatIsOff = [&] {
            const QJsonArray off = ask("targets")["off"].toArray();
            if (off.isEmpty())
                return QStringList();
            const QPointF place = toPlace(anyOf(off));
            return QStringList(
                QString("%1 at %2 %3").arg(kind < 2 ? "tap" : "doubletap").arg(place.x()).arg(place.y()));
        };
        return playForFree(tapOneThatIsOff).join('\n') + "  # off";
    }
    if (kind >= 90 && kind < 94 && m_options.platform != "editor") {
        const QPointF first = anywhere();
        const QStringList lines = twoFingers(chance, first, targets.isEmpty() ? anywhere() : toPlace(anyOf(targets)));
        return playForFree([&] { return lines; }).join('\n');
    }
    if (kind < 74 && !targets.isEmpty()) {
        const QJsonValue target = anyOf(targets);
        const QPointF place = toPlace(target);
        if (kind < 10) {
            const QString line = QString("doubletap at %1 %2").arg(place.x()).arg(place.y());
            run(line);
            return line + "  # " + target["name"].toString();
        }
        pressAt(place, 1);
        return QString("tap at %1 %2  # %3").arg(place.x()).arg(place.y()).arg(target["name"].toString());
    }
    const QPointF from = anywhere();
    if (kind < 80) {
        pressAt(from, 1);
        return QString("tap at %1 %2").arg(from.x()).arg(from.y());
    }
    if (kind < 90) {
        const QPointF to = anywhere();
        dragAlong(from, to);
        return QString("drag at %1 %2 %3 %4").arg(from.x()).arg(from.y()).arg(to.x() - from.x()).arg(from.y() - to.y());
    }
    const QString line = kind < 98 ? QString("key back") : QString("advance %1").arg(chance.bounded(900));
    run(line);
    return line;
}

// monkey STEPS SEED. Now and then, and at its end, it has to get back to the map. A client that it talks into quitting
// is started again.
void ScriptPlayer::monkey(const ScriptLine& line)
{
    const int steps = int(number(line.words.value(1), "the number of steps"));
    QRandomGenerator chance(quint32(number(line.words.value(2), "the seed")));
    QStringList last;
    for (int step = 1; step <= steps; ++step) {
        try {
            bool mustReturn = step % STEPS_BETWEEN_RETURNS == 0 || step == steps;
            try {
                last += monkeyStep(chance);
                // Sometimes too quick for whatever is on its way.
                for (int pause = chance.bounded(5); pause > 0; --pause)
                    frame(0.1);
            } catch (const ClientHasQuit&) {
                last += "restart";
                startAgain();
                mustReturn = true;
            }
            if (mustReturn)
                findTheMap(last);
        } catch (const ScriptFault& fault) {
            std::fprintf(stderr, "The monkey's last steps:\n%s\n", qPrintable(last.join('\n')));
            throw ScriptFault{QString("in step %1 %2").arg(step).arg(fault.text)};
        }
        last = last.mid(std::max<qsizetype>(0, last.size() - STEPS_TOLD));
    }
}

void ScriptPlayer::leave(const ScriptLine&)
{
    QStringList steps;
    findTheMap(steps);
}

bool ScriptPlayer::isOnTheMap()
{
    return holds("screen MapScreen") && holds("popup none") && holds("flyout none") && holds("greeted now")
           && holds("usable dashboardButton");
}

void ScriptPlayer::findTheMap(QStringList& steps)
{
    QHash<QString, int> tried;
    for (int tries = 0; tries < TRIES_TO_LEAVE; ++tries) {
        try {
            if (isOnTheMap())
                return;
            steps += tryWayOut(tried, steps.value(steps.size() - 1));
            for (int i = 0; i < 3; ++i)
                frame(0.2);
        } catch (const ClientHasQuit&) {
            steps += "restart";
            startAgain();
        }
    }
    QStringList open;
    for (const char* kind : {"screen", "flyout", "popup"})
        open += claim(readScript(QString("expect %1 none").arg(kind))[0]).found;
    throw ScriptFault{"no way leads back to the map from " + open.join(", ")};
}

// The back key and the buttons that close, each in its turn. When they have led nowhere, everything else: some popups
// are left only by taking what they give. Answers what it did.
QString ScriptPlayer::tryWayOut(QHash<QString, int>& tried, const QString& lastStep)
{
    constexpr int HEAD_START = 3;
    const QString PAUSE = "advance 1";
    QString best;
    bool isBestWayOut = false;
    int leastTries = std::numeric_limits<int>::max();
    const auto consider = [&](const QString& step, bool isWayOut) {
        if (const int tries = tried.value(step) + (isWayOut ? 0 : HEAD_START); tries <= leastTries) {
            best = step;
            isBestWayOut = isWayOut;
            leastTries = tries;
        }
    };
    const auto tapAt = [](const QPointF& at) {
        return QString("tap at %1 %2").arg(qRound(at.x())).arg(qRound(at.y()));
    };
    const QJsonObject screen = ask("targets");
    // "Tap to open" is no button.
    consider(tapAt({screen["width"].toDouble() / 2, screen["height"].toDouble() / 2}), false);
    if (holds("popup none"))
        consider("key back", true);
    else if (holds("shown openAllProgressionButton"))
        consider("hold openAllProgressionButton 3.2", true);
    for (const QJsonValue& target : screen["all"].toArray()) {
        const QString name = target["name"].toString();
        consider(tapAt(toPlace(target)) + "  # " + name, looksLikeWayOut(name));
    }
    // A close button may still be on its way, behind one that buys another round.
    if (!isBestWayOut && lastStep != PAUSE)
        best = PAUSE;
    ++tried[best];
    run(best);
    return best;
}

}  // namespace App
