#pragma once
#include "engine/async/task.h"
#include "engine/reactive/stream.h"

#include <QObject>

class QGeoPositionInfoSource;

namespace Engine {

struct PositionFix {
    double latitude = 0;  // degrees
    double longitude = 0;
    QString provider;
    bool isMocked = false;  // set by a program, not by a receiver
};

enum class PositionPermission { NotAsked, Granted, Refused, RefusedForGood };

// Where the device is. By default it stands at a place that can be set; a phone follows its receiver.
// Fixes come inside frames, never inside the call of start(): one at the start, then one at each change.
class Positioning {
public:
    static Positioning& instance();

    // The device's own switch.
    Property<bool> isEnabled{true};
    void start();
    void stop();
    bool isRunning() const { return m_running; }
    Stream<PositionFix> fixes() const { return m_fixes; }

    PositionPermission permission() const { return m_permission; }
    // Asks the player, unless it was granted before. Ends in a later frame.
    Task<PositionPermission> askPermission();
    // What the player answers where there is no receiver.
    void setAnswer(PositionPermission answer) { m_answer = answer; }
    void setPermission(PositionPermission permission) { m_permission = permission; }

    // The system's page with the switch.
    void openSettings();
    int settingsOpened() const { return m_settingsOpened; }

    // The place where the device stands, and the fix that it reports there.
    void moveTo(double latitude, double longitude);
    void report(const PositionFix& fix);
    const PositionFix& place() const { return m_place; }

    // Follows the device's receiver, or the given one, which it then owns. Without any there is no position.
    void followReceiver();
    void follow(QGeoPositionInfoSource* receiver);
    // The system has kept a started receiver from the game; it has stopped.
    Stream<PositionPermission> refusals() const { return m_refusals; }
    void reset();

private:
    Positioning() = default;
    void sendLater();
    Task<bool> askForReceiver() const;
    PositionFix m_place{48.85831, 2.294475, QStringLiteral("fixed")};
    Subject<PositionFix> m_fixes;
    Subject<PositionPermission> m_refusals;
    PositionPermission m_permission = PositionPermission::NotAsked;
    PositionPermission m_answer = PositionPermission::Granted;
    QGeoPositionInfoSource* m_receiver = nullptr;
    int m_settingsOpened = 0;
    bool m_running = false;
};

}  // namespace Engine
