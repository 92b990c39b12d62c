#pragma once
#include <QSize>
#include <QString>
#include <QStringList>

namespace App {

// What the command line asks for.
struct Options {
    bool gallery = false;
    QString platform;  // empty in a script's run that leaves it to the script
    QString data;
    QString backend;  // a file with the addresses of a deployment; empty: a sandbox of its own
    QString tiles;    // an address with {z}, {x} and {y}; empty: those of the backend
    QSize size;
    bool logToTerminal = false;
    QString language;  // of the device; empty: that of this machine

    bool headless = false;
    QString script;
    QString pictures;
    QString knownLog;
    QString driver;  // the socket of the script that drives this process

    // Prints help or what is wrong, and ends the program with it.
    static Options FromArguments(const QStringList& arguments);
    // What a program needs to be told to be started alike.
    QStringList ToArguments() const;
};

}  // namespace App
