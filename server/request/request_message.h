#pragma once
#include "engine/text/ordered_map.h"

#include <QByteArray>
#include <QString>
#include <QStringList>

#include <optional>

namespace Server {

// What is sent: method, address, headers and body with headers of its own.
struct RequestMessage {
    struct Body {
        QByteArray Bytes;
        Engine::OrderedMap<QStringList> Headers;
    };
    QByteArray Method;
    QString Uri;
    Engine::OrderedMap<QStringList> Headers;
    std::optional<Body> Content;
};

}  // namespace Server
