#include "engine/device/positioning.h"

#include "engine/async/waits.h"

#include <QCoreApplication>
#include <QGeoPositionInfoSource>

namespace Engine {

Positioning& Positioning::instance()
{
    static Positioning* const positioning = new Positioning;
    return *positioning;
}

void Positioning::start()
{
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

Task<PositionPermission> Positioning::askPermission()
{
    co_await nextFrame();
    if (m_permission != PositionPermission::Granted && m_permission != PositionPermission::RefusedForGood)
        m_permission = m_answer;
    co_return m_permission;
}

void Positioning::openSettings() { ++m_settingsOpened; }

void Positioning::moveTo(double latitude, double longitude)
{
    report({latitude, longitude, m_place.provider, m_place.isMocked});
}

void Positioning::report(const PositionFix& fix)
{
    m_place = fix;
    sendLater();
}

void Positioning::sendLater()
{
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
        MainLoop::instance().post([this] { isEnabled = true; });
        m_permission = PositionPermission::Granted;
        report({info.coordinate().latitude(), info.coordinate().longitude(), m_receiver->sourceName(), false});
    });
    QObject::connect(receiver, &Source::errorOccurred, receiver, [this](Source::Error error) {
        MainLoop::instance().post([this, error] {
            if (error == Source::AccessError) {
                // The receiver asks the player when it is started, so the next start must reach it.
                stop();
                m_permission = PositionPermission::Refused;
                m_refusals.publish(m_permission);
            } else if (error == Source::ClosedError || error == Source::NoError) {
                isEnabled = error == Source::NoError;
            }
        });
    });
    if (m_running)
        receiver->startUpdates();
}

void Positioning::reset()
{
    stop();
    delete std::exchange(m_receiver, nullptr);
    m_place = {48.85831, 2.294475, QStringLiteral("fixed")};
    m_permission = PositionPermission::NotAsked;
    m_answer = PositionPermission::Granted;
    m_settingsOpened = 0;
    isEnabled = true;
}

}  // namespace Engine
