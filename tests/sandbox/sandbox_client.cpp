/*
 * Carries each request of the tests as one blocking libcurl transfer and hands back the status,
 * reason, headers and body. Signing in takes the same path and keeps the token that later requests
 * then carry.
 */
#include "tests/sandbox/sandbox_client.h"

#include <gtest/gtest.h>

#include <curl/curl.h>

namespace {

// libcurl may deliver an answer in several pieces, so each one goes to the end of the target.
// Returning any other count than the bytes received would abort the transfer.
size_t append(char* data, size_t size, size_t count, void* target)
{
    static_cast<QByteArray*>(target)->append(data, qsizetype(size * count));
    return size * count;
}

}  // namespace

Reply Client::send(const char* method, const char* service, const QString& path, const QByteArray& body)
{
    const std::unique_ptr<CURL, void (*)(CURL*)> curl(curl_easy_init(), curl_easy_cleanup);
    std::unique_ptr<curl_slist, void (*)(curl_slist*)> headers(nullptr, curl_slist_free_all);
    if (!token.isEmpty())
        headers.reset(curl_slist_append(nullptr, ("Authorization: Bearer " + token.toUtf8()).constData()));
    const QByteArray address = (m_server.address(service) + path).toUtf8();
    Reply reply;
    curl_easy_setopt(curl.get(), CURLOPT_URL, address.constData());
    curl_easy_setopt(curl.get(), CURLOPT_CUSTOMREQUEST, method);
    // Otherwise libcurl would resolve "/../" and "/./" itself, and the server would never see the
    // path as written.
    curl_easy_setopt(curl.get(), CURLOPT_PATH_AS_IS, 1L);
    // Tests also send from second threads, where a timeout must not rely on signals.
    curl_easy_setopt(curl.get(), CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl.get(), CURLOPT_TIMEOUT, 300L);
    curl_easy_setopt(curl.get(), CURLOPT_HTTPHEADER, headers.get());
    if (!body.isEmpty()) {
        curl_easy_setopt(curl.get(), CURLOPT_POSTFIELDSIZE, long(body.size()));
        // libcurl keeps only the pointer, so body has to live until the transfer below is over.
        curl_easy_setopt(curl.get(), CURLOPT_POSTFIELDS, body.constData());
    }
    curl_easy_setopt(curl.get(), CURLOPT_WRITEFUNCTION, append);
    curl_easy_setopt(curl.get(), CURLOPT_WRITEDATA, &reply.body);
    curl_easy_setopt(curl.get(), CURLOPT_HEADERFUNCTION, append);
    curl_easy_setopt(curl.get(), CURLOPT_HEADERDATA, &reply.headers);
    // An HTTP error such as 404 still counts as a transfer that worked. Only a lost connection, a
    // timeout or the like ends here with status 0.
    if (curl_easy_perform(curl.get()) != CURLE_OK)
        return {};
    long status = 0;
    curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
    reply.status = int(status);
    // "HTTP/1.1 503 MAINTENANCE"
    reply.reason = reply.headers.left(reply.headers.indexOf('\r')).mid(13);
    return reply;
}

void Client::signIn()
{
    const Reply reply = post("AUTHENTICATION_SVC_URL", "/guest/register?device=0b6e1c4e-55aa-4f5e-9d4e-2f3f5d1c9a77");
    // On failure this leaves only signIn, with the old playerId and token still in place.
    ASSERT_EQ(reply.status, 200);
    playerId = reply.json()["playerId"].toText();
    token = reply.json()["token"].toText();
}
