#pragma once
#include "app/desktop/script/client_process.h"
#include "app/desktop/script/hidden_display.h"
#include "app/desktop/script/script_changes.h"
#include "sandbox/sandbox_server.h"

class QRandomGenerator;

namespace App {

// Plays a script: holds the clock, the sandbox and the client, which is a process of its own.
//
// Frames follow each other without pause, each a sixtieth of a second of the client's time. That time stands still
// while anything is on its way that the sandbox does not hold back on purpose: a run is quick and repeats itself.
// Every run fails when the player's token shows in the log, a picture or a file other than the key store.
class ScriptPlayer {
public:
    explicit ScriptPlayer(const Options& options);
    // Throws a fault for the first line that fails: its number, what was asked, what was there.
    void Play();

    // The whole of a headless run: 0, or 1 with one line on the standard error.
    static int Main(const Options& options, char** argv);

private:
    using Command = void (ScriptPlayer::*)(const ScriptLine&);
    static const QHash<QString, Command>& commands();
    void wait(const ScriptLine& line);
    void expect(const ScriptLine& line);
    void tap(const ScriptLine& line);
    void doubletap(const ScriptLine& line);
    void drag(const ScriptLine& line);
    void flick(const ScriptLine& line);
    void finger(const ScriptLine& line);
    void rate(const ScriptLine& line);
    void hold(const ScriptLine& line);
    void slide(const ScriptLine& line);
    void scroll(const ScriptLine& line);
    void pinch(const ScriptLine& line);
    void twist(const ScriptLine& line);
    void wheel(const ScriptLine& line);
    void monkey(const ScriptLine& line);
    void leave(const ScriptLine& line);
    void troubles(const ScriptLine& line);
    void restarts(const ScriptLine& line);
    void starts(const ScriptLine& line);
    void look(const ScriptLine& line);
    void pose(const ScriptLine& line);
    void size(const ScriptLine& line);
    void type(const ScriptLine& line);
    void key(const ScriptLine& line);
    void dump(const ScriptLine& line);
    void picture(const ScriptLine& line);
    void order(const ScriptLine& line);
    void advance(const ScriptLine& line);
    void backend(const ScriptLine& line);
    void publish(const ScriptLine& line);
    void restart(const ScriptLine& line);
    void rest(const ScriptLine& line);
    void measure(const ScriptLine& line);
    void report(const ScriptLine& line);

    void run(const ScriptLine& line);
    // Names the line that fails, in a file of its own.
    void playLines(const QList<ScriptLine>& lines);
    // A line of the player's own making.
    void run(const QString& line);

    static QPointF toPlace(const QJsonValue& json) { return {json["x"].toDouble(), json["y"].toDouble()}; }
    // A file that is named from the script's own folder.
    QString besideScript(const QString& name) const;
    static QJsonObject wanted(const ScriptLine& line, int index);
    // The place that a line names after its command, by a name, a text or `at X Y`, before `more` other words.
    QPointF placeIn(const ScriptLine& line, int more);
    // The distance at the end of a line, as one in places.
    static QPointF wayIn(const ScriptLine& line);
    // What a finger does, or in the pose of a desktop the mouse.
    enum Phase { Down, Move, Up };
    void touch(Phase phase, const QPointF& place, int finger = 1);
    void pressAt(const QPointF& place, int frameCount);
    // The place to tap, after a look as a player takes it: with the press before it is no double tap, and a price is
    // seen.
    QPointF seenIn(const ScriptLine& line, int more);
    void dragAlong(const QPointF& from, const QPointF& to, int steps = GESTURE_STEPS, int restingFrames = 0);
    void moveTwoFingers(double factor, double degrees);
    QString monkeyStep(QRandomGenerator& chance);
    QStringList twoFingers(QRandomGenerator& chance, const QPointF& first, const QPointF& second);
    // What the player has at the sandbox, by currency; empty before a sign-in.
    using Money = QMap<QString, qint64>;
    Money money();
    // What no usable button has offered must not cost anything.
    QStringList playForFree(const std::function<QStringList()>& choose);
    bool isOnTheMap();
    // Adds the steps that it takes to `steps`.
    void findTheMap(QStringList& steps);
    QString tryWayOut(QHash<QString, int>& tried, const QString& lastStep);
    void kill();
    void startAgain();

    // The table of changes.
    struct Trouble;
    struct Outcome;
    void playWay(const Change& change);
    void comeBack(const Change& change);
    void playCell(const Change& change, const Trouble& trouble);
    QPointF placeAtRest(const ScriptLine& press);
    Outcome pressAndWatch(const Change& change, const Trouble& trouble);
    QString wrongInTopBar(const Money& before);
    void checkPrice(const QJsonObject& price, const Money& before);
    void checkTopBar(const Money& before);
    QString staleAfter(const Change& change, const QList<ScriptLine>& walk);
    QMap<QString, QStringList> lookAround(const QList<ScriptLine>& walk);
    // What only one of two clients shows: a line each, or nothing.
    using Sights = QMap<QString, QStringList>;
    static QString differences(const Sights& one, const QString& oneName, const Sights& other,
                               const QString& otherName);
    // What a start finds: the time, the backend's state and the phone's files.
    struct Moment {
        QString name;
        double seconds;
        Engine::DateTime now;
    };
    Moment keepMoment(const QString& name);
    // Ends the client.
    void goBackTo(const Moment& moment);
    void startAt(const Moment& moment);
    void startLate(const Moment& moment, const QStringList& late, const QList<ScriptLine>& way);
    Sights catchUp(const Moment& moment, const QList<ScriptLine>& tour);
    void passUntil(double seconds);

    struct Answer {
        bool holds = false;
        QString found;
    };
    Answer fact(const QString& name, const ScriptLine& line, int from);
    // The fact, or with `no` its opposite, that a line names after its first word.
    Answer claim(const ScriptLine& line);
    bool holds(const QString& fact);
    void await(const QString& fact, double seconds);
    Answer requests(const ScriptLine& line, int from) const;
    Answer logged(const QString& text) const;
    // Asks the client, and throws what it found to be wrong.
    QJsonObject ask(const QString& what, QJsonObject details = {});
    void frame(double seconds = FRAME);
    void pass(double seconds);
    void frames(int count);
    void checkLog() const;
    void checkFiles() const;
    void checkForTokens(const QByteArray& bytes, const QString& place) const;

    static constexpr int GESTURE_STEPS = 12;
    static constexpr double FRAME = 1.0 / 60;  // of the gestures, whatever the client draws

    const Options m_options;
    QTemporaryDir m_folder;
    QList<ScriptLine> m_script;
    QList<ScriptLine> m_remoteValues;
    const QString m_bundles;  // the folder that the sandbox serves
    Sandbox::Server m_server;
    HiddenDisplay m_display;
    ClientProcess m_client;
    int m_framesInOne = 1;              // how many the client runs in one of the gestures' frames
    QMap<int, QPointF> m_fingers;       // of `finger`
    double m_seconds = 0;               // that have passed
    QMap<QString, QStringList> m_seen;  // of `look`
    double m_nextLook = 0;
    double m_pressed = -1;  // when a finger last came down
};

}  // namespace App
