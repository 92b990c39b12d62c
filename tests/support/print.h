/*
 * Prints Qt's texts in Google Test's messages. The overloads stand in the global namespace, beside
 * Qt's types, where argument-dependent lookup finds them.
 */
#pragma once
#include <QByteArray>
#include <QString>
#include <QStringList>

#include <ostream>

// How failed expectations show Qt's texts.
inline void PrintTo(const QString& text, std::ostream* out) { *out << '"' << text.toStdString() << '"'; }
inline void PrintTo(const QByteArray& text, std::ostream* out) { *out << '"' << text.toStdString() << '"'; }
inline void PrintTo(const QStringList& texts, std::ostream* out)
{
    *out << '[' << texts.join(QStringLiteral(" | ")).toStdString() << ']';
}
