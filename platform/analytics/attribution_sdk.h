#pragma once
#include "engine/text/ordered_map.h"

#include <QList>
#include <QString>

namespace GameServices {

// The service that tells which campaign brought a player. The fake keeps what it was told.
class AttributionSdk {
public:
    struct Event {
        QString name;
        Engine::OrderedMap<QString> values;
    };
    static AttributionSdk& instance()
    {
        static AttributionSdk sdk;
        return sdk;
    }
    void setCustomerUserId(const QString& id) { customerUserId = id; }
    void logEvent(const QString& name, const Engine::OrderedMap<QString>& values)
    {
        events += Event{name, values};
        if (events.size() > 500)
            events.removeFirst();
    }

    QString customerUserId;
    QList<Event> events;
};

}  // namespace GameServices
