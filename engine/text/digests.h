#pragma once
#include <QByteArray>
#include <QString>

namespace Engine {

// As lower-case hexadecimal digits.
QString sha256(QByteArrayView data);
QString md5(QByteArrayView data);

// A random identifier (version 4): 36 characters, lower case, with hyphens.
QString newUuid();
// Random bytes that nobody can guess, as lower-case hexadecimal digits.
QString randomHex(int bytes);

}  // namespace Engine
