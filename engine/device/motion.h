#pragma once
#include <QVector3D>

namespace Engine {

// The accelerometer, in multiples of the earth's gravity. A device without one rests upright.
class Motion {
public:
    static Motion& instance();

    QVector3D acceleration() const { return m_acceleration; }
    void setAcceleration(const QVector3D& value) { m_acceleration = value; }
    // What a hand does with a phone, for a quarter of a second.
    void shake();
    // Reads the device's sensor, if it has one.
    void followSensor();

private:
    Motion() = default;
    static constexpr QVector3D AT_REST{0, -1, 0};
    QVector3D m_acceleration = AT_REST;
};

}  // namespace Engine
