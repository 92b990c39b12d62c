/*
 * Decides which addresses may be fetched and which count as the backend. WebOrigin::of() reduces
 * an address to scheme, host and port with curl's own parser, and WebRules compares such origins.
 * What of() cannot read is neither backend nor fetchable. setBackend() must come before the
 * questions, since it also settles whether plain http is open to loopback hosts.
 */
#include "engine/web/web_rules.h"

#include <curl/curl.h>

#include <algorithm>
#include <memory>

namespace Engine {
namespace {

QByteArray part(CURLU* url, CURLUPart which, unsigned flags = 0)
{
    char* text = nullptr;
    if (curl_url_get(url, which, &text, flags) != CURLUE_OK)
        return {};
    // The text belongs to curl and is copied before it is freed.
    const QByteArray copy(text);
    curl_free(text);
    return copy;
}

bool isBad(char c) { return uchar(c) <= 0x20 || c == 0x7f; }

}  // namespace

std::optional<WebOrigin> WebOrigin::of(const QByteArray& address)
{
    // curl forgives a wrong number of slashes; here the host must stand where everybody expects it.
    const qsizetype authority = address.indexOf(':') + 3;
    if (address.mid(authority - 3, 3) != "://" || authority >= address.size() || address[authority] == '/'
        || std::any_of(address.begin(), address.end(), isBad))
        return {};
    const std::unique_ptr<CURLU, void (*)(CURLU*)> url(curl_url(), curl_url_cleanup);
    constexpr unsigned STRICT = CURLU_DISALLOW_USER | CURLU_PATH_AS_IS;
    if (curl_url_set(url.get(), CURLUPART_URL, address.constData(), STRICT) != CURLUE_OK)
        return {};
    WebOrigin origin;
    origin.scheme = part(url.get(), CURLUPART_SCHEME).toLower();
    origin.host = part(url.get(), CURLUPART_HOST).toLower();
    origin.port = part(url.get(), CURLUPART_PORT, CURLU_DEFAULT_PORT).toInt();
    if (origin.host.startsWith('['))
        origin.host = origin.host.mid(1, origin.host.size() - 2);
    if ((origin.scheme != "https" && origin.scheme != "http") || origin.host.isEmpty())
        return {};
    return origin;
}

bool WebOrigin::isLoopback() const
{
    if (host == "localhost" || host.endsWith(".localhost") || host == "::1")
        return true;
    const QList<QByteArray> parts = host.split('.');
    return parts.size() == 4 && parts[0] == "127"
           && std::all_of(parts.begin(), parts.end(), [](const QByteArray& number) {
                  return !number.isEmpty()
                         && std::all_of(number.begin(), number.end(), [](char c) { return c >= '0' && c <= '9'; });
              });
}

void WebRules::setBackend(const QList<QByteArray>& addresses)
{
    m_backend.clear();
    for (const QByteArray& address : addresses) {
        if (const auto origin = WebOrigin::of(address); origin && !m_backend.contains(*origin))
            m_backend.append(*origin);
    }
    // all_of() is true for an empty list, so without the first check a missing backend would open
    // http on the loopback.
    m_onLoopback = !m_backend.isEmpty() && std::all_of(m_backend.begin(), m_backend.end(), [](const WebOrigin& origin) {
        return origin.isLoopback();
    });
}

bool WebRules::isBackend(const QByteArray& address) const
{
    const auto origin = WebOrigin::of(address);
    return origin && isBackend(*origin);
}

bool WebRules::mayFetch(const WebOrigin& origin) const
{
    return origin.scheme == "https" || (m_onLoopback && origin.isLoopback());
}

bool WebRules::mayFetch(const QByteArray& address) const
{
    const auto origin = WebOrigin::of(address);
    return origin && mayFetch(*origin);
}

}  // namespace Engine
