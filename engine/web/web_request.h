#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/web/web_rules.h"

#include <QByteArray>
#include <QList>
#include <QString>

#include <optional>

namespace Engine {

struct WebHeader {
    QByteArray name;
    QByteArray value;
    friend bool operator==(const WebHeader&, const WebHeader&) = default;
};

// One request as it goes over the wire: nothing is added to it but Host, Accept, Accept-Encoding and Content-Length.
struct WebRequest {
    QByteArray method = "GET";
    QByteArray address;               // absolute; path and query are sent byte for byte
    QList<WebHeader> headers;         // without Authorization and Cookie once a redirect has led to another host
    QList<WebHeader> backendHeaders;  // until a redirect leaves the backend; one of `headers` replaces its namesake
    QByteArray body;
    qint64 maximumSize = 32 << 20;  // a longer answer, once unpacked, is stopped and counts as failed
    int timeoutSeconds = 0;         // for the whole exchange, redirects included; 0 for none
    QString saveTo;                 // a file that takes the body of an answer below 400, instead of WebAnswer::body
    CancellationToken token;
};

// How far a request came that got no answer. Only after NotConnected and Refused it is certain that the server did
// nothing.
enum class WebFailure {
    None,
    NotConnected,  // no such host, nobody listening, a certificate that does not hold: nothing was sent
    Lost,          // the connection ended after sending began
    TimedOut,
    Aborted,  // by the token
    Refused,  // the address, a redirect or a header breaks the rules
    TooLarge,
    NotSaved,  // the file could not be written
};

// An answer of any status, or a failure.
struct WebAnswer {
    WebFailure failure = WebFailure::None;
    QString failureText;
    int status = 0;
    QByteArray reason;  // as the server sent it, perhaps empty
    QList<WebHeader> headers;
    QByteArray body;     // unpacked
    QByteArray address;  // where the answer came from, after redirects

    bool isAnswer() const { return failure == WebFailure::None; }
    // The first header of that name, in any letter case.
    std::optional<QByteArray> header(QByteArrayView name) const;
};

// Sends requests, several at once, on a thread of its own. Main thread only.
//
// A request never ends inside the call that starts it. Time-outs count on the clock of the frames. While a request is
// on its way, time that is driven by hand stands still. POST, PUT and DELETE take a fresh connection, so that none is
// ever sent twice by the connection's own repeating. Certificates are always checked: against those of trust(), else
// those of the system.
class WebRequests {
public:
    static WebRequests& instance();

    Task<WebAnswer> send(WebRequest request);

    WebRules& rules() { return m_rules; }
    // The authorities whose word counts, as texts in PEM form. For a system that has no file of them.
    void trust(const QByteArray& authorities) { m_authorities = authorities; }

    int underWay() const;
    // For a server that holds its answers back on purpose: requests under way no longer stop time driven by hand, so
    // that time-outs and countdowns come.
    void releaseTime(bool released);

    // Aborts what is under way and ends the thread; the next request starts it again. Runs by itself at the end of the
    // program.
    void stop();

private:
    WebRequests();
    ~WebRequests() = delete;
    WebRules m_rules;
    QByteArray m_authorities;
    struct Private;
    Private* d;
};

}  // namespace Engine
