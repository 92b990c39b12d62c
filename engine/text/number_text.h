#pragma once
#include <QByteArray>
#include <QString>

#include <optional>
#include <string_view>

// Numbers as text that does not depend on the device's culture.
namespace Engine {

// The shortest text that reads back to the same value, with at least one decimal place: "1.0", "0.1", "1.5e+20".
QByteArray shortestDecimal(double value);
QByteArray shortestDecimal(float value);

// What people and logs read: at most 15 digits, of a 32-bit value at most 7; an exponent only where they do not
// suffice: "1", "0.1", "1.5E+20".
QString generalDecimal(double value);
QString generalDecimal(float value);

// A finite number in digits, with or without an exponent; nothing for anything else. In place of std::from_chars, which
// reads only whole numbers on phones.
std::optional<double> parseDecimal(std::string_view text);

// For addresses: a point, and never an exponent.
QString plainDecimal(double value);

}  // namespace Engine
