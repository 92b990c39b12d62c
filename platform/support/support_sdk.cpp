/*
 * Builds the web addresses of the desk's pages and opens them outside the game, and sends tickets
 * and the SDK's own start through one fake service. Both wait for its response in a coroutine; a
 * ticket ends in the shared list and a callback, the start in a status property.
 */
#include "platform/support/support_sdk.h"

#include "engine/device/fake_service.h"
#include "engine/device/outside.h"

#include <QUrl>

namespace Platform {

namespace {

Engine::FakeService support("support");

// The parameters are taken by value because the coroutine outlives its caller's arguments;
// references could dangle after the wait.
Engine::Task<> answer(SupportSdk::Ticket ticket, std::function<void(bool)> completed)
{
    const bool received = co_await support.respond() == Engine::FakeService::Response::Done;
    // The ticket is stored before the callback runs, so the callback already finds it in the list.
    if (received)
        SupportSdk::Tickets() += ticket;
    if (completed)
        completed(received);
}

}  // namespace

void SupportInterface::open(const QString& page) const
{
    Engine::Outside::instance().open(m_address + QStringLiteral("/hc/") + HelpCentreLocale + page);
}

void SupportInterface::ShowNewTicket(const QString& tag) const
{
    // The member list stays as it is. With tags a and b and the argument c, the query becomes
    // "a%2Cb%2Cc".
    const QStringList tags = TicketTags + QStringList(tag);
    open(QStringLiteral("/requests/new?tags=") + QString::fromLatin1(QUrl::toPercentEncoding(tags.join(u','))));
}

void SupportInterface::SendTicket(const QString& tags, const QString& message,
                                  const std::function<void(bool)>& completed) const
{
    answer({tags, message, InvisibleFields}, completed);
}

SupportSdk::SupportSdk(const Settings& given) : settings(given), m_interface(given.SupportUrl) { initialise(); }

Engine::Task<> SupportSdk::initialise()
{
    InitialisationStatus = Status::InProgress;
    const bool ready = co_await support.respond() == Engine::FakeService::Response::Done;
    InitialisationStatus = ready ? Status::Initialised : Status::Failed;
}

// The status plays no part here: the interface is there even while the start is in progress or
// after it failed. The pointer is to a member, so it must not outlive this object.
SupportInterface* SupportSdk::Interface() { return support.isAbsent() ? nullptr : &m_interface; }

QList<SupportSdk::Ticket>& SupportSdk::Tickets()
{
    static QList<Ticket> received;
    return received;
}

}  // namespace Platform
