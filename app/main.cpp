/*
 * Reads the options, then runs either the script player or the client with its window.
 */
#include "client.h"
#include "options.h"
#include "scriptplayer.h"

#include <QGuiApplication>

int main(int argc, char** argv)
{
    const Options options = Options::fromArguments(QStringList(argv, argv + argc));
    if (options.headless)
        return ScriptPlayer::main(options, argv);
    // Qt would read --platform as its own.
    int nameOnly = 1;
    // Qt keeps a reference to the count, so nameOnly must outlive the application.
    QGuiApplication application(nameOnly, argv);
    return Client(options).run();
}
