#pragma once
#include <QByteArray>
#include <QList>
#include <QPair>

#include <functional>
#include <memory>

namespace Sandbox {

struct HttpRequest {
    QByteArray method;
    QByteArray host;    // without the port, lower case
    QByteArray target;  // path and query as they arrived
    QList<QPair<QByteArray, QByteArray>> headers;
    QByteArray body;

    QByteArray header(const QByteArray& name) const;
};

struct HttpAnswer {
    int status = 200;
    QByteArray reason;  // empty: the usual phrase of the status
    QList<QPair<QByteArray, QByteArray>> headers;
    QByteArray body;
    bool hangUp = false;  // close the connection instead of answering
};

// A small HTTP/1.1 server on the loopback address, with one thread of its own. Requests arrive on that thread; the
// answer may be given at once or later and from any thread, exactly once. Answers must not outlive the server.
class HttpServer {
public:
    struct Reply {
        std::function<void(HttpAnswer)> send;
        std::function<bool()> isAwaited;  // false once the client has hung up; not to be asked after sending
    };
    using Receiver = std::function<void(HttpRequest, Reply)>;

    // Port 0 takes a free one. Throws std::system_error when the port is taken.
    HttpServer(quint16 port, Receiver receiver);
    ~HttpServer();
    HttpServer(const HttpServer&) = delete;
    HttpServer& operator=(const HttpServer&) = delete;

    quint16 port() const;

private:
    struct Private;
    std::unique_ptr<Private> d;
};

}  // namespace Sandbox
