#pragma once
#include <QMap>
#include <QString>

namespace Engine {

// What the program was started with. Set once, before anything else runs.
struct Launch {
    QString platform = "editor";  // or "android", "ios": what the desktop poses as
    QString dataFolder;                           // for settings and caches; empty: where the system keeps them
    QMap<QString, QString> backend;               // name of a service -> its address; empty: as deployed
    bool scripted = false;                        // time is driven by hand, and nobody sits before the window

    static Launch& current()
    {
        static Launch launch;
        return launch;
    }
};

}  // namespace Engine
