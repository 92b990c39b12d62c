#pragma once
#include <QString>

namespace Engine {

// Makes a text safe as one segment of a path or one value of a query: letters, digits, "-", "_", "~" and "." stay, a
// text of dots alone does not.
QString percentEncoded(const QString& text);

// The host in lower case; empty for what is no absolute address.
QString hostOf(const QString& address);

}  // namespace Engine
