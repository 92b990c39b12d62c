#pragma once
#include "app/desktop/remote_control/meter.h"
#include "app/desktop/remote_control/phone_keyboard.h"

#include <QHash>
#include <QJsonObject>
#include <QLocalSocket>
#include <QMap>

#include <optional>

class QPointingDevice;
namespace App {

class Window;

// The client's side of a script: does what it is asked over the socket, and runs a frame only when told.
class RemoteControl : public QObject {
public:
    RemoteControl(Window& window, const QString& socket);

private:
    void read();
    QJsonObject answer(const QJsonObject& question);
    QJsonObject frame(double seconds, int held);
    void runFrame();
    const Meter& meter() const;
    QString order(const QStringList& words);
    void addStates(const QString& name, const QHash<QString, QList<Qt::ApplicationState>>& ways);
    static bool hasNoFrames();
    QPointF inWindow(const QJsonObject& place) const;
    void touch(const QJsonArray& fingers);
    void cancelTouches();
    QString pointer(QEvent::Type type, const QJsonObject& place);
    QString press(const QString& key, bool down);
    void type(const QString& text);
    bool key(int key, const QString& text, bool down);
    QString picture(const QString& file);
    static ulong milliseconds();

    Window& m_window;
    QLocalSocket m_socket;
    QPointingDevice* m_touchScreen = nullptr;
    QMap<int, QPointF> m_fingers;  // that are down; places on the desktop
    int m_frames = 0;
    qint64 m_clockAhead = 0;               // ticks
    QList<Qt::ApplicationState> m_states;  // that the last order leads to
    std::optional<Meter> m_meter;
    std::optional<PhoneKeyboard> m_keyboard;  // none on a desktop
};

}  // namespace App
