/*
 * Turns the command line into Options and back again. FromArguments lets Qt parse, copies the
 * values, fills in the default platform and then checks what goes together; whatever is wrong ends
 * the program with result 2 through refuse. ToArguments writes options in the same spelling, so
 * that another process can parse them again.
 */
#include "app/desktop/options.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QRegularExpression>

#include <cstdio>

namespace App {

namespace {

[[noreturn]] void refuse(const QString& text)
{
    std::fprintf(stderr, "%s\n", qPrintable(text));
    std::exit(2);
}

QSize readSize(const QString& text)
{
    // Three or four digits a side, with a plain x or a multiplication sign: 1080x2160 passes,
    // 99x2000 does not.
    static const QRegularExpression form("^(\\d{3,4})[x×](\\d{3,4})$");
    const QRegularExpressionMatch match = form.match(text);
    if (!match.hasMatch())
        refuse("--size takes width and height, as 1080x2160");
    return QSize(match.captured(1).toInt(), match.captured(2).toInt());
}

}  // namespace

Options Options::FromArguments(const QStringList& arguments)
{
    QCommandLineParser parser;
    parser.setApplicationDescription("A game of property in the real world.");
    const QCommandLineOption help = parser.addHelpOption();
    QCommandLineOption driver("driver", {}, "socket");
    driver.setFlags(QCommandLineOption::HiddenFromHelp);
    parser.addOptions({
        {"gallery", "Show every part of the interface instead of the game."},
        {"platform", "Pose as android, ios or editor.", "name"},
        {"tiles", "Draw the map from this tile server, as http://127.0.0.1:8000/{z}/{x}/{y}.pbf", "address"},
        {"data", "Keep settings and caches there.", "folder"},
        {"backend", "Play against the addresses in this JSON file instead of the sandbox.", "file"},
        {"size", "Size of the window in pixels.", "WxH"},
        {"log", "Print the log instead of writing it to log.txt in the data folder."},
        {"language", "The language of the device, as de or ar.", "code"},
        {"headless", "Play a script without a display."},
        {"script", "What the player does, a command a line.", "file"},
        {"pictures", "Where the script's pictures and the log go.", "folder"},
        {"known-log", "Fail on warnings and errors that neither the script expects nor this file lists.", "file"},
        driver,
    });
    // Unlike process(), parse() neither prints nor exits, so errors go through refuse. It takes
    // the first argument for the program's name.
    if (!parser.parse(arguments))
        refuse(parser.errorText());
    // Help comes before the checks below, so it is printed even where they would refuse the other
    // arguments.
    if (parser.isSet(help)) {
        std::fputs(qPrintable(parser.helpText()), stdout);
        std::exit(0);
    }
    if (!parser.positionalArguments().isEmpty())
        refuse("Not understood: " + parser.positionalArguments().join(" "));

    Options options;
    options.gallery = parser.isSet("gallery");
    options.platform = parser.value("platform");
    options.data = parser.value("data");
    options.backend = parser.value("backend");
    options.logToTerminal = parser.isSet("log");
    options.headless = parser.isSet("headless");
    options.script = parser.value("script");
    options.pictures = parser.value("pictures");
    options.knownLog = parser.value("known-log");
    options.driver = parser.value(driver);
    if (parser.isSet("size"))
        options.size = readSize(parser.value("size"));
    options.language = parser.value("language");
    options.tiles = parser.value("tiles");
    // Without the option the address is empty and passes; a given one needs all three
    // placeholders, in whatever order.
    if (!options.tiles.isEmpty()
        && !(options.tiles.contains("{z}") && options.tiles.contains("{x}") && options.tiles.contains("{y}")))
        refuse("--tiles takes an address with {z}, {x} and {y}");
    // Only on a phone can a player register, and only so reach every feature.
    if (options.platform.isEmpty() && !options.headless)
        options.platform = "android";
    // After the default above, an empty platform gets here from a headless run alone.
    if (!QStringList({"", "editor", "android", "ios"}).contains(options.platform))
        refuse("--platform takes editor, android or ios");
    // Equal means that one is there without the other: headless with an empty script, or a script
    // without headless.
    if (options.headless == options.script.isEmpty())
        refuse("--headless and --script go together");
    return options;
}

// Leaves out the program's name and what belongs to one run: the log, the driver's socket and the
// options of a headless script.
QStringList Options::ToArguments() const
{
    QStringList arguments{"--platform", platform};
    if (gallery)
        arguments += "--gallery";
    if (!data.isEmpty())
        arguments += {"--data", data};
    if (!backend.isEmpty())
        arguments += {"--backend", backend};
    if (!tiles.isEmpty())
        arguments += {"--tiles", tiles};
    if (!language.isEmpty())
        arguments += {"--language", language};
    // An unset QSize is -1 by -1 and so counts as empty. A set one becomes 1080x2160, the form
    // that readSize takes.
    if (!size.isEmpty())
        arguments += {"--size", QString("%1x%2").arg(size.width()).arg(size.height())};
    return arguments;
}

}  // namespace App
