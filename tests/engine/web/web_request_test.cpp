/*
 * Sends real requests through the process-wide web client to small servers on the loopback and
 * checks both ends: the answer a task yields and the bytes that arrived. A TinyServer gets a
 * function from request to reply, its address is named as backend, and settled() runs the loop
 * until the task is done. What that function returns shapes the failure: an empty array ends the
 * connection unanswered, nullopt leaves the client waiting. The client is a singleton, so its
 * state carries over between tests unless it is put back. The last test needs no network and
 * checks the address rules alone.
 */
#include "engine/async/waits.h"
#include "engine/web/web_request.h"

#include "engine/async/clock.h"
#include "tests/support/loop.h"
#include "tests/support/printing.h"
#include "tests/support/tiny_server.h"

#include <QDir>
#include <QProcess>
#include <QTemporaryDir>

#include <atomic>

using namespace Engine;
using TestSupport::TinyServer;

namespace {

class WebRequestTest : public TestSupport::LoopTest {
protected:
    // The client outlives the fixture, so what a test has set is undone here: the clock setting,
    // requests still under way and the backend's addresses. Without this the next test would start
    // with them.
    ~WebRequestTest() override
    {
        WebRequests::instance().releaseTime(false);
        WebRequests::instance().stop();
        WebRequests::instance().rules().setBackend({});
    }

