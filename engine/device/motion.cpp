#include "engine/device/motion.h"

#include "engine/async/main_loop.h"

#include <QAccelerometer>

namespace Engine {

Motion& Motion::instance()
{
    static Motion* const motion = new Motion;
    return *motion;
}

void Motion::shake()
{
    setAcceleration(AT_REST + QVector3D(4, 0, 0));
    MainLoop::instance().after(0.25, [this] { setAcceleration(AT_REST); });
}

void Motion::followSensor()
{
    if (QSensor::defaultSensorForType(QAccelerometer::sensorType).isEmpty())
        return;
    auto* sensor = new QAccelerometer(qApp);
    QObject::connect(sensor, &QSensor::readingChanged, sensor, [this, sensor] {
        constexpr float GRAVITY = 9.80665F;
        const QAccelerometerReading* reading = sensor->reading();
        // Qt reports the force that holds the device up, the game the pull that it feels.
        setAcceleration(QVector3D(float(reading->x()), float(reading->y()), float(reading->z())) / -GRAVITY);
    });
    sensor->start();
}

}  // namespace Engine
