#pragma once
#include <QList>
#include <QString>
#include <QStringList>

namespace App {

// A word of a script. Quotes are gone, but count: "12" is a text where 12 is a number.
struct ScriptWord {
    QString text;
    bool quoted = false;
    friend bool operator==(const ScriptWord&, const ScriptWord&) = default;
};

struct ScriptLine {
    int number = 0;
    QString text;
    QList<ScriptWord> words;

    QString Word(int index) const { return words.value(index).text; }
    QStringList Texts(int from) const;
};

// What failed: the text is what was there.
struct ScriptFault {
    QString text;
};

// The client has ended in good order, as it does when a player signs out.
struct ClientHasQuit : ScriptFault {};

// Throws a fault that says what it should have been.
double number(const ScriptWord& word, const char* what);

// The commands of a script, a line each. '#' starts a comment outside quotes. An unquoted word that begins with '{' or
// '[' is JSON and reaches to the end of the line. Throws a fault for a quote that never ends.
QList<ScriptLine> readScript(const QString& text);
// `include FILE [TIMES]`, named from the folder of the script that says so, stands for the lines of that file.
QList<ScriptLine> readScriptFile(const QString& name, int depth = 0);
// Throws a fault when it cannot be read.
QString readFile(const QString& name);

}  // namespace App
