/*
 * Sends Qt's messages to a file: logToFile opens it, emptying an earlier one, and then installs
 * the handler that writes each message there.
 */
#include "app/desktop/log_file.h"

#include <QFile>

#include <cstdio>

namespace App {

namespace {

// Never closed: messages come until the very end of the program.
std::FILE* logFile = nullptr;

void writeToLogFile(QtMsgType type, const QMessageLogContext& context, const QString& text)
{
    const QByteArray line = qFormatLogMessage(type, context, text).toUtf8() + '\n';
    std::fputs(line.constData(), logFile);
    // Flushed line by line, so that a crash does not take the last messages with it.
    std::fflush(logFile);
    if (type == QtFatalMsg)
        std::fputs(line.constData(), stderr);
}

}  // namespace

void logToFile(const QString& name)
{
    logFile = std::fopen(QFile::encodeName(name).constData(), "w");
    if (!logFile)
        return;
    qSetMessagePattern("%{time hh:mm:ss.zzz} %{type}: %{message}");
    // Comes after the file is open, as the handler writes to it unchecked.
    qInstallMessageHandler(writeToLogFile);
}

}  // namespace App
