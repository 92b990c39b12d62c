#pragma once
#include "sandbox/http/http_server.h"
#include "sandbox/http/json_building.h"

#include <QHash>
#include <QString>
#include <QStringList>

#include <functional>

namespace Sandbox {

// One request to a service, taken apart: "/{venueId}/details?context=agent" gives the place venueId and the query
// value context.
struct Call {
    QByteArray method;
    QString service;  // "PLAYER_URL"
    QString path;     // below the service's base address, still encoded, without the query
    HttpRequest request;
    QString playerId;  // of the token; empty where a service asks for none

    QHash<QString, QString> places;
    QList<QPair<QString, QString>> query;

    QString place(const QString& name) const { return places.value(name); }
    QString queryValue(const QString& name) const;
    QStringList queryValues(const QString& name) const;
    Json json() const;  // the body; null when it is no JSON
};

struct Answer {
    int status = 200;
    QByteArray body;
    QByteArray type = "application/json";
    QList<QPair<QByteArray, QByteArray>> headers;

    Answer() = default;
    template <class T>
    Answer(const T& content) : body(Engine::writeJson(content))
    {
    }
    static Answer bytes(QByteArray body, QByteArray type);
};

// A refusal as the services word it. `subcode` chooses the text that the player reads.
Answer refusal(int status, const QString& subcode, const QString& reason);

using Handler = std::function<Answer(const Call&)>;

}  // namespace Sandbox
