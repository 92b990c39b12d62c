#pragma once
#include "engine/text/ordered_map.h"

#include <QList>
#include <QString>

namespace Platform {

// The service that tells which campaign brought a player. The fake keeps what it was told.
class AttributionSdk {
public:
    struct Event {
        QString name;
        Engine::OrderedMap<QString> values;
    };
    static AttributionSdk& Instance()
    {
        static AttributionSdk sdk;
        return sdk;
    }
    void SetCustomerUserId(const QString& id) { customerUserId = id; }
    void LogEvent(const QString& name, const Engine::OrderedMap<QString>& values)
    {
        events += Event{name, values};
        if (events.size() > 500)
            events.removeFirst();
    }

    QString customerUserId;
    QList<Event> events;
};

}  // namespace Platform
