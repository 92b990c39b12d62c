#pragma once
#include "engine/async/task.h"
#include "engine/reactive/stream.h"

#include <QString>
#include <QStringList>

namespace Engine {

// In place of a service that only phones have (adverts, push messages, sign-in). Each service has one small interface;
// the fake behind it holds one of these and asks it before it answers:
//
//     static FakeService adverts("adverts");                   // at namespace scope: orders reach it before start-up
//
//     Task<bool> Adverts::load()
//     {
//         if (co_await adverts.respond() != FakeService::Response::Done)
//             co_return false;
//         ...
//     }
//
// Left alone it is ready, so that nothing ever hangs. Tests call set(); scripts say `sdk adverts late 5`.
class FakeService {
public:
    enum class Manner { Ready, Late, Failing, Absent };
    enum class Response { Done, Failed, Absent };

    explicit FakeService(const QString& name);
    ~FakeService();
    FakeService(const FakeService&) = delete;
    FakeService& operator=(const FakeService&) = delete;

    const QString& name() const { return m_name; }
    Manner manner() const { return m_manner; }
    bool isAbsent() const { return m_manner == Manner::Absent; }
    // Published at each change; late() holds the seconds.
    Stream<Manner> changes() const { return m_changes; }
    double late() const { return m_late; }
    void set(Manner manner, double seconds = 0);

    // Ends in the next frame, or when a late service has made up its mind. The manner at that time decides.
    Task<Response> respond();

    static FakeService* find(const QString& name);
    // "NAME ready", "NAME late SECONDS", "NAME fail" or "NAME absent". Answers what was wrong, or nothing.
    static QString order(const QStringList& words);
    // All of them are ready again.
    static void resetAll();

private:
    QString m_name;
    Manner m_manner = Manner::Ready;
    double m_late = 0;
    Subject<Manner> m_changes;
};

}  // namespace Engine
