/*
 * Hands addresses and mails to the system, fills the clipboard and ends the program, and records
 * what was opened and shared. open() checks and records an address, share() builds a mail of its
 * own, and both end in handOver(), which publishes the address if no program took it. quit() only
 * begins a wait for the key store; the application is told to quit after that.
 */
#include "engine/device/outside.h"

#include "engine/async/clock.h"
#include "engine/async/waits.h"
#include "engine/device/fake_service.h"
#include "engine/device/key_store.h"
#include "engine/device/platform.h"

#include <QClipboard>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QUrl>

namespace Engine {
namespace {

// Those of a headless run: mail, browser and the like.
FakeService programs("programs");

bool isOpenable(const QString& address)
{
    const QUrl url(address, QUrl::StrictMode);
    if (!url.isValid())
        return false;
    const QString scheme = url.scheme();
    // The recipient of a mail stands in the path, so a mail without one is refused here. The mails
    // of share() have none and go straight to handOver().
    if (scheme == QLatin1String("mailto"))
        return !url.path().isEmpty();
    return (scheme == QLatin1String("https") || scheme == QLatin1String("http")) && !url.host().isEmpty();
}

// Else a sign-out would not last.
Task<> quitWhenKept()
{
    const auto deadline = Clock::instance().steady() + std::chrono::seconds(3);
    // The deadline keeps a store that never finishes from holding the program open for more than
    // about three seconds.
    co_await until(
        [deadline] { return KeyStore::instance().isKept().value() || Clock::instance().steady() > deadline; });
    // Queued, so that the running frame ends first.
    QMetaObject::invokeMethod(qApp, &QCoreApplication::quit, Qt::QueuedConnection);
}

}  // namespace

Outside& Outside::instance()
{
    static Outside* const outside = new Outside;
    return *outside;
}

bool Outside::open(const QString& address)
{
    if (!isOpenable(address) && !m_storeLinks.contains(address)) {
        qWarning("An address that may not be opened was ignored");
        return false;
    }
    m_opened += address;
    return handOver(QUrl(address));
}

bool Outside::handOver(const QUrl& address)
{
    // Qt hands it to the system's opener as one argument.
    const bool isOpened = Platform::instance().headless ? !programs.isAbsent() : QDesktopServices::openUrl(address);
    if (!isOpened)
        m_unopened.publish(address.toString());
    return isOpened;
}

void Outside::share(const QString& title, const QString& text)
{
    m_shared = text;
    // Encoding keeps a title or text from starting another field of the mail: "A & B" becomes
    // "A%20%26%20B".
    const QByteArray mail =
        "mailto:?subject=" + QUrl::toPercentEncoding(title) + "&body=" + QUrl::toPercentEncoding(text);
    handOver(QUrl::fromEncoded(mail));
}

void Outside::copy(const QString& text) { QGuiApplication::clipboard()->setText(text); }

void Outside::quit()
{
    // Only the first call begins the wait; later ones find the flag set, until reset() clears it.
    if (!std::exchange(m_quitting, true))
        quitWhenKept();
}

void Outside::reset()
{
    m_storeLinks.clear();
    m_opened.clear();
    m_shared.clear();
    m_quitting = false;
}

}  // namespace Engine
