#pragma once
#include "engine/async/task.h"
#include "engine/web/web_request.h"
#include "sandbox/sandbox_server.h"
#include "tests/support/loop.h"

#include <QThread>

namespace TestSupport {

// A test against the sandbox, both on one clock that moves by hand. Time stands still while a request is on its way
// that the sandbox does not hold back on purpose, so that nothing depends on the machine's speed.
class BackendTest : public LoopTest {
protected:
    // The bundles of that folder are served.
    explicit BackendTest(const QString& bundleFolder = {}) : backend(options(bundleFolder))
    {
        QList<QByteArray> addresses;
        for (const QString& address : backend.addresses())
            addresses += address.toUtf8();
        Engine::WebRequests::instance().rules().setBackend(addresses);
    }
    ~BackendTest() override { Engine::WebRequests::instance().stop(); }

    // One frame; the clocks move when nothing is on its way.
    void step()
    {
        auto& web = Engine::WebRequests::instance();
        web.releaseTime(web.underWay() > 0 && backend.heldRequests() >= web.underWay());
        if (Engine::Clock::holds() > 0) {
            QThread::yieldCurrentThread();
            frame(0);
            return;
        }
        backend.advance(1.0 / 60);
        m_time += 1.0 / 60;
        frame();
    }
    // Frames until the task is done, at most `seconds` of the client's time.
    template <class T>
    bool finish(const Engine::Task<T>& task, double seconds = 120)
    {
        for (const double end = m_time + seconds; !task.isDone() && m_time < end;)
            step();
        return task.isDone();
    }
    void pass(double seconds)
    {
        for (const double end = m_time + seconds - 1e-6; m_time < end;)
            step();
    }
    // From now on the sandbox answers this call so.
    void answer(const QByteArray& method, const char* service, const char* path, const QByteArray& json)
    {
        backend.route(method, service, path,
                      [json](const auto&) { return Sandbox::Answer::bytes(json, "application/json"); });
    }
    // Seconds of the client's time since the test began.
    double time() const { return m_time; }

    Sandbox::Server backend;

private:
    static Sandbox::Server::Options options(const QString& bundleFolder)
    {
        Sandbox::Server::Options options;
        options.bundleFolder = bundleFolder;
        options.now = Engine::DateTime::fromTicks(START_TICKS, Engine::DateKind::Utc);
        return options;
    }
    double m_time = 0;
};

}  // namespace TestSupport
