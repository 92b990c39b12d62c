#include "positioning.h"

#include "waits.h"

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

bool Positioning::followReceiver()
{
    m_receiver = QGeoPositionInfoSource::createDefaultSource(qApp);
    if (!m_receiver)
        return false;
    using Source = QGeoPositionInfoSource;
    QObject::connect(m_receiver, &Source::positionUpdated, m_receiver, [this](const QGeoPositionInfo& info) {
        report({info.coordinate().latitude(), info.coordinate().longitude(), m_receiver->sourceName(), false});
    });
    QObject::connect(m_receiver, &Source::errorOccurred, m_receiver, [this](Source::Error error) {
        if (error == Source::AccessError)
            setPermission(PositionPermission::Refused);
        else if (error == Source::ClosedError)
            MainLoop::instance().post([this] { isEnabled = false; });
    });
    if (m_running)
        m_receiver->startUpdates();
    return true;
}

void Positioning::reset()
{
    stop();
    m_place = {48.85831, 2.294475, QStringLiteral("fixed")};
    m_permission = PositionPermission::NotAsked;
    m_answer = PositionPermission::Granted;
    m_settingsOpened = 0;
    isEnabled = true;
}

}  // namespace Engine
