#pragma once
#include "server/client/http_client.h"

#include <QSet>

#include <vector>

namespace Server {

// Sends each request up to five times, with waits of 0, 1, 2, 3 and 5 s before the attempts, as long as the network
// fails or the server answers 500 or above. A GET that has failed all attempts has one at a time until it is answered,
// so that a backend that is getting up isn't held down. A POST or PUT is repeated only when no connection was made, and
// a change neither 15 s after it was ordered nor after the game was left. A fired token ends the request at once. The
// default headers go with requests to the configured backend only.
class WebRequestHttpClient : public IHttpClient {
public:
    WebRequestHttpClient(qint64 timeoutMilliseconds, bool retry);

    Engine::OrderedMap<QStringList> DefaultRequestHeaders() const override;
    void ResetDefaultHeaders() override { defaultHeaders.clear(); }
    void SetDefaultHeader(const QString& key, const QString& value) override;
    Engine::Task<HttpResponsePtr> SendRequest(HttpRequestPtr request, ReadBody read, bool skipPolicy) override;

    // The player is back in the game, or the backend is: what has failed so far has all its attempts again.
    static void ForgetFailures() { unanswered.clear(); }
    // The player has left the game. What he has ordered and could not be sent yet is not sent later.
    static void GiveUpChanges() { ++departures; }

    // The waits before the attempts in seconds: 0, 1, 2, 3, 5, 8 and on.
    static int FibTimeSpanToSeconds(int n);

private:
    struct Attempt {
        HttpResponsePtr response;
        bool mayRepeat = false;
    };
    using Headers = Engine::OrderedMap<QString>;
    struct Prepared {
        Headers own;
        Headers defaults;
    };
    Prepared prepare(const IHttpRequest& request) const;
    Engine::Task<Attempt> attempt(HttpRequestPtr request, Prepared headers, ReadBody read) const;
    void logOnRetry(const IHttpResponse& response, int nextWait, int retryCount);

    const qint64 TimeoutMilliseconds;
    std::vector<int> waits;
    Headers defaultHeaders;
    static inline QSet<QString> unanswered;  // addresses without their query
    static inline int departures = 0;
};

}  // namespace Server
