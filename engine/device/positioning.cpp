/*
 * Reports where the device is, either from a place set by hand or from a receiver that follow()
 * connects. Both ways meet in report(), which stores the fix and lets sendLater() publish it
 * through the main loop, if positioning is running and enabled by then. Permission is kept apart
 * from this: askPermission() asks the system through the receiver, or takes the prepared answer
 * when there is none.
 */
#include "engine/device/positioning.h"

#include "engine/async/waits.h"
#include "engine/device/foreground.h"

#include <QCoreApplication>
#include <QGeoPositionInfoSource>
#if QT_VERSION >= QT_VERSION_CHECK(6, 6, 0)
#include <QPermissions>
#endif

namespace Engine {

Positioning& Positioning::instance()
{
    static Positioning* const positioning = new Positioning;
    return *positioning;
}

void Positioning::start()
{
    // A repeated start sends no further fix.
    if (m_running)
        return;
    m_running = true;
    if (m_receiver)
        m_receiver->startUpdates();
    else
        sendLater();
}

void Positioning::stop()
{
    m_running = false;
    if (m_receiver)
        m_receiver->stopUpdates();
}

// Whether the player lets the game have it. Qt asks him in its own name up to 6.5, whenever a receiver is started.
Task<bool> Positioning::askForReceiver() const
{
#if QT_VERSION >= QT_VERSION_CHECK(6, 6, 0) && QT_CONFIG(permissions)
    QLocationPermission permission;
    permission.setAccuracy(QLocationPermission::Precise);
    TaskSource<bool> answer;
    // The system's answer can come at any moment, so it is posted and the waiting task goes on
    // from the main loop.
    qApp->requestPermission(permission, qApp, [answer](const QPermission& asked) {
        MainLoop::instance().post(
            [answer, isGranted = asked.status() == Qt::PermissionStatus::Granted] { answer.set(isGranted); });
    });
    co_return co_await answer.task();
#else
    // Only a refusal that the receiver reports at once counts here; a later one arrives at the
    // error handler in follow().
    m_receiver->startUpdates();
    co_return m_receiver->error() != QGeoPositionInfoSource::AccessError;
#endif
}

Task<PositionPermission> Positioning::askPermission()
{
    using enum PositionPermission;
    // Waiting first makes even an answer that is already known arrive in a later frame.
    co_await nextFrame();
    // With a receiver the question is put again even after RefusedForGood, so a permission granted
    // meanwhile is noticed.
    if (m_permission == Granted || (m_permission == RefusedForGood && !m_receiver))
        co_return m_permission;
    // Without a receiver the prepared answer is taken once the sheet was shown. With one, a first
    // refusal leads from NotAsked to Refused and the next one to RefusedForGood.
    if (!m_receiver) {
        co_await Foreground::showSheet();
        m_permission = m_answer;
    } else if (co_await askForReceiver()) {
        m_permission = Granted;
    } else {
        // The system doesn't say so, but asks nobody a third time.
        m_permission = m_permission == NotAsked ? Refused : RefusedForGood;
    }
    co_return m_permission;
}

void Positioning::openSettings() { ++m_settingsOpened; }

void Positioning::moveTo(double latitude, double longitude)
{
    // Only the coordinates change; the provider and the mock mark of the former place stay.
    report({latitude, longitude, m_place.provider, m_place.isMocked});
}

void Positioning::report(const PositionFix& fix)
{
    m_place = fix;
    sendLater();
}

void Positioning::sendLater()
{
    // Running, switch and place are read when the posted call runs. A stop() in between holds the
    // fix back, and two moves in between publish the second place twice. Handlers get a copy,
    // since one of them may report a new place.
    MainLoop::instance().post([this] {
        if (m_running && isEnabled.value())
            m_fixes.publish(PositionFix(m_place));
    });
}

void Positioning::followReceiver() { follow(QGeoPositionInfoSource::createDefaultSource(qApp)); }

void Positioning::follow(QGeoPositionInfoSource* receiver)
{
    m_receiver = receiver;
    // The set place must never pass for a phone's own.
    if (!receiver) {
        isEnabled = false;
        return;
    }
    using Source = QGeoPositionInfoSource;
    QObject::connect(receiver, &Source::positionUpdated, receiver, [this](const QGeoPositionInfo& info) {
        if (!info.coordinate().isValid())
            return;
        // Posted ahead of the fix that report() posts below, which is published only if the switch
        // is on.
        MainLoop::instance().post([this] { isEnabled = true; });
        m_permission = PositionPermission::Granted;
        report({info.coordinate().latitude(), info.coordinate().longitude(), m_receiver->sourceName(), false});
    });
    QObject::connect(receiver, &Source::errorOccurred, receiver, [this](Source::Error error) {
        MainLoop::instance().post([this, error] {
            // A refusal matters only while fixes are wanted. It stops first, so whoever hears of
            // it already finds isRunning() false.
            if (error == Source::AccessError && m_running) {
                stop();
                m_permission = PositionPermission::Refused;
                m_refusals.publish(m_permission);
            } else if (error == Source::ClosedError || error == Source::NoError) {
                // A closed receiver turns the switch off and NoError turns it on; other errors,
                // such as a timeout, leave it alone.
                isEnabled = error == Source::NoError;
            }
        });
    });
    // Makes up for a start() that came before there was a receiver.
    if (m_running)
        receiver->startUpdates();
}

void Positioning::reset()
{
    stop();
    // Comes after stop(), which still uses the receiver. Its connections end with it.
    delete std::exchange(m_receiver, nullptr);
    m_place = {48.85831, 2.294475, QStringLiteral("fixed")};
    m_permission = PositionPermission::NotAsked;
    m_answer = PositionPermission::Granted;
    m_settingsOpened = 0;
    isEnabled = true;
}

}  // namespace Engine
