#pragma once
#include "engine/json/json.h"
#include "engine/json/json_value.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

// Tables of what travels between client and backend.
namespace WireTest {

// Reads a text as a record and writes that record again.
template <class T>
QByteArray rewrite(const QByteArray& text)
{
    const Engine::JsonResult<T> read = Engine::readJson<T>(text);
    return read.value ? Engine::writeJson(*read.value) : (read.error ? read.error->toString() : "nothing").toUtf8();
}

struct Answer {
    QByteArray text;          // with every member, in the record's order
    const char* absentables;  // numbers, flags and dates that may be absent: their names, or the ends of their paths
    QByteArray (*rewrite)(const QByteArray&);
};

template <class T>
Answer answer(const char* text, const char* absentables = "")
{
    return {text, absentables, &rewrite<T>};
}

// The same value with its lists and records alone.
Engine::JsonValue withoutScalars(const Engine::JsonValue& value);
// What is left of the members that the answer lacked.
void expectAbsent(const Engine::JsonValue& full, const Engine::JsonValue& bare, const QStringList& absentables,
                  const QString& path);
void expectReadable(const Answer& answer);

struct Body {
    QByteArray written;
    const char* text;
};

}  // namespace WireTest
