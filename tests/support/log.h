#pragma once
#include <QString>
#include <QStringList>

namespace TestSupport {

// Every warning and error line of the program fails the running test, unless the test announced it here or
// expected-log.txt lists it. The text is searched anywhere in the line.
void expectLog(const QString& text);

// All lines since the test began, for tests whose subject is the log.
QStringList logLines();

void beginTest();
// The lines that nobody announced, and the announced ones that never came.
QStringList endTest();

}  // namespace TestSupport
