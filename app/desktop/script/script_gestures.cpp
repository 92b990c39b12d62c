// What a script's fingers do. Places are layout units from the upper left; distances count to the right and upward.
#include "app/desktop/script/script_player.h"

#include <QJsonArray>
#include <QLineF>
#include <QRandomGenerator>

#include <cstdio>

namespace {

constexpr int GESTURE_STEPS = 12;
constexpr int FRAMES_OF_A_TAP = 3;

QJsonObject toJson(const QPointF& place) { return {{"x", place.x()}, {"y", place.y()}}; }
QPointF toPlace(const QJsonValue& json) { return {json["x"].toDouble(), json["y"].toDouble()}; }

double lastNumber(const ScriptLine& line, int fromTheEnd, const char* what)
{
    return number(line.words.value(line.words.size() - 1 - fromTheEnd), what);
}

}  // namespace

QJsonObject ScriptPlayer::wanted(const ScriptLine& line, int index)
{
    return {{"word", line.word(index)}, {"quoted", line.words.value(index).quoted}};
}

QPointF ScriptPlayer::placeIn(const ScriptLine& line, int more)
{
    if (line.words.size() == 4 + more && line.words[1] == ScriptWord{"at"})
        return {number(line.words[2], "x"), number(line.words[3], "y")};
    if (line.words.size() != 2 + more)
        throw ScriptFault{QString("this takes a name, a text in quotes or 'at X Y', and then %1 numbers").arg(more)};
    return toPlace(ask("find", wanted(line, 1)));
}

void ScriptPlayer::pressAt(const QPointF& place, int frameCount)
{
    ask("press", toJson(place));
    frames(frameCount);
    ask("release", toJson(place));
    frame();
}

void ScriptPlayer::dragAlong(const QPointF& from, const QPointF& to)
{
    ask("press", toJson(from));
    frame();
    for (int step = 1; step <= GESTURE_STEPS; ++step) {
        ask("move", toJson(from + (to - from) * step / GESTURE_STEPS));
        frame();
    }
    ask("release", toJson(to));
    frame();
}

void ScriptPlayer::tap(const ScriptLine& line) { pressAt(placeIn(line, 0), FRAMES_OF_A_TAP); }

void ScriptPlayer::hold(const ScriptLine& line)
{
    pressAt(placeIn(line, 1), qRound(lastNumber(line, 0, "the time to hold it") / FRAME));
}

void ScriptPlayer::drag(const ScriptLine& line)
{
    const QPointF from = placeIn(line, 2);
    const double right = lastNumber(line, 1, "the distance to the right"),
                 up = lastNumber(line, 0, "the distance upward");
    dragAlong(from, from + QPointF(right, -up));
}

void ScriptPlayer::slide(const ScriptLine& line)
{
    if (line.words.size() != 3)
        throw ScriptFault{"this takes a name and a value"};
    QJsonObject question = wanted(line, 1);
    question["value"] = number(line.words[2], "the value");
    const QJsonObject way = ask("slider", question);
    dragAlong(toPlace(way["from"]), toPlace(way["to"]));
}

// scroll LIST to "text", or to a name: down to the end, then up, until it shows.
void ScriptPlayer::scroll(const ScriptLine& line)
{
    if (line.words.size() != 4 || line.word(2) != "to")
        throw ScriptFault{"this takes a list, 'to', and a name or a text in quotes"};
    QJsonObject question = wanted(line, 1);
    for (const double pages : {0.4, -0.4}) {
        question["pages"] = pages;
        do {
            frames(2);
            if (fact("shown", line, 3).holds)
                return;
        } while (ask("scroll", question)["moved"].toBool());
    }
    throw ScriptFault{"the list does not have it"};
}

// Around the middle of the screen.
void ScriptPlayer::moveTwoFingers(double factor, double degrees)
{
    const QJsonObject screen = ask("targets");
    const QPointF middle(screen["width"].toDouble() / 2, screen["height"].toDouble() / 2);
    const double reach = 300 / std::max(factor, 1.0);
    const auto touch = [&](const char* state, double part) {
        const QPointF arm = QLineF::fromPolar(reach * (1 + (factor - 1) * part), degrees * part).p2();
        ask("touch", {{"state", state}, {"fingers", QJsonArray{toJson(middle - arm), toJson(middle + arm)}}});
        frame();
    };
    touch("down", 0);
    for (int step = 1; step <= GESTURE_STEPS; ++step)
        touch("move", double(step) / GESTURE_STEPS);
    touch("up", 1);
}

// Above 1 the fingers move apart.
void ScriptPlayer::pinch(const ScriptLine& line)
{
    const double factor = number(line.words.value(1), "the factor");
    if (factor <= 0)
        throw ScriptFault{"the factor must be above 0"};
    moveTwoFingers(factor, 0);
}

// Counter-clockwise.
void ScriptPlayer::twist(const ScriptLine& line) { moveTwoFingers(1, number(line.words.value(1), "the angle")); }

void ScriptPlayer::wheel(const ScriptLine& line)
{
    QJsonObject question = toJson({number(line.words.value(1), "x"), number(line.words.value(2), "y")});
    question["steps"] = number(line.words.value(3), "the number of steps");
    ask("move", question);
    ask("wheel", question);
    frame();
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
    if (kind < 74 && !targets.isEmpty()) {
        const QJsonValue target = targets[chance.bounded(int(targets.size()))];
        const QPointF place = toPlace(target);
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
    const ScriptLine line =
        readScript(kind < 98 ? QString("key back") : QString("advance %1").arg(chance.bounded(900)))[0];
    (this->*commands()[line.word(0)])(line);
    return line.text;
}

// monkey STEPS SEED. A client that it talks into quitting is started again.
void ScriptPlayer::monkey(const ScriptLine& line)
{
    constexpr int REMEMBERED = 25;
    const int steps = int(number(line.words.value(1), "the number of steps"));
    QRandomGenerator chance(quint32(number(line.words.value(2), "the seed")));
    QStringList last;
    for (int step = 1; step <= steps; ++step) {
        try {
            last += monkeyStep(chance);
            // Sometimes too quick for whatever is on its way.
            for (int pause = chance.bounded(5); pause > 0; --pause)
                frame(0.1);
        } catch (const ClientHasQuit&) {
            last += "restart";
            startAgain();
        } catch (const ScriptFault& fault) {
            std::fprintf(stderr, "The monkey's last steps:\n%s\n", qPrintable(last.join('\n')));
            throw ScriptFault{QString("in step %1 %2").arg(step).arg(fault.text)};
        }
        last = last.mid(std::max<qsizetype>(0, last.size() - REMEMBERED));
    }
}
