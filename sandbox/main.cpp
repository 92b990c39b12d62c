// The sandbox as a program: follows the real time and takes commands on its standard input.
#include "sandbox/sandbox_server.h"

#include <QCommandLineParser>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QSocketNotifier>
#include <QTimer>

#include <cstdio>
#include <system_error>
#include <unistd.h>

int main(int argc, char** argv)
{
    // Qt picks its platform while QGuiApplication is constructed, so the default must be set
    // before that. It lets the program run without a display, and a value already set is kept.
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    QGuiApplication application(argc, argv);
    QCommandLineParser parser;
    parser.setApplicationDescription("The sandbox: a small backend of the game on the loopback address.\n"
                                     "Prints its addresses as one line of JSON, then obeys commands; try 'help'.");
    parser.addHelpOption();
    parser.addOptions({{"port", "Port to listen on; by default a free one.", "number", "0"},
                       {"bundles", "Folder of asset bundles to serve.", "folder"},
                       {"texts", "Folder with a JSON file of texts for each language.", "folder"},
                       {"app-version", "Version of the client that the bundles are for.", "version", "1.0.0"},
                       {"state", "File that keeps the state between runs.", "file"}});
    parser.process(application);

    // Declared before the timer and the notifier, whose lambdas use it by reference, so it is
    // destroyed after them.
    std::unique_ptr<Sandbox::Server> server;
    try {
        server = std::make_unique<Sandbox::Server>(Sandbox::Server::Options{
            .port = parser.value("port").toUShort(),
            .bundleFolder = parser.value("bundles"),
            .textFolder = parser.value("texts"),
            .appVersion = parser.value("app-version"),
            .stateFile = parser.value("state"),
        });
    } catch (const std::system_error& error) {
        std::fprintf(stderr, "Could not listen on port %s: %s\n", qPrintable(parser.value("port")), error.what());
        return 1;
    }
    const auto print = [](const QByteArray& line) {
        std::fwrite(line.constData(), 1, size_t(line.size()), stdout);
        std::fputc('\n', stdout);
        // Output to a pipe is buffered in blocks, so without the flush a program waiting for this
        // line might not see it.
        std::fflush(stdout);
    };
    print(Engine::writeJson(server->addresses()));

    QElapsedTimer elapsed;
    elapsed.start();
    QTimer clock;
    // Advances by the time really passed, in seconds: a tick after 50 ms gives 0.05, and one
    // delayed to 200 ms gives 0.2, so late ticks lose no time.
    QObject::connect(&clock, &QTimer::timeout, [&] { server->advance(double(elapsed.restart()) / 1000); });
    clock.start(50);

    // Keeps an unfinished line between reads, as one read may end in the middle of a command.
    QByteArray pending;
    QSocketNotifier input(STDIN_FILENO, QSocketNotifier::Read);
    QObject::connect(&input, &QSocketNotifier::activated, [&] {
        char buffer[4096];
        const ssize_t count = ::read(STDIN_FILENO, buffer, sizeof buffer);
        // 0 is the end of input and a negative count an error; both end the program.
        if (count <= 0) {
            // Whoever started the server and held its input has gone.
            application.quit();
            return;
        }
        pending.append(buffer, count);
        // Runs each complete line and then removes it with its newline. After "a\nb\nc" the
        // commands a and b have run and "c" waits for the rest of its line.
        for (qsizetype end; (end = pending.indexOf('\n')) >= 0; pending.remove(0, end + 1))
            print(server->command(QString::fromUtf8(pending.first(end))).toUtf8());
    });
    return application.exec();
}
