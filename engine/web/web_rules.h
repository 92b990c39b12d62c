#pragma once
#include <QByteArray>
#include <QList>

#include <optional>

namespace Engine {

// The parts of an address that decide where a request goes, read by the same code that later connects.
struct WebOrigin {
    QByteArray scheme;  // lower case
    QByteArray host;    // lower case, without the brackets of an IPv6 address
    int port = 0;

    bool isLoopback() const;  // localhost, *.localhost, 127.x.x.x, ::1
    friend bool operator==(const WebOrigin&, const WebOrigin&) = default;

    // None unless it is an absolute http or https address without user name, blanks and control characters.
    static std::optional<WebOrigin> of(const QByteArray& address);
};

// Which addresses may be fetched, and which belong to the backend.
// Only https; plain http for loopback hosts while every address of the backend is on the loopback itself.
class WebRules {
public:
    // The addresses of the configured backend, told at start-up before the first request. Empty ones are skipped.
    void setBackend(const QList<QByteArray>& addresses);

    bool isBackend(const WebOrigin& origin) const { return m_backend.contains(origin); }
    bool isBackend(const QByteArray& address) const;
    bool mayFetch(const WebOrigin& origin) const;
    bool mayFetch(const QByteArray& address) const;

private:
    QList<WebOrigin> m_backend;
    bool m_onLoopback = false;
};

}  // namespace Engine
