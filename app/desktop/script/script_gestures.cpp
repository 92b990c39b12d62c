// What a script's fingers do. Places are layout units from the upper left; distances count to the right and upward.
#include "app/desktop/script/script_player.h"

#include <QJsonArray>
#include <QLineF>

namespace App {

namespace {

constexpr int FLICK_STEPS = 4;
constexpr int SCROLL_STEPS = 6;
constexpr int RESTING_FRAMES = 5;
constexpr int FRAMES_OF_A_TAP = 3;
constexpr int FRAMES_OF_A_LOOK = 6;
constexpr double SECONDS_TO_LOOK = 0.4;
constexpr double LONGEST_LOOK = 2;

QJsonObject toJson(const QPointF& place) { return {{"x", place.x()}, {"y", place.y()}}; }

// The phase is an index into STATES, so the values of Phase must run in the order down, move, up
// from 0.
QJsonObject pointOf(int phase, const QPointF& place, int finger)
{
    static const char* const STATES[] = {"down", "move", "up"};
    return {{"id", finger}, {"state", STATES[phase]}, {"x", place.x()}, {"y", place.y()}};
}

// Counted from the end, because the place before the numbers is one word for a name but three for
// 'at X Y'. A word that is not there is empty, and number throws.
double lastNumber(const ScriptLine& line, int fromTheEnd, const char* what)
{
    return number(line.words.value(line.words.size() - 1 - fromTheEnd), what);
}

}  // namespace

QJsonObject ScriptPlayer::wanted(const ScriptLine& line, int index)
{
    return {{"word", line.Word(index)}, {"quoted", line.words.value(index).quoted}};
}

// "more" is how many numbers follow the place. With 2 of them, "drag LIST 0 50" has four words and
// "drag at 10 20 0 50" has six. The comparison includes the quotes, so a quoted "at" is a text to
// look for.
QPointF ScriptPlayer::placeIn(const ScriptLine& line, int more)
{
    if (line.words.size() == 4 + more && line.words[1] == ScriptWord{"at"})
        return {number(line.words[2], "x"), number(line.words[3], "y")};
    if (line.words.size() != 2 + more)
        throw ScriptFault{QString("this takes a name, a text in quotes or 'at X Y', and then %1 numbers").arg(more)};
    return toPlace(ask("find", wanted(line, 1)));
}

void ScriptPlayer::touch(Phase phase, const QPointF& place, int finger)
{
    // Remembered for seenIn, which counts its wait from the last press.
    if (phase == Down)
        m_pressed = m_seconds;
    // The editor platform gets pointer events, which carry no finger, so the number is dropped
    // there.
    if (m_options.platform == "editor")
        ask(phase == Down ? "press" : phase == Move ? "move" : "release", toJson(place));
    else
        ask("touch", {{"fingers", QJsonArray{pointOf(phase, place, finger)}}});
}

void ScriptPlayer::pressAt(const QPointF& place, int frameCount)
{
    touch(Down, place);
    frames(frameCount);
    touch(Up, place);
    // The client runs frames only when told, so this one lets it act on the release.
    frame();
}

void ScriptPlayer::dragAlong(const QPointF& from, const QPointF& to, int steps, int restingFrames)
{
    touch(Down, from);
    frame();
    for (int step = 1; step <= steps; ++step) {
        // Reckoned from the start each time rather than added up, so errors do not grow on the way
        // to the last place.
        touch(Move, from + (to - from) * step / steps);
        frame();
    }
    frames(restingFrames);
    touch(Up, to);
    frame();
}

// Gives the place for a tap once the thing there is ready for it. A bare 'at X Y' waits only for
// the time since the last press; a name or text gets up to LONGEST_LOOK more to take a tap. When
// that runs out there is no fault here: the place is given all the same.
QPointF ScriptPlayer::seenIn(const ScriptLine& line, int more)
{
    // Frames that the script has run since the press count, so there may be nothing left to wait
    // for.
    while (m_seconds - m_pressed < SECONDS_TO_LOOK)
        frame();
    const QPointF place = placeIn(line, more);
    if (line.words[1] == ScriptWord{"at"})
        return place;
    const double end = m_seconds + LONGEST_LOOK;
    while (!ask("find", wanted(line, 1))["takesTap"].toBool() && m_seconds < end)
        frames(FRAMES_OF_A_LOOK);
    // Looked up again, since it may have moved while the frames ran.
    return placeIn(line, more);
}

void ScriptPlayer::tap(const ScriptLine& line) { pressAt(seenIn(line, 0), FRAMES_OF_A_TAP); }

// The second one falls where the first one fell, whatever is there by then.
void ScriptPlayer::doubletap(const ScriptLine& line)
{
    const QPointF place = seenIn(line, 0);
    pressAt(place, FRAMES_OF_A_TAP);
    frames(FRAMES_OF_A_TAP);
    pressAt(place, FRAMES_OF_A_TAP);
}

void ScriptPlayer::hold(const ScriptLine& line)
{
    // The time is in seconds and is rounded to the nearest whole frame.
    pressAt(seenIn(line, 1), qRound(lastNumber(line, 0, "the time to hold it") / FRAME));
}

QPointF ScriptPlayer::wayIn(const ScriptLine& line)
{
    const double right = lastNumber(line, 1, "the distance to the right"),
                 up = lastNumber(line, 0, "the distance upward");
    // On the screen y grows downward, so "0 50" becomes (0, -50).
    return {right, -up};
}

void ScriptPlayer::drag(const ScriptLine& line)
{
    // Taken as it is now, without the wait that a tap has in seenIn.
    const QPointF from = placeIn(line, 2);
    dragAlong(from, from + wayIn(line));
}

void ScriptPlayer::flick(const ScriptLine& line)
{
    const QPointF from = placeIn(line, 2);
    // The whole way takes FLICK_STEPS frames, however long it is, so a longer way makes a faster
    // finger.
    dragAlong(from, from + wayIn(line), FLICK_STEPS);
}

// finger N down WHAT, finger N down at X Y, finger N by DX DY [SECONDS], finger N up, finger cancel
void ScriptPlayer::finger(const ScriptLine& line)
{
    if (m_options.platform == "editor")
        throw ScriptFault{"a desktop has no fingers; pose as a phone"};
    if (line.text == "finger cancel") {
        ask("cancel touches");
        // Has to go along with the client's touches, or the next 'down' of the same finger would
        // be refused.
        m_fingers.clear();
        return;
    }
    const int id = int(number(line.words.value(1), "the finger's number"));
    const QString does = line.Word(2);
    // One test for both cases: 'down' needs a finger that is not there yet, anything else one that
    // is.
    if (m_fingers.contains(id) == (does == "down"))
        throw ScriptFault{does == "down" ? "that finger is down" : "that finger is not down"};
    if (does == "down") {
        ScriptLine target = line;
        // Without the number and 'down' the line reads like any other with a place: "finger 1 down
        // at 10 20" becomes "finger at 10 20", the four words that placeIn expects.
        target.words.remove(1, 2);
        // The right side is worked out first, so a place that is not found leaves no finger in
        // m_fingers. No frame runs here or for 'up', so several fingers can go down or up before
        // the next one.
        touch(Down, m_fingers[id] = placeIn(target, 0), id);
    } else if (does == "up" && line.words.size() == 3) {
        touch(Up, m_fingers.take(id), id);
    } else if (does == "by" && (line.words.size() == 5 || line.words.size() == 6)) {
        const QPointF way(number(line.words[3], "the distance to the right"),
                          -number(line.words[4], "the distance upward"));
        const double seconds = line.words.size() == 6 ? number(line.words[5], "the time that it takes") : 0.2;
        // At least one step, so a time of 0 moves the finger the whole way in a single frame.
        const int steps = std::max(1, qRound(seconds / FRAME));
        for (int step = 0; step < steps; ++step) {
            // m_fingers keeps the new place, from which the next 'by' goes on and where 'up' lifts
            // the finger.
            touch(Move, m_fingers[id] += way / steps, id);
            frame();
        }
    } else {
        throw ScriptFault{"a finger goes down, by DX DY or up"};
    }
}

void ScriptPlayer::rate(const ScriptLine& line)
{
    const int rate = int(number(line.words.value(1), "the number of frames a second"));
    if (rate < 60 || rate % 60 != 0)
        throw ScriptFault{"that is no multiple of 60"};
    // A rate of 120 makes this 2, and 60 makes it 1.
    m_framesInOne = rate / 60;
}

void ScriptPlayer::slide(const ScriptLine& line)
{
    if (line.words.size() != 3)
        throw ScriptFault{"this takes a name and a value"};
    QJsonObject question = wanted(line, 1);
    question["value"] = number(line.words[2], "the value");
    // The client says where the drag for this value begins and ends; only the drag itself is done
    // here.
    const QJsonObject way = ask("slider", question);
    dragAlong(toPlace(way["from"]), toPlace(way["to"]));
}

// scroll LIST to "text", or to a name: down to the end, then up, until it shows.
void ScriptPlayer::scroll(const ScriptLine& line)
{
    if (line.words.size() != 4 || line.Word(2) != "to")
        throw ScriptFault{"this takes a list, 'to', and a name or a text in quotes"};
    QJsonObject question = wanted(line, 1);
    // Drags of half a page in one direction until the client offers no further way, then the same
    // in the other.
    for (const double pages : {0.5, -0.5}) {
        question["pages"] = pages;
        for (;;) {
            frames(2);
            // Checked before each drag, so a list that already shows it is not moved.
            if (fact("shown", line, 3).holds)
                return;
            const QJsonObject way = ask("list", question);
            // An answer without "from" means that this direction is done.
            if (!way.contains("from"))
                break;
            dragAlong(toPlace(way["from"]), toPlace(way["to"]), SCROLL_STEPS, RESTING_FRAMES);
            // It may have to come back from beyond its end.
            double before = 0, now = way["position"].toDouble();
            const double begin = now;
            // Runs until the list moves by no more than half a unit in a frame, so that the next
            // look finds it at rest.
            do {
                frame();
                before = std::exchange(now, ask("list", question)["position"].toDouble());
            } while (std::abs(now - before) > 0.5);
            // "begin" is the position before the drag. Without this check a list that stays where
            // it is would be dragged without end.
            if (std::abs(now - begin) < 1)
                throw ScriptFault{"the list does not follow the finger"};
        }
    }
    throw ScriptFault{"the list does not have it"};
}

// Around the middle of the screen.
void ScriptPlayer::moveTwoFingers(double factor, double degrees)
{
    const QJsonObject screen = ask("targets");
    const QPointF middle(screen["width"].toDouble() / 2, screen["height"].toDouble() / 2);
    // The longer of the first and the last arm is 300: a factor of 3 goes from 100 to 300, a
    // factor of 0.5 from 300 to 150.
    const double reach = 300 / std::max(factor, 1.0);
    const auto touchBoth = [&](Phase phase, double part) {
        // "part" runs from 0 to 1 along the gesture, so half of a twist by 90 degrees stands at
        // 45. The fingers lie on opposite sides, which keeps the middle in its place.
        const QPointF arm = QLineF::fromPolar(reach * (1 + (factor - 1) * part), degrees * part).p2();
        // Both fingers have to go in one message, and touch sends just one. As touch is passed by,
        // m_pressed stays as it was, and a tap after this does not wait on its account.
        ask("touch", {{"fingers", QJsonArray{pointOf(phase, middle - arm, 1), pointOf(phase, middle + arm, 2)}}});
        frame();
    };
    touchBoth(Down, 0);
    for (int step = 1; step <= GESTURE_STEPS; ++step)
        touchBoth(Move, double(step) / GESTURE_STEPS);
    // Lifted where the last move ended, so the release adds no movement.
    touchBoth(Up, 1);
}

// Above 1 the fingers move apart.
void ScriptPlayer::pinch(const ScriptLine& line)
{
    const double factor = number(line.words.value(1), "the factor");
    // At 0 the fingers would end on the same spot, and below it they would change sides.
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
    // The pointer is brought there first, so that it already stands at the place when the wheel
    // turns.
    ask("move", question);
    ask("wheel", question);
    frame();
}

}  // namespace App
