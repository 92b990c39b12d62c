/*
 * Prints Qt's texts in Google Test's messages, with a null string told apart from an empty one.
 */
#pragma once
#include <QByteArray>
#include <QString>
#include <QStringList>

#include <ostream>

// Lets a failing comparison show its texts.
inline void PrintTo(const QString& text, std::ostream* out)
{
    *out << (text.isNull() ? "(null)" : '"' + text.toStdString() + '"');
}
inline void PrintTo(const QByteArray& text, std::ostream* out) { *out << '"' << text.constData() << '"'; }
// A list of a and b prints as [a | b], without quotes.
inline void PrintTo(const QStringList& texts, std::ostream* out)
{
    *out << '[' << texts.join(QStringLiteral(" | ")).toStdString() << ']';
}
