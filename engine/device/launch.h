#pragma once
#include <QMap>
#include <QString>

namespace Engine {

// What this run was started with in place of the deployed values. Set once, before anything else runs.
struct Launch {
    QMap<QString, QString> backend;  // name of a service -> its address; empty: as deployed

    static Launch& current()
    {
        static Launch launch;
        return launch;
    }
};

}  // namespace Engine
