/*
 * Keeps named objects whose answers can be steered by words, found through one map. order() reads
 * the words and hands them to set(), which stores the manner and publishes it. respond() looks at
 * the stored manner again after its wait, so an order given meanwhile still decides the answer.
 */
#include "engine/device/stand_in.h"

#include "engine/async/clock.h"
#include "engine/async/waits.h"

#include <map>

namespace Engine {
namespace {

std::map<QString, StandIn*>& all()
{
    // Never deleted, so objects of static lifetime can register before main and still take
    // themselves out at exit.
    static auto* const standIns = new std::map<QString, StandIn*>;
    return *standIns;
}

}  // namespace

StandIn::StandIn(const QString& name) : m_name(name) { all()[name] = this; }

StandIn::~StandIn()
{
    const auto found = all().find(m_name);
    // A later object of the same name may have taken the entry over; it must stay when the earlier
    // one goes.
    if (found != all().end() && found->second == this)
        all().erase(found);
}

void StandIn::set(Manner manner, double seconds)
{
    m_manner = manner;
    m_late = seconds;
    m_changes.publish(manner);
}

Task<StandIn::Response> StandIn::respond()
{
    co_await nextFrame();
    const auto asked = Clock::instance().steady();
    // With late 2.5, asked at 10.0, this ends at the first check from 12.5 on with Done; an order
    // to fail at 11 ends it sooner with Failed.
    co_await until([this, asked] {
        return m_manner != Manner::Late || Clock::instance().steady() - asked >= std::chrono::duration<double>(m_late);
    });
    co_return m_manner == Manner::Failing ? Response::Failed
    : m_manner == Manner::Absent          ? Response::Absent
                                          : Response::Done;
}

StandIn* StandIn::find(const QString& name)
{
    const auto found = all().find(name);
    return found == all().end() ? nullptr : found->second;
}

QString StandIn::order(const QStringList& words)
{
    StandIn* const target = find(words.value(0));
    if (!target) {
        QStringList names;
        for (const auto& [name, standIn] : all())
            names += name;
        return QStringLiteral("there is no '%1', only: %2").arg(words.value(0), names.join(QStringLiteral(", ")));
    }
    const QString manner = words.value(1);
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

void StandIn::resetAll()
{
    for (const auto& [name, standIn] : all())
        standIn->set(Manner::Ready);
}

}  // namespace Engine
