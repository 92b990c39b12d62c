#pragma once
#include <QByteArray>

namespace Engine {

// The shortest text that reads back to the same value, with at least one decimal place: "1.0", "0.1", "1.5e+20".
QByteArray shortestDecimal(double value);
QByteArray shortestDecimal(float value);

}  // namespace Engine
