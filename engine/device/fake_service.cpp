/*
 * Keeps a register of fake services by name and lets tests and scripts choose how each one
 * answers. A service enters itself when it is made; order() finds it there, parses the words and
 * calls set(). respond() doesn't fix the manner when it is asked but reads it while it waits and
 * again at the end, so a set() in between changes the answer.
 */
#include "engine/device/fake_service.h"

#include "engine/async/clock.h"
#include "engine/async/waits.h"

#include <map>

namespace Engine {
namespace {

// Made at first use and never destroyed, so services at namespace scope can enter and leave it
// whatever the order in which such objects are made and destroyed.
std::map<QString, FakeService*>& all()
{
    static auto* const services = new std::map<QString, FakeService*>;
    return *services;
}

}  // namespace

FakeService::FakeService(const QString& name) : m_name(name) { all()[name] = this; }

FakeService::~FakeService()
{
    // A later service of the same name has taken over the entry, and the end of the earlier one
    // must not remove it.
    const auto found = all().find(m_name);
    if (found != all().end() && found->second == this)
        all().erase(found);
}

void FakeService::set(Manner manner, double seconds)
{
    m_manner = manner;
    m_late = seconds;
    // Published last, so that a listener that asks for late() gets the new seconds.
    m_changes.publish(manner);
}

Task<FakeService::Response> FakeService::respond()
{
    co_await nextFrame();
    const auto asked = Clock::instance().steady();
    // With `late 5`, asked at second 10, this ends at 15, or sooner if the manner changes to
    // another. The service must outlive the wait, which reads its fields.
    co_await until([this, asked] {
        return m_manner != Manner::Late || Clock::instance().steady() - asked >= std::chrono::duration<double>(m_late);
    });
    co_return m_manner == Manner::Failing ? Response::Failed
    : m_manner == Manner::Absent          ? Response::Absent
                                          : Response::Done;
}

FakeService* FakeService::find(const QString& name)
{
    const auto found = all().find(name);
    return found == all().end() ? nullptr : found->second;
}

QString FakeService::order(const QStringList& words)
{
    FakeService* const target = find(words.value(0));
    if (!target) {
        QStringList names;
        for (const auto& [name, service] : all())
            names += name;
        return QStringLiteral("there is no '%1', only: %2").arg(words.value(0), names.join(QStringLiteral(", ")));
    }
    const QString manner = words.value(1);
    // Serves as the check of the word count, too: `ready` must stand alone after the name, while
    // for `late` the result of the number's parsing replaces it, and a missing number fails.
    bool isNumber = words.size() == 2;
    double seconds = 0;
    if (manner == QLatin1String("late"))
        seconds = words.value(2).toDouble(&isNumber);
    static const QHash<QString, Manner> manners{{QStringLiteral("ready"), Manner::Ready},
                                                {QStringLiteral("late"), Manner::Late},
                                                {QStringLiteral("fail"), Manner::Failing},
                                                {QStringLiteral("absent"), Manner::Absent}};
    if (!isNumber || !manners.contains(manner))
        return QStringLiteral("say ready, late SECONDS, fail or absent");
    target->set(manners[manner], seconds);
    return {};
}

void FakeService::resetAll()
{
    for (const auto& [name, service] : all())
        service->set(Manner::Ready);
}

}  // namespace Engine
