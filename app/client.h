#pragma once
#include "window.h"

#include <QUrl>

// The program from its first window to its end. Folders, platform and the backend's addresses are chosen before.
class Client {
public:
    static inline const QString NAME = "TarvenorGo";
    static inline const QString VERSION = "1.0.0";

    // The first scene: the game, or the map and every basic widget by themselves.
    static inline const QUrl GAME{"qrc:/qt/qml/Startup/Layouts/StartScene.qml"};
    static inline const QUrl GALLERY{"qrc:/qt/qml/App/Layouts/BootScene.qml"};

    explicit Client(const QSize& size);
    ~Client();

    Window& window() { return m_window; }
    // Follows the device and its clock until the program ends.
    int play(const QUrl& scene = GAME);
    // The same without frames: somebody else runs them.
    int run(const QUrl& scene = GAME);

private:
    Window m_window;
};
