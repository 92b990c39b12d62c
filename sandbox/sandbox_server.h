#pragma once
#include "engine/text/date_time.h"
#include "sandbox/http/call.h"

#include <QMap>

#include <memory>

namespace Sandbox {

// The whole backend in small on the loopback address, for tests and for playing on a desktop. It answers every
// call that it has built from one small shared state, refuses what the real services refuse, and can be told to
// misbehave. Its time moves only when its owner moves it, and nothing in it ever sleeps. All functions may be called
// from any thread.
class Server {
public:
    struct Options {
        quint16 port = 0;                     // 0: a free one
        QString bundleFolder;                 // asset bundles to serve; empty: none
        QString textFolder;                   // a JSON file a language; empty: those of the source tree
        QString appVersion = "1.0.0";         // the version whose bundles the manifest names
        QString stateFile;                    // keeps the state between runs; empty: begins anew
        std::optional<Engine::DateTime> now;  // where its clock begins; none: the real time
    };

    Server();
    // Throws std::system_error when the port is taken.
    explicit Server(const Options& options);
    ~Server();

    quint16 port() const;
    // Field name of the client's connection settings -> address; also "PICTURES", "TILES" and "STORE".
    QMap<QString, QString> addresses() const;
    QString address(const QString& service) const;

    // Adds a call, or gives a known one its answer. `pattern` may hold places: "/{zoom}/{x}/{y}". The handler runs on
    // the server's thread and must not call back into the server.
    void route(const QByteArray& method, const QString& service, const QString& pattern, Handler handler);
    // The client's calls that have no handler: they answer 501.
    QStringList unbuiltCalls() const;

    // One line, as a person or a script writes it; answers its result, or a text that begins with "error: ".
    // "help" lists them.
    QString command(const QString& line);

    Engine::DateTime now() const;
    // Time that the command "advance" skipped is added.
    void setNow(const Engine::DateTime& now);
    void advance(double seconds);

    struct Arrival {
        QByteArray method;
        QString service;
        QString path;  // below the base address, with its query
        HttpRequest request;
    };
    QList<Arrival> arrivals(const QString& service = {}) const;
    // An empty method or service counts all.
    int countRequests(const QByteArray& method, const QString& service, const QString& pathPrefix = {}) const;
    // How many answers wait for the clock on purpose; not those whose client has given up.
    int heldRequests() const;

private:
    struct Private;
    std::unique_ptr<Private> d;
};

}  // namespace Sandbox
