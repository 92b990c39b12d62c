#pragma once
#include "sandbox/http/json_building.h"
#include "sandbox/sandbox_server.h"

// What a server answered, as a plain client sees it.
struct Reply {
    int status = 0;  // 0: no answer came
    QByteArray reason;
    QByteArray headers;
    QByteArray body;
    Sandbox::Json json() const { return Engine::readJson<Sandbox::Json>(body).value.value_or(Sandbox::Json()); }
    QList<Sandbox::Json> list() const { return json().elements(); }
    QString subcode() const { return json()["subcode"].toText(); }
};

// Asks a sandbox over the loopback address and waits for the answer, as a signed-in player once there is one.
class Client {
public:
    explicit Client(Sandbox::Server& server) : m_server(server) {}

    Reply get(const char* service, const QString& path = {}) { return send("GET", service, path); }
    Reply post(const char* service, const QString& path, const Sandbox::Json& body = Sandbox::Json::record())
    {
        return send("POST", service, path, Engine::writeJson(body));
    }
    Reply put(const char* service, const QString& path, const Sandbox::Json& body = Sandbox::Json::record())
    {
        return send("PUT", service, path, Engine::writeJson(body));
    }
    Reply send(const char* method, const char* service, const QString& path, const QByteArray& body = {});

    // Registers a new guest, whose token the next requests carry.
    void signIn();

    QString playerId;
    QString token;

private:
    Sandbox::Server& m_server;
};
