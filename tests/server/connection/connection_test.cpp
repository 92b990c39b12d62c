/*
 * Checks how a connection turns requests into responses against a test backend that can be ordered
 * to fail, drop, delay or garble its answers. A request is created by the connection, sent once,
 * and ends in a single final response, while the attempts in between show only on the response
 * observable. The failures that the client remembers are static and outlive a single request, so
 * tests that count attempts have to clear them between cases. Batches, the job queue, the retry
 * waits and the masking of secrets in logged exchanges are checked at the end.
 */
#include "server/client/web_request_http_client.h"
#include "server/connection.h"
#include "server/models/player.h"
#include "server/models/server_time.h"
#include "server/request/exchange_text.h"
#include "server/request/request_scheduler.h"
#include "server/response/service_response.h"
#include "tests/support/backend.h"
#include "tests/support/log.h"

using namespace Server;
using Engine::CancellationToken;
using Server::HttpResponsePtr;

namespace {

class ConnectionTest : public TestSupport::BackendTest {
protected:
    // The limit is in milliseconds: a change that gets no answer below ends after 10 seconds.
    ConnectionTest() : connection(std::make_unique<Server::WebRequestHttpClient>(10000, true))
    {
        connection.OnResponseObservable()
            .subscribe([this](const Server::IHttpResponse* response) {
                // One entry for each attempt: the status code, with " id" added when the response
                // carries a request id. Only the final response has one, so a 503 followed by an
                // abort reads "503", "0 id".
                stream +=
                    QStringLiteral("%1%2").arg(response->StatusCode()).arg(response->RequestId.isEmpty() ? "" : " id");
            })
            .until(&owner);
    }
    QString time() const { return backend.address(QStringLiteral("TIME_URL")) + QStringLiteral("/now"); }
    // Without a method, requests of every kind are counted. The count grows over the whole test,
    // so loops compare it with its value from before.
    int arrived(const char* method = "") const { return backend.countRequests(method, QString()); }
    void answerWith(const QByteArray& body)
    {
        // The body is captured by copy, for the route answers long after this call has returned.
        backend.route("GET", QStringLiteral("TIME_URL"), QStringLiteral("/now"),
                      [body](const auto&) { return Sandbox::Answer::bytes(body, "application/json"); });
    }
    // Gives null for a request that has been sent before.
    HttpResponsePtr send(const Server::HttpRequestPtr& request)
    {
        const auto task = request->Send();
        EXPECT_TRUE(finish(task));
        return task.result();
    }

