#pragma once
#include "app/desktop/options.h"

#include <QJsonObject>
#include <QLocalServer>
#include <QProcess>
#include <QTemporaryDir>

#include <memory>

class QLocalSocket;

namespace App {

// The client as a process of its own, started with the same program, and the wire to it. When it has died, every
// function throws a fault and shows what it last wrote.
class ClientProcess {
public:
    ClientProcess(const Options& options, const QString& display);
    ~ClientProcess();

    void Start();
    // Asks the client to do something and waits for its answer.
    QJsonObject Ask(const QJsonObject& question);
    // As the system ends a program that it no longer wants to keep.
    void Kill();
    // Ends the client in order, and looks whether it did end well.
    void Quit();

    // All lines so far, each with its level before it: "warning: ...".
    QStringList Log() const;
    const QString& DataFolder() const { return m_options.data; }

private:
    [[noreturn]] void reportDeath();

    const Options m_options;
    const QString m_display;
    QTemporaryDir m_folder;
    QString m_logFile;
    QLocalServer m_server;
    QProcess m_process;
    std::unique_ptr<QLocalSocket> m_socket;
};

}  // namespace App
