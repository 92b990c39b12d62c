#pragma once
#include "sandbox/http/call.h"

#include <vector>

namespace Sandbox {

// A service of the backend: the name of its base address, its host below "localhost" and the path that the base
// address ends in.
struct Service {
    const char* name;
    const char* host;
    const char* basePath;
    bool open = false;       // answers without a player's token
    bool stateless = false;  // its handlers do not touch the shared state
};

const std::vector<Service>& services();
const Service* findService(const QString& name);

// Which handler answers which call. It knows every call of the client from the start, so that one without a handler is
// told apart from a wrong address. Fixed path parts win over places.
class RouteTable {
public:
    struct Route {
        const Service* service;
        QByteArray method;
        QStringList pattern;
        Handler handler;  // empty: not built
    };
    struct Match {
        const Service* service = nullptr;  // null: no service has this host
        QString path;
        const Route* route = nullptr;  // null: the service has no such call
        QHash<QString, QString> places;
    };

    RouteTable();
    void add(const QByteArray& method, const QString& service, const QString& pattern, Handler handler);
    Match find(const QByteArray& method, const QByteArray& host, const QString& path) const;
    QStringList unbuilt() const;

private:
    std::vector<Route> m_routes;
};

}  // namespace Sandbox