    Engine::Owner owner;
    Connection connection;
    QStringList stream;
};

TEST_F(ConnectionTest, ReadsAContentAndSendsARequestOnlyOnce)
{
    const auto request = connection.CreateGet<Server::Configs::ServerTime>(time(), {});
    const HttpResponsePtr response = send(request);
    const auto* const answer = parsed<Server::Configs::ServerTime>(*response);
    ASSERT_TRUE(answer && answer->Content);
    // A second has 10'000'000 ticks. Whole seconds are compared, since the clock may have moved on
    // by a fraction when the answer is made.
    EXPECT_EQ(answer->Content->Now.ticks() / 10'000'000, TestSupport::START_TICKS / 10'000'000);
    EXPECT_EQ(response->RequestId, request->Id);
    EXPECT_EQ(send(request), nullptr);
    EXPECT_EQ(stream, QStringList({"200 id"}));
}

TEST_F(ConnectionTest, RefusalsAreValuesWithTheBackendsErrorAndAreNotRepeated)
{
    TestSupport::expectLog(QStringLiteral("Request response code is: 401 - Unauthorized"));
    const auto request = connection.CreateGet<Server::PlayerSummary>(
        backend.address(QStringLiteral("PLAYER_URL")) + QStringLiteral("/?playerId=somebody"), {});
    const HttpResponsePtr response = send(request);
    enum class Refusal { Unspecified };
    // The function for the content must not be run on a refusal: its 1 would show up as Content.
    const auto result = handleResponse<int, Refusal, Server::PlayerSummary>(*response, Refusal::Unspecified,
                                                                            [](const auto&) { return 1; });
    EXPECT_FALSE(result.HasNoErrors());
    EXPECT_TRUE(result.IsContentError);
    EXPECT_FALSE(result.Content);
    ASSERT_TRUE(result.Error);
    EXPECT_FALSE(result.Error->Reason.isEmpty());
    EXPECT_TRUE(result.RequestId.isEmpty());
    // A 401 would be the same the next time, so one request is all that arrives.
    EXPECT_EQ(arrived(), 1);
}

TEST_F(ConnectionTest, RepeatsByTheScheduleWhatMayBeRepeated)
{
    TestSupport::expectLog(QStringLiteral("Waiting 00:00:01 before next retry. Retry attempt 0"));
    TestSupport::expectLog(QStringLiteral("before next retry"));
    TestSupport::expectLog(QStringLiteral("Request response code is"));
    struct Case {
        const char* what;
        const char* order;
        const char* method;
        int attempts;
        double seconds;
    };
    // The waits are 1, 2, 3 and 5 seconds. Two failures cost 1 + 2 = 3, all five attempts 1 + 2 +
    // 3 + 5 = 11. A silent server adds five timeouts of 10 to that, which makes 61. Of two lost
    // connections the first is repeated at once and only the second waits, hence 1. A POST that
    // may have reached the server is not sent again, as it could be carried out twice.
    const Case cases[] = {
        {"a server error answers after two waits", "fail TIME_URL 503 times 2", "GET", 3, 3},
        {"all five attempts", "fail TIME_URL 500", "GET", 5, 11},
        // The first repetition is the connection's own: a kept one may have been closed meanwhile.
        {"a lost connection", "drop TIME_URL times 2", "GET", 3, 1},
        {"a change after a lost connection is not repeated", "drop TIME_URL", "POST", 1, 0},
        {"a change that a gateway gave up on is not repeated", "fail TIME_URL 504", "POST", 1, 0},
        {"nor one that the server answered with an error of its own", "fail TIME_URL 503 times 1", "POST", 1, 0},
        {"a server that never answers", "delay TIME_URL 100", "GET", 5, 61},
        {"a change that ran out of time is not repeated", "delay TIME_URL 100", "POST", 1, 10},
        {"an ordinary refusal is not", "fail TIME_URL 404", "GET", 1, 0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        // Ends the order of the case before, which may have had no limit of times.
        backend.command(QStringLiteral("ok"));
        backend.command(QLatin1String(c.order));
        // The cases share one address. After one that used up all its attempts, the next would get
        // a single attempt only.
        WebRequestHttpClient::ForgetFailures();
        const int before = arrived();
        // The class name is needed: time() of this fixture gives an address and hides the clock of
        // the base.
        const double begun = BackendTest::time();
        const auto request = QLatin1String(c.method) == QLatin1String("GET")
                                 ? connection.CreateGet<Engine::JsonValue>(time(), {})
                                 : connection.CreatePost<>(time(), std::nullopt, {});
        send(request);
        EXPECT_EQ(arrived() - before, c.attempts);
        EXPECT_NEAR(BackendTest::time() - begun, c.seconds, 0.3);
    }

    // A change that reached nobody is safe to send again.
    stream.clear();
    const auto change = connection.CreatePost<>(QStringLiteral("http://127.0.0.1:1/x"), std::nullopt, {});
    EXPECT_TRUE(send(change)->IsNetworkError);
    // Nothing listens at this port, so the change cannot have been carried out, and even a POST
    // gets all five attempts. Four pass without an id, the last is the final response.
    EXPECT_EQ(stream, QStringList({"0", "0", "0", "0", "0 id"}));
    EXPECT_EQ(TestSupport::logLines().filter(QStringLiteral("No answer from http://127.0.0.1:1/x (Fail")).size(), 5);
}

TEST_F(ConnectionTest, WhatHasFailedAllAttemptsHasOneAtATimeUntilItIsAnswered)
{
    TestSupport::expectLog(QStringLiteral("before next retry"));
    TestSupport::expectLog(QStringLiteral("Request response code is: 502"));
    // The addresses differ in their query only, and still the failure of one counts for the next.
    const auto attempts = [&](const char* query) {
        const int before = arrived();
        send(connection.CreateGet<Engine::JsonValue>(time() + QLatin1String(query), {}));
        return arrived() - before;
    };
    backend.command(QStringLiteral("fail TIME_URL 502"));
    EXPECT_EQ(attempts("?at=1"), 5);
    // The address is marked as failing since the call before, so nothing is repeated and no waits
    // are spent.
    EXPECT_EQ(attempts("?at=2"), 1);
    WebRequestHttpClient::ForgetFailures();
    EXPECT_EQ(attempts("?at=3"), 5);
    backend.command(QStringLiteral("ok"));
    // A good answer needs one attempt in any case. What matters is that it lifts the mark, which
    // the five attempts below prove.
    EXPECT_EQ(attempts(""), 1);
    backend.command(QStringLiteral("fail TIME_URL 502"));
    EXPECT_EQ(attempts(""), 5);
}

TEST_F(ConnectionTest, AnOrderIsForNow)
{
    TestSupport::expectLog(QStringLiteral("before next retry"));
    struct Case {
        const char* what;
        std::function<void()> happens;
        int repetitions;
    };
    // Attempts are made at 0, 1, 3, 6 and 11 seconds. He who waits sees four plain failures and a
    // final one. The other two things happen at 1.5, in the middle of the second wait, when two
    // attempts have failed, and no further one may follow.
    const Case cases[] = {
        {"he waits", [] {}, 4},
        {"he leaves the game", [] { WebRequestHttpClient::GiveUpChanges(); }, 2},
        {"his phone sleeps", [] { Engine::Clock::instance().advance(std::chrono::hours(14)); }, 2},
    };
    for (const Case& c : cases) {
        stream.clear();
        const auto change = connection.CreatePost<>(QStringLiteral("http://127.0.0.1:1/x"), std::nullopt, {})->Send();
        pass(1.5);
        c.happens();
        ASSERT_TRUE(finish(change));
        EXPECT_TRUE(change.result()->IsNetworkError);
        // Whole entries are counted, so the final "0 id" is not among them.
        EXPECT_EQ(stream.count(QStringLiteral("0")), c.repetitions) << c.what;
    }
}

TEST_F(ConnectionTest, AChangeThatAGatewayRefusesHasNoAnswer)
{
    TestSupport::expectLog(QStringLiteral("Request response code is"));
    // The status alone does not decide: a 409 that names a reason is the backend's word, a bare
    // 409 is not. Without such a word the caller must not take the change for refused by the game.
    const struct {
        const char* order;
        bool isAnswered;
    } cases[] = {
        {"ok", true},  // it knows no such call
        {"fail TIME_URL 409 BUSY", true},
        {"fail TIME_URL 409", false},
    };
    for (const auto& c : cases) {
        backend.command(QLatin1String(c.order));
        EXPECT_EQ(send(connection.CreatePost<>(time(), std::nullopt, {}))->IsContentError, c.isAnswered) << c.order;
    }
}

TEST_F(ConnectionTest, AFiredTokenEndsTheRequestAtOnceEvenDuringAWait)
{
    TestSupport::expectLog(QStringLiteral("before next retry"));
    TestSupport::expectLog(QStringLiteral("Request response code is: 503 - ServiceUnavailable"));
    backend.command(QStringLiteral("fail TIME_URL 503"));
    Engine::CancellationSource source;
    const auto task = connection.CreateGet<Engine::JsonValue>(time(), source.token())->Send();
    // The first wait lasts a second, so the token fires halfway through it. Only a wait that is
    // cut short can end within the 0.1 allowed below.
    pass(0.5);
    EXPECT_FALSE(task.isDone());
    source.cancel();
    ASSERT_TRUE(finish(task, 0.1));
    EXPECT_TRUE(task.result()->IsAborted);
    // The abort is a final response too, with status 0 and the id.
    EXPECT_EQ(stream, QStringList({"503", "0 id"}));
}

TEST_F(ConnectionTest, WhoAsksTheSameAtTheSameTimeSharesTheAnswerUnlessSomethingChanged)
{
    TestSupport::expectLog(QStringLiteral("Request response code is: 404 - NotFound"));  // nobody takes the change
    const auto ask = [&](const CancellationToken& token = {}) {
        return connection.CreateGet<Server::Configs::ServerTime>(time(), token)->Send();
    };
    const auto isAnswered = [&](const auto& task) {
        return finish(task) && parsed<Server::Configs::ServerTime>(*task.result())->Content.has_value();
    };
    Engine::CancellationSource source;
    // Both share one request. The token of the first may end only the first one's share, not the
    // answer that the second still waits for.
    const auto given = ask(source.token()), kept = ask();
    source.cancel();
    ASSERT_TRUE(finish(given, 0.1));
    EXPECT_TRUE(given.result()->IsAborted);
    EXPECT_TRUE(isAnswered(kept));
    EXPECT_EQ(arrived("GET"), 1);

    const auto before = ask();
    const auto change = connection.CreatePost<>(time(), std::nullopt, {})->Send();
    const auto during = ask();
    EXPECT_TRUE(finish(change));
    const auto after = ask();
    EXPECT_TRUE(isAnswered(before) && isAnswered(during) && isAnswered(after));
    // One GET is left from the part above. Were the three to share a single answer, there would be
    // 2, so at least one must have been sent anew because of the change.
    EXPECT_GE(arrived("GET"), 3) << "an answer from before a change served somebody who asked after it";

    EXPECT_TRUE(isAnswered(ask()));
    EXPECT_GE(arrived("GET"), 4) << "what has been answered is over";
}

TEST_F(ConnectionTest, AnUnreadableBodyIsAParsingErrorAndAnEmptyOneIsNone)
{
    TestSupport::expectLog(QStringLiteral("ServerTime deseralisation error"));
    backend.command(QStringLiteral("garbage TIME_URL times 1"));
    const HttpResponsePtr garbage = send(connection.CreateGet<Server::Configs::ServerTime>(time(), {}));
    // The status stays 200, for the request itself went well. A caller who looks at the code alone
    // would miss the error.
    EXPECT_TRUE(garbage->IsContentParsingError);
    EXPECT_EQ(garbage->StatusCode(), 200);

    answerWith({});
    const HttpResponsePtr empty = send(connection.CreateGet<Server::Configs::ServerTime>(time(), {}));
    ASSERT_TRUE(empty->HasNoErrors());
    // An empty body is a success without content, so callers have to test Content even when there
    // are no errors.
    EXPECT_FALSE(parsed<Server::Configs::ServerTime>(*empty)->Content);

    using List = QList<Server::Configs::ServerTime>;
    const auto list = [&] { return parsed<List>(*send(connection.CreateGet<List>(time(), {})))->Content; };
    EXPECT_FALSE(list());
    answerWith("null");
    // The fallback has one element, so a missing content gives 1 and fails. Only a list that is
    // there and empty gives 0. For a single model the same null means no content, as the next
    // check shows.
    EXPECT_EQ(list().value_or(List(1)).size(), 0) << "some servers write an empty list so";
    EXPECT_FALSE(
        parsed<Server::Configs::ServerTime>(*send(connection.CreateGet<Server::Configs::ServerTime>(time(), {})))
            ->Content);
}

TEST_F(ConnectionTest, ADownloadBeyondItsLimitIsStopped)
{
    // The limit itself is still allowed; one byte more is not.
    answerWith(QByteArray(Connection::MAX_DOWNLOAD_BYTES, 'x'));
    EXPECT_TRUE(send(connection.CreateGetByteArray(time(), {}))->HasNoErrors());
    answerWith(QByteArray(Connection::MAX_DOWNLOAD_BYTES + 1, 'x'));
    EXPECT_TRUE(send(connection.CreateGetByteArray(time(), {}))->IsNetworkError);
    EXPECT_TRUE(send(connection.CreateGetImage(time(), {}))->IsNetworkError);
    // One request for each of the three: a download that was stopped is a network error, but
    // fetching it again would only reach the limit again.
    EXPECT_EQ(arrived(), 3);
}

TEST_F(ConnectionTest, DefaultHeadersGoToTheBackendOnlyAndBodiesAreJson)
{
    TestSupport::expectLog(QStringLiteral("Could not set header mk-ctx-caller-id value to null!"));
    TestSupport::expectLog(QStringLiteral("Request response code is: 404 - NotFound"));
    connection.SetDefaultHeader(QStringLiteral("mk-ctx-cluster"), QStringLiteral("prod"));
    // A null value is reported in the log. The blank one on the next line must be left out of the
    // request.
    connection.SetDefaultHeader(QStringLiteral("mk-ctx-caller-id"), QString());
    connection.SetDefaultHeader(QStringLiteral("blank"), QStringLiteral("  "));
    send(connection.CreatePost<>(time(), QByteArray("[1]"), {}));
    send(connection.CreatePost<>(time(), std::nullopt, {}));
    const auto arrivals = backend.arrivals();
    ASSERT_EQ(arrivals.size(), 2);
    EXPECT_EQ(arrivals[0].request.body, "[1]");
    EXPECT_EQ(arrivals[0].request.header("Content-Type"), "application/json; charset=utf-8");
    EXPECT_EQ(arrivals[0].request.header("mk-ctx-cluster"), "prod");
    EXPECT_TRUE(
        std::ranges::none_of(arrivals[0].request.headers, [](const auto& header) { return header.first == "blank"; }));
    // A POST without a body still arrives as an empty JSON object, but has no content type, unlike
    // the one with a body.
    EXPECT_EQ(arrivals[1].request.body, "{}");
    EXPECT_EQ(arrivals[1].request.header("Content-Type"), "");

    // The address asked stays the same, but the backend is now said to be elsewhere. The default
    // headers must therefore stay away from it.
    Engine::WebRequests::instance().rules().setBackend({"http://other.localhost:1"});
    send(connection.CreateGet<Engine::JsonValue>(time(), {}));
    EXPECT_EQ(backend.arrivals().last().request.header("mk-ctx-cluster"), "");
}

TEST_F(ConnectionTest, ABatchAsksEachAddressOnceAndLeavesOutWhatFailed)
{
    std::vector<Server::HttpRequestPtr> requests;
    for (int i = 0; i < 12; ++i) {
        // The twelfth, i = 11, gives n=0 again, so twelve requests have eleven addresses.
        requests.push_back(connection.CreateGetByteArray(time() + QStringLiteral("?n=%1").arg(i % 11), {}));
    }
    requests.push_back(connection.CreateGetByteArray(QStringLiteral("http://127.0.0.1:1/x"), {}));
    const auto batch = Server::RequestScheduler::ScheduleInQueueAsync<QByteArray>(requests);
    ASSERT_TRUE(finish(batch));
    // Eleven different answers. The repeated address adds none, and the refused connection is left
    // out without failing the batch.
    EXPECT_EQ(batch.result().size(), 11);
    EXPECT_EQ(arrived(), 11);
}

Engine::Task<> job(int number, int* started)
{
    // Counted before the first wait, so the counter tells how many have begun, not how many are
    // done.
    ++*started;
    co_await Engine::delay(1);
    if (number == 0)
        throw std::runtime_error("the first job fails");
}

TEST_F(ConnectionTest, JobsTakeFreePlacesAtTheNextLookAndAFailedOneFreesItsPlace)
{
    TestSupport::expectLog(QStringLiteral("the first job fails"));
    int started = 0;
    std::vector<Server::QueueTaskScheduler::JobFactory> jobs;
    for (int i = 0; i < 25; ++i)
        jobs.push_back([i, &started] { return job(i, &started); });
    // Ten places, looked after every 1500 ms. The jobs end after 1 second, but their places stay
    // empty until the next look: ten begin at 0, ten at 1.5 and the last five at 3. Those end at 4
    // and are noticed at 4.5, within the 1.6 allowed from 3.1 on.
    const auto all = Server::QueueTaskScheduler::ScheduleInQueueAsync(jobs, 10, 1500);
    pass(1.4);
    EXPECT_EQ(started, 10);
    pass(0.2);
    // The failed job was among the first ten. Had it kept its place, only 19 would have begun.
    EXPECT_EQ(started, 20);
    pass(1.5);
    EXPECT_EQ(started, 25);
    EXPECT_FALSE(all.isDone());
    EXPECT_TRUE(finish(all, 1.6));
}

TEST(RetryWaits, Grow)
{
    QList<int> waits;
    for (int n = -1; n < 6; ++n)
        waits += Server::WebRequestHttpClient::FibTimeSpanToSeconds(n);
    // From -1 to 5. Up to zero there is no wait; the 1, 2, 3 and 5 that follow are the waits of
    // the schedule.
    EXPECT_EQ(waits, QList<int>({0, 0, 1, 2, 3, 5, 8}));
}

TEST(ExchangeText, SecretsNeverReachTheLog)
{
    const char* const cases[][2] = {
        {R"({"token":"abc","name":"x"})", R"({"token":***,"name":"x"})"},
        {R"({"token":"a\"b", "latitude": -3.5e1})", R"({"token":***, "latitude": ***})"},
        {"https://a.b/register?token=abc&anonymousToken=def&x=1",
         "https://a.b/register?token=***&anonymousToken=***&x=1"},
        {R"({"playerId":"p","token":"cut sho)", R"({"playerId":"p","token":***)"},
        // Error pages that repeat the request.
        {R"({"accessToken":"abc","CLIENT_SECRET":"a","Authorization" : "Bearer x"})",
         R"({"accessToken":***,"CLIENT_SECRET":***,"Authorization" : ***})"},
        {R"({"body":"{\"token\":\"abc\",\"name\":\"x\"}"})", R"({"body":"{\"token\":***,\"name\":\"x\"}"})"},
        {"<p>Authorization: Bearer eyJh.b-c_d=</p>", "<p>Authorization: Bearer ***</p>"},
        {"mail to first.last@example.org now", "mail to *** now"},
        {R"({"mail":"jörg@köln.example","other":"j\u00f6rg\u0040example.org"})", R"({"mail":"***","other":"***"})"},
        {"/players?mail=first%40example.org", "/players?mail=***"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(withoutSecrets(QString::fromUtf8(c[0])), QString::fromUtf8(c[1]));

    const auto raw = std::make_shared<RawHttpResponse>();
    for (const char* name : {"authorization", "cookie", "set-cookie", "x-access-token"})
        raw->Headers[QString::fromLatin1(name)] = QStringLiteral("s3cret");
    const QString shown = describeExchange({raw, {}});
    // All four values are hidden, while their number shows that the headers themselves are still
    // listed.
    EXPECT_EQ(shown.count(QStringLiteral("***")), 4);
    EXPECT_FALSE(shown.contains(QStringLiteral("s3cret"))) << shown.toStdString();

    // A long answer is cleaned in part only, for it is done between two frames.
    const QByteArray body = "{\"token\":\"abc\"}" + QByteArray(30 << 20, 'x') + "the end";
    const QString cut = describeExchange({std::make_shared<RawHttpResponse>(), body});
    EXPECT_TRUE(cut.contains(QStringLiteral("{\"token\":***}x")) && cut.size() < 20'000);

    // However long, and whatever stands before them.
    constexpr int LONG = 200'000;
    const QString later = QStringLiteral("\", \"secret\": \"abc\"}");
    const QString cleanLater = QStringLiteral("***, \"secret\": ***}");
    // A plain letter, an escape, and an escaped quote that must not be taken for the end of the
    // value. After 200'000 of them the search has to find the real end and go on to the second
    // secret.
    for (const char* const piece : {"x", "\\n", "\\\"x"}) {
        const QString text = QStringLiteral("{\"token\": \"") + QString::fromLatin1(piece).repeated(LONG) + later;
        EXPECT_TRUE(withoutSecrets(text) == QStringLiteral("{\"token\": ") + cleanLater) << piece;
    }
    EXPECT_EQ(withoutSecrets(QStringLiteral("a@b") + QStringLiteral(".c").repeated(LONG)), QStringLiteral("***"));
    // Half an emoji ends the search for secrets.
    EXPECT_EQ(withoutSecrets(QChar(0xD83D) + QStringLiteral("?token=abc")), QStringLiteral("***"));
}

}  // namespace
