/*
 * Plays the link service inside the program. GetShortLink invents a short address and remembers
 * its target; Open posts an address to the main loop, where deliver looks up the target and raises
 * DynamicLinkReceived. Until StartListening is called, addresses are collected instead, so
 * handlers should be added first.
 */
#include "platform/links/dynamic_link_sdk.h"

#include "engine/async/main_loop.h"
#include "engine/device/fake_service.h"
#include "engine/script/script_facts.h"

#include <QCryptographicHash>

namespace Platform {

namespace {

Engine::FakeService links("links");

// Characters behind the domain.
int pathLength(DynamicLinkSdk::PathLength length) { return length == DynamicLinkSdk::PathLength::Short ? 4 : 17; }

}  // namespace

DynamicLinkSdk& DynamicLinkSdk::Instance()
{
    static DynamicLinkSdk sdk;
    return sdk;
}

Engine::Task<DynamicLinkSdk::ShortLink> DynamicLinkSdk::GetShortLink(Components components, PathLength length)
{
    if (co_await links.respond() != Engine::FakeService::Response::Done)
        throw Engine::Error(QStringLiteral("The link service made no short link"));
    // The path is cut from the hash of the link, so the same link, domain and length give the same
    // address.
    const QByteArray sum = QCryptographicHash::hash(components.Link.toUtf8(), QCryptographicHash::Sha256).toHex();
    ShortLink made{components.DomainUriPrefix + u'/' + QString::fromLatin1(sum.left(pathLength(length))), {}};
    if (components.IosBundleId.isEmpty() || components.AndroidPackageName.isEmpty())
        made.Warnings += QStringLiteral("The link names no application for one of the systems");
    m_targets[made.Url] = components.Link;
    co_return made;
}

void DynamicLinkSdk::Open(const QString& address)
{
    // The address is captured by value because the posted call runs after the caller's reference
    // may be gone.
    Engine::MainLoop::instance().post([this, address] { deliver(address); });
}

void DynamicLinkSdk::deliver(const QString& address)
{
    // An address that wasn't shortened in this run has no target and is passed on as it is.
    if (m_isHeard)
        DynamicLinkReceived.raise(m_targets.value(address, address));
    else
        m_waiting += address;
}

void DynamicLinkSdk::StartListening()
{
    // The flag must be set before the waiting addresses are posted again, or deliver would put
    // them back.
    m_isHeard = true;
    for (const QString& address : std::exchange(m_waiting, {}))
        Open(address);
}

void DynamicLinkSdk::AddOrders()
{
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("device link"), [](const QStringList& words) {
        if (words.size() != 1)
            return QStringLiteral("say the link's address");
        Instance().Open(words[0]);
        return QString();
    });
}

}  // namespace Platform
