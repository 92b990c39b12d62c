// What a script's fingers do. Places are layout units from the upper left; distances count to the right and upward.
#include "app/desktop/script/script_player.h"

#include <QJsonArray>
#include <QLineF>

namespace {

constexpr int GESTURE_STEPS = 12;
constexpr int FRAMES_OF_A_TAP = 3;

QJsonObject toJson(const QPointF& place) { return {{"x", place.x()}, {"y", place.y()}}; }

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