    static Task<WebAnswer> send(const WebRequest& request) { return WebRequests::instance().send(request); }
    static void useBackend(const QList<QByteArray>& addresses)
    {
        WebRequests::instance().rules().setBackend(addresses);
    }
    // Gives the first matching line without its line end, or an empty array when there is none. A
    // header sent without a value still yields its name and colon, so the two cases can be told
    // apart.
    static QByteArray headerLine(const QByteArray& request, const QByteArray& name)
    {
        // Splitting at the line feed leaves a carriage return on the line, which trimmed() takes
        // off.
        for (const QByteArray& line : request.split('\n')) {
            // The colon belongs to the comparison: without it "X" would also find "X-Kind".
            if (line.toLower().startsWith(name.toLower() + ':'))
                return line.trimmed();
        }
        return {};
    }
};

TEST_F(WebRequestTest, SendsExactlyWhatItWasGivenAndReturnsWhatCame)
{
    // An error status with a reason of its own, and the same header twice in different case. The
    // lookup below must ignore case and give the first value, "a".
    TinyServer server([](const QByteArray&) {
        return TinyServer::ok("{\"reason\":\"closed\"}", "503 Back at noon", "X-Two: a\r\nx-two: b\r\n");
    });
    useBackend({server.address()});
    // Dot segments, an escaped slash, a double slash, braces and a trailing "&" are what a URL
    // parser likes to tidy up. The server has to see them byte for byte, while the fragment added
    // below stays at home.
    const QByteArray target = "/a/../b%2fc//?since=2024-05-01T10:00:00Z&x={1}&";
    const Task<WebAnswer> task = send({.method = "POST",
                                       .address = server.address(target + "#part"),
                                       .headers = {{"mk-ctx-cluster", "eu"}, {"X-Empty", ""}},
                                       .body = "{}"});
    // Sending doesn't finish a task on the spot, and the request counts as under way until its
    // answer has been handed over.
    EXPECT_FALSE(task.isDone());
    EXPECT_EQ(WebRequests::instance().underWay(), 1);
    const WebAnswer answer = settled(task);
    EXPECT_EQ(WebRequests::instance().underWay(), 0);
    // A 503 is still an answer: failures are for requests that got none.
    EXPECT_TRUE(answer.isAnswer());
    EXPECT_EQ(answer.status, 503);
    EXPECT_EQ(answer.reason, "Back at noon");
    EXPECT_EQ(answer.body, "{\"reason\":\"closed\"}");
    EXPECT_EQ(answer.header("X-TWO"), "a");
    EXPECT_FALSE(answer.header("X-Three"));

    const QByteArray sent = server.requests().value(0);
    EXPECT_TRUE(sent.startsWith("POST " + target + " HTTP/1.1\r\n")) << sent.toStdString();
    EXPECT_TRUE(sent.endsWith("\r\n\r\n{}"));
    EXPECT_EQ(headerLine(sent, "mk-ctx-cluster"), "mk-ctx-cluster: eu");
    EXPECT_EQ(headerLine(sent, "X-Empty"), "X-Empty:");
    // By default curl labels a POST body as form data. The caller named no type, so none may be
    // sent.
    EXPECT_EQ(headerLine(sent, "Content-Type"), "");
    EXPECT_EQ(headerLine(sent, "Expect"), "");
    EXPECT_EQ(headerLine(sent, "Content-Length"), "Content-Length: 2");
}

TEST_F(WebRequestTest, TellsHowFarAFailedRequestCame)
{
    // "/cut" promises 9 bytes and closes after 4, "/big" sends 100,000, and the rest get no reply
    // at all.
    TinyServer server([](const QByteArray& request) {
        if (request.contains("/cut"))
            return QByteArray("HTTP/1.1 200 OK\r\nContent-Length: 9\r\nConnection: close\r\n\r\nhalf");
        return request.contains("/big") ? TinyServer::ok(QByteArray(100'000, 'x')) : QByteArray();
    });
    useBackend({server.address()});
    QByteArray nobody;
    {
        // This server lives just long enough to be given a port. After the block nobody listens
        // there, so a connection is turned down.
        const TinyServer gone([](const QByteArray&) { return QByteArray(); });
        nobody = gone.address();
    }
    const QByteArray tls = "https" + server.address().mid(4);  // speaks no TLS
    // The rows follow a request's way: no connection, lost after sending, answer too large or not
    // storable, and refused by the rules. The size limit of 99,999 is one byte less than "/big"
    // sends, so it checks the exact edge.
    const struct {
        WebRequest request;
        WebFailure failure;
    } cases[] = {
        {{.method = "POST", .address = nobody}, WebFailure::NotConnected},
        {{.method = "POST", .address = tls}, WebFailure::NotConnected},
        {{.method = "POST", .address = server.address()}, WebFailure::Lost},
        {{.address = server.address("/cut")}, WebFailure::Lost},
        {{.address = server.address("/big"), .maximumSize = 99'999}, WebFailure::TooLarge},
        {{.address = server.address("/big"), .saveTo = "/no/such/folder/file"}, WebFailure::NotSaved},
        {{.address = server.address(), .headers = {{"X", "a\r\nHost: other"}}}, WebFailure::Refused},
        {{.address = server.address("/a b")}, WebFailure::Refused},
        {{.address = "http://example.com/"}, WebFailure::Refused},
        {{.address = "file:///etc/passwd"}, WebFailure::Refused},
    };
    for (const auto& [request, failure] : cases) {
        const Task<WebAnswer> task = send(request);
        // Even a request that the rules refuse fails through its task and not within the call, so
        // callers have one path for failures.
        EXPECT_FALSE(task.isDone());
        const WebAnswer answer = settled(task);
        EXPECT_EQ(int(answer.failure), int(failure)) << request.address.constData() << qPrintable(answer.failureText);
        EXPECT_FALSE(answer.failureText.isEmpty());
        // Holds for "/cut" and the first "/big" too, where a status line of 200 had already come:
        // a failed request shows no status.
        EXPECT_EQ(answer.status, 0);
    }
    // The unanswered POST, "/cut" and the first "/big". The one with a folder that doesn't exist
    // isn't among them, so a bad path is found before anything is sent.
    EXPECT_EQ(server.requests().size(), 3);
}

TEST_F(WebRequestTest, TimeOutCountsOnTheClockThatTheFramesFollow)
{
    TinyServer server([](const QByteArray&) { return std::nullopt; });
    useBackend({server.address()});
    const Task<WebAnswer> task = send({.address = server.address(), .timeoutSeconds = 10});
    // A request under way holds the clock. Once releaseTime(true) lets go of it, frames move time
    // on while the request waits, and the limit can run out.
    EXPECT_EQ(Clock::holds(), 1);
    WebRequests::instance().releaseTime(true);
    EXPECT_EQ(Clock::holds(), 0);
    // 9.5 seconds are within the limit of 10; with 0.6 more it is 10.1 and the request must have
    // ended.
    pass(9.5);
    EXPECT_FALSE(task.isDone());
    pass(0.6);
    ASSERT_TRUE(task.isDone());
    EXPECT_EQ(task.result().failure, WebFailure::TimedOut);
}

TEST_F(WebRequestTest, AfterAStopOfTheProgramAnAnswerThatIsThereComesBeforeTheTimeOut)
{
    // Declared before the server, whose function refers to it, so that it is destroyed after the
    // server.
    std::atomic<bool> isAwake = false;
    TinyServer server([&](const QByteArray& request) -> std::optional<QByteArray> {
        if (request.contains("/silent"))
            return std::nullopt;
        // Holds the reply back until the long frame below is over, so the answer can't arrive
        // ahead of it.
        isAwake.wait(false);
        return TinyServer::ok("booked");
    });
    useBackend({server.address()});
    const Task<WebAnswer> booked = send({.method = "POST", .address = server.address(), .timeoutSeconds = 10});
    const Task<WebAnswer> silent = send({.address = server.address("/silent"), .timeoutSeconds = 10});
    WebRequests::instance().releaseTime(true);
    // One frame of 60 seconds, as after a stop of the program, takes both requests far past their
    // 10 seconds. Neither may fail in that frame, for an answer may be waiting unread.
    frame(60);
    isAwake = true;
    // A thread waiting on an atomic needn't notice the new value without being notified.
    isAwake.notify_all();
    EXPECT_EQ(settled(booked).body, "booked");
    // The grace is short: the silent request outlasts the booked answer, but must time out within
    // one more second.
    EXPECT_FALSE(silent.isDone());
    pass(1);
    ASSERT_TRUE(silent.isDone());
    EXPECT_EQ(silent.result().failure, WebFailure::TimedOut);
}

TEST_F(WebRequestTest, TokenEndsARequestByTheNextFrame)
{
    TinyServer server([](const QByteArray&) { return std::nullopt; });
    useBackend({server.address()});
    CancellationSource source;
    const Task<WebAnswer> task = send({.address = server.address(), .token = source.token()});
    frame();
    source.cancel();
    // Cancelling does nothing to the task by itself; the next frame ends it. Code that cancels is
    // therefore not interrupted by whoever awaits the task.
    EXPECT_FALSE(task.isDone());
    frame();
    ASSERT_TRUE(task.isDone());
    EXPECT_EQ(task.result().failure, WebFailure::Aborted);

    // The token is cancelled before sending, and still the task ends with the next frame and not
    // inside send().
    const Task<WebAnswer> late = send({.address = server.address(), .token = source.token()});
    EXPECT_FALSE(late.isDone());
    frame();
    ASSERT_TRUE(late.isDone());
    EXPECT_EQ(late.result().failure, WebFailure::Aborted);
    // Time goes on as soon as the thread has hung up.
    EXPECT_TRUE(settled(until([] { return Clock::holds() == 0; })));
}

// A kept connection that closes under a request makes curl repeat it: a purchase must never be made twice by that.
TEST_F(WebRequestTest, ChangesAreSentOnceOnAConnectionOfTheirOwn)
{
    // GET is answered and may keep its connection; other methods are hung up on, which is where a
    // silent repeat would show.
    TinyServer server(
        [](const QByteArray& request) { return request.startsWith("GET") ? TinyServer::ok("fine") : QByteArray(); });
    useBackend({server.address()});
    settled(send({.address = server.address()}));
    settled(send({.address = server.address()}));
    EXPECT_EQ(server.connections(), 1);
    for (const char* method : {"POST", "PUT", "DELETE"})
        EXPECT_EQ(settled(send({.method = method, .address = server.address()})).failure, WebFailure::Lost);
    // Two GETs and three changes. A repeated change would make it six or more.
    EXPECT_EQ(server.requests().size(), 5);
    // The GETs share one connection and the three changes open one each: 1 + 3.
    EXPECT_EQ(server.connections(), 4);
}

TEST_F(WebRequestTest, RedirectsKeepSecretsAndUploadsWithTheirHost)
{
    TinyServer other([](const QByteArray&) { return TinyServer::ok("there"); });
    // Filled in once the last server has its port. That server needs the guide's address and the
    // guide needs this one, so the guide's function reads it by reference when asked.
    QByteArray end;
    TinyServer guide([&](const QByteArray&) { return TinyServer::ok("", "302 Go", "Location: " + end + "\r\n"); });
    TinyServer server([&](const QByteArray& request) {
        const QByteArray target = request.split(' ').value(1);
        // Where a path leads. The last case serves both "/far" and "/keep", which differ in their
        // status.
        const QByteArray to = target == "/near"     ? QByteArray("end?x=1")
                              : target == "/there"  ? guide.address("/and-back")
                              : target == "/file"   ? QByteArray("file:///etc/passwd")
                              : target == "/plain"  ? QByteArray("http://example.com/")
                              : target == "/round"  ? QByteArray("/round")
                              : target == "/nobody" ? QByteArray("http://127.0.0.1:1/")
                                                    : other.address("/far");
        // 307 asks for the same method and body again at the new place; after a 302 a POST goes on
        // as a GET.
        return target.startsWith("/end")
                   ? TinyServer::ok("here")
                   : TinyServer::ok("", target == "/keep" ? "307 Go" : "302 Go", "Location: " + to + "\r\n");
    });
    end = server.address("/end");
    useBackend({server.address()});
    // Three kinds of header: Authorization stays with the host it was meant for, X-Kind goes along
    // anywhere, and backendHeaders are for the backend.
    WebRequest request{.headers = {{"Authorization", "own"}, {"X-Kind", "picture"}},
                       .backendHeaders = {{"mk-id", "7"}}};
    const auto get = [&](const QByteArray& target) {
        request.address = server.address(target);
        return settled(send(request));
    };
    WebAnswer answer = get("/near");
    EXPECT_EQ(answer.body, "here");
    // The relative "end?x=1" is resolved against "/near", and the answer names the address where
    // it ended.
    EXPECT_EQ(answer.address, server.address("/end?x=1"));
    EXPECT_EQ(headerLine(server.requests().last(), "mk-id"), "mk-id: 7");
    EXPECT_EQ(headerLine(server.requests().last(), "Authorization"), "Authorization: own");

    EXPECT_EQ(get("/far").body, "there");
    // The other server differs from the first in its port, and that is enough to lose both private
    // headers.
    EXPECT_EQ(headerLine(other.requests().last(), "mk-id"), "");
    EXPECT_EQ(headerLine(other.requests().last(), "Authorization"), "");
    EXPECT_EQ(headerLine(other.requests().last(), "X-Kind"), "X-Kind: picture");

    // Nor may another host send the player's own requests, whoever led there.
    for (const QByteArray& address : {guide.address(), server.address("/there")}) {
        // The first round starts at the guide, the second at the backend and passes through the
        // guide. Both end at the backend, and still its header must be missing there.
        request.address = address;
        EXPECT_EQ(settled(send(request)).body, "here");
        EXPECT_EQ(headerLine(server.requests().last(), "mk-id"), "") << address.toStdString();
    }
    // Once dropped on leaving the host, the header doesn't come back on returning to it.
    EXPECT_EQ(headerLine(server.requests().last(), "Authorization"), "");

    // "/round" leads to itself, so this also checks that the following of redirects comes to an
    // end.
    for (const char* target : {"/file", "/plain", "/round"})
        EXPECT_EQ(get(target).failure, WebFailure::Refused) << target;

    request.method = "POST";
    request.body = "secret";
    // Going on would hand the body to another host.
    EXPECT_EQ(get("/keep").failure, WebFailure::Refused);
    // Nobody listens at the new place, yet the result isn't NotConnected: that would tell the
    // caller that nothing had been sent, and the POST had reached the first server.
    EXPECT_EQ(get("/nobody").failure, WebFailure::Lost) << "the change itself has arrived";
    EXPECT_EQ(get("/near").body, "here");
    EXPECT_TRUE(server.requests().last().startsWith("GET /end"));
    EXPECT_FALSE(server.requests().last().contains("secret"));
}

TEST_F(WebRequestTest, AnswersTravelPackedAndCountUnpacked)
{
    const QByteArray text = QByteArray(100'000, 'x');
    // qCompress() puts four bytes of length before a zlib stream, and a zlib stream is what
    // "deflate" means in HTTP.
    const QByteArray packed = qCompress(text).mid(4);  // behind Qt's own length
    TinyServer server(
        [&](const QByteArray&) { return TinyServer::ok(packed, "200 OK", "Content-Encoding: deflate\r\n"); });
    useBackend({server.address()});
    const WebAnswer answer = settled(send({.address = server.address()}));
    // Compared inside EXPECT_TRUE so that a failure prints a size and not 100,000 characters.
    EXPECT_TRUE(answer.body == text) << answer.body.size();
    EXPECT_TRUE(headerLine(server.requests().last(), "Accept-Encoding").contains("gzip"));
    // The packed bytes are far below this limit; the unpacked text is one byte above it. Counting
    // what travels would let a small answer grow without bound.
    const WebAnswer tooLarge = settled(send({.address = server.address(), .maximumSize = text.size() - 1}));
    EXPECT_EQ(tooLarge.failure, WebFailure::TooLarge);
}

TEST_F(WebRequestTest, SavesAnAnswerButNotAnErrorToAFile)
{
    TinyServer server([](const QByteArray& request) {
        return request.contains("/missing") ? TinyServer::ok("{}", "404 Not Found") : TinyServer::ok("bundle");
    });
    useBackend({server.address()});
    const QTemporaryDir folder;
    const QString path = folder.filePath(QStringLiteral("file"));
    // The error's body is handed over in the answer even though a file was asked for, and no file
    // appears.
    EXPECT_EQ(settled(send({.address = server.address("/missing"), .saveTo = path})).body, "{}");
    EXPECT_TRUE(QDir(folder.path()).isEmpty());
    // What went to the file isn't in the answer as well.
    EXPECT_EQ(settled(send({.address = server.address("/there"), .saveTo = path})).body, "");
    QFile file(path);
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    EXPECT_EQ(file.readAll(), "bundle");
}

TEST_F(WebRequestTest, NamesBelowLocalhostReachTheLoopback)
{
    TinyServer server([](const QByteArray&) { return TinyServer::ok("mine"); });
    const QByteArray address = "http://venues.localhost:" + QByteArray::number(server.port()) + "/";
    useBackend({address});
    EXPECT_EQ(settled(send({.address = address})).body, "mine");
}

TEST_F(WebRequestTest, ACertificateCountsOnlyWhenATrustedAuthorityVouchesForIt)
{
    const QTemporaryDir folder;
    const QString key = folder.filePath(QStringLiteral("key"));
    const QString certificate = folder.filePath(QStringLiteral("certificate"));
    const auto run = [](QProcess& process, const QString& arguments) {
        process.start(QStringLiteral("openssl"), arguments.split(u' '));
    };
    QProcess make;
    // The certificate is self-signed, so it can serve as its own authority further down. The
    // alternative name has to match the host in the addresses.
    run(make, QStringLiteral("req -x509 -newkey ec -pkeyopt ec_paramgen_curve:prime256v1 -nodes -subj /CN=localhost "
                             "-addext subjectAltName=DNS:localhost -keyout %1 -out %2")
                  .arg(key, certificate));
    ASSERT_TRUE(make.waitForFinished());
    // Whole answers, which the server sends as they are.
    const auto write = [&](const char* name, const QByteArray& answer) {
        QFile file(folder.filePath(QLatin1String(name)));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(answer) == answer.size());
    };
    write("end", TinyServer::ok("here"));
    write("balanced", TinyServer::ok("", "302 Go", "Location: http://localhost/end\r\n"));
    write("away", TinyServer::ok("", "302 Go", "Location: http://example.com/end\r\n"));
    QProcess server;
    server.setWorkingDirectory(folder.path());
    // Port 0 lets the system choose a free one, which the server then prints.
    run(server, QStringLiteral("s_server -accept 127.0.0.1:0 -HTTP -key %1 -cert %2").arg(key, certificate));
    QByteArray printed;
    // Output may come in pieces, so reading goes on until the line with ACCEPT is complete; half a
    // line could cut the port short.
    while (!printed.contains("ACCEPT") || !printed.endsWith('\n')) {
        ASSERT_TRUE(server.waitForReadyRead()) << printed.toStdString();
        printed += server.readAll();
    }
    const QByteArray port = printed.mid(printed.lastIndexOf(':') + 1).trimmed();
    const WebAnswer answer = settled(send({.method = "POST", .address = "https://localhost:" + port + "/"}));
    // The POST fails as NotConnected: the certificate is checked before the request goes out.
    EXPECT_EQ(answer.failure, WebFailure::NotConnected);
    EXPECT_TRUE(answer.failureText.contains(QStringLiteral("certificate"))) << answer.failureText.toStdString();

    QFile authority(certificate);
    ASSERT_TRUE(authority.open(QIODevice::ReadOnly));
    WebRequests::instance().trust(authority.readAll());
    const auto get = [&](const char* target) {
        return settled(send({.address = "https://localhost:" + port + target}));
    };
    const WebAnswer trusted = get("/end");
    EXPECT_EQ(trusted.status, 200) << trusted.failureText.toStdString();

    // The server behind a balancer that ends https knows only http.
    const WebAnswer balanced = get("/balanced");
    EXPECT_EQ(balanced.body, "here") << balanced.failureText.toStdString();
    // The redirect named http and no port. For the same host the client stays on https and keeps
    // the port it came by.
    EXPECT_EQ(balanced.address, "https://localhost:" + port + "/end");
    EXPECT_EQ(get("/away").failure, WebFailure::Refused);
    // The fixture doesn't reset the trusted authorities, so it is done here. An ASSERT after
    // trust() would skip this line on failure.
    WebRequests::instance().trust({});
    server.kill();
    server.waitForFinished();
}

TEST(WebRulesTest, DecideBySchemeAndHost)
{
    WebRules loopback;
    // An empty entry among the addresses must not spoil the others.
    loopback.setBackend({"http://venues.localhost:9000/v1", "", "http://127.0.0.1:9001"});
    WebRules deployed;
    deployed.setBackend({"https://api.example.com/v1"});
    const struct {
        const char* address;
        bool whileOnLoopback;
        bool whileDeployed;
    } cases[] = {
        {"https://pictures.example.com/a.png", true, true},
        {"http://pictures.example.com/a.png", false, false},
        {"http://localhost:1/", true, false},
        {"http://[::1]:1/", true, false},
        {"http://2130706433/", true, false},  // 127.0.0.1 as one number
        {"http://127.0.0.1.example.com/", false, false},
        {"http://localhost.example.com/", false, false},
        {"http://localhost@example.com/", false, false},
        {"http://example.com\\@localhost/", false, false},
        {"https:///example.com/", false, false},
        {"https:/example.com/?x=://y", false, false},
        {"ftp://localhost/", false, false},
        {"/a.png", false, false},
        {"", false, false},
    };
    for (const auto& [address, whileOnLoopback, whileDeployed] : cases) {
        EXPECT_EQ(loopback.mayFetch(address), whileOnLoopback) << address;
        EXPECT_EQ(deployed.mayFetch(address), whileDeployed) << address;
    }
    // Case, the default port 443 and the path make no difference; another port or scheme does.
    EXPECT_TRUE(deployed.isBackend("https://API.example.com:443/other"));
    EXPECT_FALSE(deployed.isBackend("https://api.example.com:444/v1"));
    EXPECT_FALSE(deployed.isBackend("http://api.example.com/v1"));
}

}  // namespace
