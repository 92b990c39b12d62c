#pragma once
#include <QByteArray>
#include <QString>

#include <ostream>

// Lets a failing comparison show its texts.
inline void PrintTo(const QString& text, std::ostream* out)
{
    *out << (text.isNull() ? "(null)" : '"' + text.toStdString() + '"');
}
inline void PrintTo(const QByteArray& text, std::ostream* out) { *out << '"' << text.constData() << '"'; }
