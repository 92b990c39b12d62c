/*
 * Runs a script of one-line commands against a client in a process of its own and a sandbox that
 * plays its backend. Main sets up Qt without a screen and plays one script; Play checks the
 * command names, starts the client, sends each line through the table in commands(), and at the
 * end searches the log and the files. Commands talk to the client through ask, and time moves
 * through frame and pass, which give client and sandbox the same seconds. What a line claims is
 * looked up by fact, for wait as for expect. A failure travels as a ScriptFault, to which Play
 * adds the line.
 */
#include "app/desktop/script/script_player.h"

#include "app/desktop/desktop_backend.h"
#include "tools/pack_bundles/bundle_packer.h"

#include <QDir>
#include <QDirIterator>
#include <QElapsedTimer>
#include <QFile>
#include <QGuiApplication>
#include <QJsonArray>
#include <QJsonDocument>
#include <QThread>

#include <cstdio>
#include <exception>

namespace App {

namespace {

// A Wednesday at noon.
const Engine::DateTime BEGIN = Engine::DateTime::fromTicks(638'501'616'000'000'000, Engine::DateKind::Utc);
// Real time, not the client's: pass gives up when a single step takes longer than this.
constexpr int REAL_PATIENCE_MS = 60'000;
// In seconds of the client's time, for a `wait` that names no limit.
constexpr double DEFAULT_LIMIT = 10;

// The same program with what only a script's run needs.
Options clientOptions(Options options, const QString& folder, const Sandbox::Server& server)
{
    // Without a data folder of the caller's choosing the client writes into the run's temporary
    // folder, so nothing outlives the run.
    if (options.data.isEmpty())
        options.data = folder + "/data";
    options.backend = folder + "/backend.json";
    QJsonObject addresses;
    const QMap<QString, QString> all = server.addresses();
    for (auto address = all.begin(); address != all.end(); ++address)
        addresses[address.key()] = address.value();
    // The client learns the sandbox's addresses from this file, an object of service name to
    // address. The file is closed, and so written out, when this function returns, before the
    // client's constructor receives the options.
    QFile file(options.backend);
    const QByteArray text = QJsonDocument(addresses).toJson();
    if (!QDir().mkpath(options.data) || !file.open(QIODevice::WriteOnly) || file.write(text) < 0)
        throw ScriptFault{options.backend + ": " + file.errorString()};
    if (!options.pictures.isEmpty() && !QDir().mkpath(options.pictures))
        throw ScriptFault{options.pictures + ": cannot make this folder"};
    return options;
}

// A player who is kept between runs is known to the backend, too.
QString stateFile(const Options& options)
{
    // Takes the options as the caller gave them, before clientOptions fills in a folder. This is
    // another file than the backend.json with the addresses, which lies in the run's temporary
    // folder.
    return options.data.isEmpty() ? QString() : options.data + "/backend.json";
}

// The sandbox serves a copy of the shipped artwork, so that a script can put new versions among it.
QString servedBundles(const QTemporaryDir& folder)
{
    const QDir served(folder.filePath("bundles"));
    served.mkpath(".");
    // Only the files directly in the folder are copied, not those in folders below. QFile::copy
    // never overwrites, which is no hindrance here, as the target is new with each run.
    for (const QFileInfo& bundle : QDir(shippedBundles()).entryInfoList(QDir::Files)) {
        if (!QFile::copy(bundle.filePath(), served.filePath(bundle.fileName())))
            throw ScriptFault{bundle.filePath() + ": cannot copy this bundle"};
    }
    return served.path();
}

// `pose NAME` and `size WIDTH HEIGHT` hold for the whole run, wherever they stand.
Options forScript(Options options)
{
    // What the caller chose goes before the script, and the first line that fills a gap goes
    // before later ones. With `size 1080 1920` and further down `size 800 600`, the window gets
    // 1080 by 1920, and the second line fails when size() compares it. A width or height that is
    // no number counts as 0, which leaves the size empty for the next line or the default.
    for (const ScriptLine& line : readScriptFile(options.script)) {
        if (line.Word(0) == "pose" && options.platform.isEmpty())
            options.platform = line.Word(1);
        if (line.Word(0) == "size" && options.size.isEmpty())
            options.size = QSize(line.Word(1).toInt(), line.Word(2).toInt());
    }
    if (options.size.isEmpty())
        options.size = QSize(1080, 2160);
    if (options.platform.isEmpty())
        options.platform = "ios";
    return options;
}

}  // namespace

// Members are built in the order of the header, and these depend on it: the bundles need the
// folder, the server needs the bundles, and the client needs the server's addresses and the
// display's name. They go in reverse, so the client ends before the server, and the folder is
// removed after both.
ScriptPlayer::ScriptPlayer(const Options& options)
    : m_options(forScript(options)),
      m_script(readScriptFile(options.script)),
      m_bundles(servedBundles(m_folder)),
      m_server({.bundleFolder = m_bundles, .stateFile = stateFile(options), .now = BEGIN}),
      m_display(m_options.size),
      m_client(clientOptions(m_options, m_folder.path(), m_server), m_display.Name())
{
}

int ScriptPlayer::Main(const Options& options, char** argv)
{
    // Declared before the application so that the folder outlives it.
    const QTemporaryDir runtime;
    if (!qEnvironmentVariableIsSet("XDG_RUNTIME_DIR"))
        qputenv("XDG_RUNTIME_DIR", runtime.path().toLocal8Bit());
    // Must be set before the application is built, for its constructor chooses the platform
    // plugin.
    qputenv("QT_QPA_PLATFORM", "offscreen");
    // Qt is shown only the program's name, so it does not take the run's own options for its own.
    // It keeps a reference to this number, which therefore has to live as long as the application.
    int nameOnly = 1;
    QGuiApplication application(nameOnly, argv);
    QString fault;
    try {
        ScriptPlayer(options).Play();
        return 0;
    } catch (const ScriptFault& error) {
        fault = error.text;
    } catch (const std::exception& error) {
        fault = QString::fromUtf8(error.what());
    }
    // A fault may hold line breaks; simplified() folds them into spaces, so that one line comes
    // out.
    std::fprintf(stderr, "%s\n", qPrintable(fault.simplified()));
    return 1;
}

const QHash<QString, ScriptPlayer::Command>& ScriptPlayer::commands()
{
    // A new command needs its entry here, or Play refuses the script. Those that lead to `order`
    // are handed to the client word for word.
    static const QHash<QString, Command> all{
        {"wait", &ScriptPlayer::wait},         {"expect", &ScriptPlayer::expect},
        {"tap", &ScriptPlayer::tap},           {"drag", &ScriptPlayer::drag},
        {"type", &ScriptPlayer::type},         {"key", &ScriptPlayer::key},
        {"dump", &ScriptPlayer::dump},         {"picture", &ScriptPlayer::picture},
        {"device", &ScriptPlayer::order},      {"sdk", &ScriptPlayer::order},
        {"advance", &ScriptPlayer::advance},   {"backend", &ScriptPlayer::backend},
        {"restart", &ScriptPlayer::restart},   {"open", &ScriptPlayer::order},
        {"publish", &ScriptPlayer::publish},   {"hold", &ScriptPlayer::hold},
        {"slide", &ScriptPlayer::slide},       {"scroll", &ScriptPlayer::scroll},
        {"pinch", &ScriptPlayer::pinch},       {"twist", &ScriptPlayer::twist},
        {"wheel", &ScriptPlayer::wheel},       {"monkey", &ScriptPlayer::monkey},
        {"pose", &ScriptPlayer::pose},         {"size", &ScriptPlayer::size},
        {"rest", &ScriptPlayer::rest},         {"measure", &ScriptPlayer::measure},
        {"report", &ScriptPlayer::report},     {"reload", &ScriptPlayer::order},
        {"leave", &ScriptPlayer::leave},       {"troubles", &ScriptPlayer::troubles},
        {"restarts", &ScriptPlayer::restarts}, {"look", &ScriptPlayer::look},
        {"flick", &ScriptPlayer::flick},       {"doubletap", &ScriptPlayer::doubletap},
        {"finger", &ScriptPlayer::finger},     {"rate", &ScriptPlayer::rate},
        {"starts", &ScriptPlayer::starts},
    };
    return all;
}

void ScriptPlayer::Play()
{
    // All names are checked before the client starts, so a misspelt command in the last line fails
    // at once and not after a long run.
    for (const ScriptLine& line : m_script) {
        if (!commands().contains(line.Word(0)))
            throw ScriptFault{QString("line %1: %2: there is no such command").arg(line.number).arg(line.text)};
    }
    m_client.Start();
    for (const ScriptLine& line : m_script) {
        try {
            run(line);
        } catch (const ScriptFault& fault) {
            const QString report = QString("line %1: %2: %3").arg(line.number).arg(line.text, fault.text);
            // A run in a chosen language is there for its pictures: figures and lengths differ from what a script
            // knows.
            if (m_options.language.isEmpty() || (line.Word(0) != "expect" && line.Word(0) != "wait"))
                throw ScriptFault{report};
            std::printf("passed over %s\n", qUtf8Printable(report.simplified().left(120)));
        }
    }
    // The checks come after the client has ended, so they also see what it logged and wrote up to
    // then. A script that fails earlier does not reach them.
    m_client.Quit();
    checkLog();
    checkFiles();
}

void ScriptPlayer::run(const ScriptLine& line)
{
    // An unknown name yields a null pointer. Play has checked the script's own lines, but not
    // those that come from playLines or are made up on the way.
    const Command command = commands().value(line.Word(0));
    if (!command)
        throw ScriptFault{"there is no such command"};
    (this->*command)(line);
}

void ScriptPlayer::playLines(const QList<ScriptLine>& lines)
{
    for (const ScriptLine& line : lines) {
        try {
            run(line);
        } catch (const ScriptFault& fault) {
            throw ScriptFault{QString("line %1: %2: %3").arg(line.number).arg(line.text, fault.text)};
        }
    }
}

QString ScriptPlayer::besideScript(const QString& name) const
{
    return QFileInfo(m_options.script).dir().filePath(name);
}

// Plays only the first line that readScript yields, so the text has to yield one.
void ScriptPlayer::run(const QString& line) { run(readScript(line)[0]); }

QJsonObject ScriptPlayer::ask(const QString& what, QJsonObject details)
{
    details["do"] = what;
    QJsonObject answer = m_client.Ask(details);
    // The client reports trouble as a text under `fault`. Turning it into an exception here spares
    // the callers from looking for it.
    if (const QString fault = answer.value("fault").toString(); !fault.isEmpty())
        throw ScriptFault{fault};
    return answer;
}

void ScriptPlayer::frame(double seconds)
{
    // A gesture's frame may be split into several of the client's, a longer step is not. With
    // m_framesInOne at 2, a frame of 1/60 s becomes two passes of 1/120 s, while a step of 0.1 s
    // stays one pass.
    const int parts = seconds <= FRAME ? m_framesInOne : 1;
    for (int i = 0; i < parts; ++i)
        pass(seconds / parts);
}

void ScriptPlayer::pass(double seconds)
{
    // This sum is what startAgain sets the clock of a new client to.
    m_seconds += seconds;
    // What the client asks at the end of a leap must find the backend there, too.
    const bool isLeap = seconds > 1;
    if (isLeap)
        m_server.advance(seconds);
    QElapsedTimer still;
    still.start();
    // The same frame is asked for again until the client says that it has passed. The number of
    // held requests is read anew each time, so that the client can tell them from those it still
    // has to wait for.
    while (!ask("frame", {{"seconds", seconds}, {"held", m_server.heldRequests()}})["passed"].toBool()) {
        if (still.elapsed() > REAL_PATIENCE_MS)
            throw ScriptFault{"something has been on its way for a minute"};
        QThread::usleep(300);
    }
    // In a step of a second or less the sandbox follows the client; after the step both have moved
    // by the same time.
    if (!isLeap)
        m_server.advance(seconds);
}

void ScriptPlayer::frames(int count)
{
    for (int i = 0; i < count; ++i)
        frame();
}

// --- What is there

ScriptPlayer::Answer ScriptPlayer::fact(const QString& name, const ScriptLine& line, int from)
{
    // These two are answered from the sandbox and from the log that the client's process has left;
    // anything else is a question to the client itself.
    if (name == "requests")
        return requests(line, from);
    if (name == "log")
        return logged(line.Word(from));
    // For `books` the words to compare with come from the sandbox, one for each line of its
    // answer, and not from the script.
    const QStringList words = name == "books" ? m_server.command("books").split('\n') : line.Texts(from);
    if (words.isEmpty())
        throw ScriptFault{"say what"};
    QJsonObject question = wanted(line, from);
    question["name"] = name;
    question["words"] = QJsonArray::fromStringList(words);
    const QJsonObject answer = ask("fact", question);
    return {answer["holds"].toBool(), answer["found"].toString()};
}

ScriptPlayer::Answer ScriptPlayer::requests(const ScriptLine& line, int from) const
{
    // In `expect requests 2 POST PICTURES` the name is word 1 and `from` is 2, so at least five
    // words are needed. The count must match exactly; a further word is handed on to the sandbox
    // to narrow it.
    if (line.words.size() < from + 3)
        throw ScriptFault{"this takes a number, a method and a service"};
    // A misspelt name would count none, and so pass for a request that was not made.
    if (m_server.address(line.Word(from + 2)).isEmpty())
        throw ScriptFault{"there is no such service"};
    const int count = m_server.countRequests(line.Word(from + 1).toLatin1(), line.Word(from + 2), line.Word(from + 3));
    return {count == number(line.words[from], "the number of requests"), QString("there were %1").arg(count)};
}

ScriptPlayer::Answer ScriptPlayer::logged(const QString& text) const
{
    const QStringList log = m_client.Log();
    // Searches the whole log, so an old line holds as well as a fresh one.
    const bool holds = std::any_of(log.begin(), log.end(), [&](const QString& line) { return line.contains(text); });
    return {holds, log.isEmpty() ? QString("nothing was logged") : "the last line is " + log.last()};
}

void ScriptPlayer::wait(const ScriptLine& line)
{
    const bool holds = line.Word(1) != "no";
    const int name = holds ? 1 : 2;
    ScriptLine asked = line;
    double limit = DEFAULT_LIMIT;
    // The last number is the limit, unless it is all that says what to wait for.
    bool endsInNumber = false;
    line.words.last().text.toDouble(&endsInNumber);
    // In `wait shown door 5` the four words are more than 1 + 2, so 5 is the limit and is taken
    // out of the question. In `wait shown 5` it is what to wait for, and the default limit holds.
    // A number in quotes stays a text.
    if (line.words.size() > name + 2 && endsInNumber && !line.words.last().quoted) {
        limit = number(line.words.last(), "the limit");
        asked.words.removeLast();
    }
    Answer answer;
    // The first look comes before any time passes, so what holds already costs no frame, and a
    // limit of 0 means a single look. Since frames may go by in threes, the limit can be passed by
    // less than three of them.
    for (double waited = 0; (answer = fact(line.Word(name), asked, name + 1)).holds != holds;) {
        if (waited >= limit)
            throw ScriptFault{QString("after %1 s %2").arg(limit).arg(answer.found)};
        // Looking costs more than a frame does.
        const int count = waited < 0.25 ? 1 : 3;
        frames(count);
        waited += count * FRAME;
    }
}

ScriptPlayer::Answer ScriptPlayer::claim(const ScriptLine& line)
{
    const bool wanted = line.Word(1) != "no";
    const int name = wanted ? 1 : 2;
    const Answer answer = fact(line.Word(name), line, name + 1);
    // With `no` the claim holds when the fact does not; `found` is what was there in either case.
    return {answer.holds == wanted, answer.found};
}

// The word `expect` only fills the first place, which claim skips. The fact is written as in a
// script, with `no` if need be, and is looked at once without time passing.
bool ScriptPlayer::holds(const QString& fact) { return claim(readScript("expect " + fact)[0]).holds; }

void ScriptPlayer::expect(const ScriptLine& line)
{
    if (const Answer answer = claim(line); !answer.holds)
        throw ScriptFault{answer.found};
}

void ScriptPlayer::checkLog() const
{
    if (m_options.knownLog.isEmpty())
        return;
    // These provoke refusals that nobody can announce. An exception that ends in the main loop is a fault all the same.
    const auto provokes = [](const ScriptLine& line) {
        return QStringList{"monkey", "troubles", "restarts", "starts"}.contains(line.Word(0));
    };
    const bool isProvoked = std::ranges::any_of(m_script, provokes);
    QStringList known;
    for (const QString& line : readFile(m_options.knownLog).split('\n', Qt::SkipEmptyParts)) {
        if (!line.startsWith('#'))
            known += line.trimmed();
    }
    // What the script itself asks for in the log is no surprise. `expect no log ...` does not
    // count, as its second word is `no`.
    for (const ScriptLine& line : m_script) {
        if ((line.Word(0) == "expect" || line.Word(0) == "wait") && line.Word(1) == "log")
            known += line.Word(2);
    }
    QStringList unexpected;
    for (const QString& line : m_client.Log()) {
        // In a provoked run only errors that begin like this count; in any other run each warning
        // and critical line does.
        const bool loud = isProvoked ? line.startsWith("critical: Error in ")
                                     : line.startsWith("warning: ") || line.startsWith("critical: ");
        if (loud && std::none_of(known.begin(), known.end(), [&](const QString& part) { return line.contains(part); }))
            unexpected += line.left(300);
    }
    // Lines were cut to 300 characters before, so those that differ only further on are told once.
    unexpected.removeDuplicates();
    if (!unexpected.isEmpty())
        throw ScriptFault{"nobody expected this in the log: " + unexpected.mid(0, 12).join(" | ")};
}

// The player's tokens are those that the backend was shown.
void ScriptPlayer::checkForTokens(const QByteArray& bytes, const QString& place) const
{
    QSet<QByteArray> tokens;
    // `Bearer abc` leaves `abc`. A request without the header leaves an empty token, which has to
    // be skipped below: any bytes contain the empty array, and the check would fail at once.
    for (const Sandbox::Server::Arrival& arrival : m_server.arrivals())
        tokens += arrival.request.header("authorization").mid(qstrlen("Bearer "));
    for (const QByteArray& token : std::as_const(tokens)) {
        if (!token.isEmpty() && bytes.contains(token))
            throw ScriptFault{"the player's token stands in " + place};
    }
}

// Only the key store and its file may hold it, and the state of the sandbox.
void ScriptPlayer::checkFiles() const
{
    checkForTokens(m_client.Log().join('\n').toUtf8(), "the log");
    const QStringList places{"keys.json", "system_keys.json", "backend.json"};
    // Hidden files and all folders below are searched too. The exceptions go by the bare file
    // name, in whichever folder it lies.
    QDirIterator files(m_client.DataFolder(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
    while (files.hasNext()) {
        QFile file(files.next());
        if (!places.contains(files.fileName()) && file.open(QIODevice::ReadOnly))
            checkForTokens(file.readAll(), file.fileName());
    }
}

// --- What the player does

void ScriptPlayer::type(const ScriptLine& line)
{
    ask("type", {{"text", line.Word(1)}});
    frame();
}

// key NAME [SECONDS that it is held]
void ScriptPlayer::key(const ScriptLine& line)
{
    ask("key", {{"name", line.Word(1)}, {"down", true}});
    // Half a second is 30 frames. Without a time the key goes down and up with no frame between.
    if (line.words.size() > 2)
        frames(qRound(number(line.words[2], "the time to hold it") / FRAME));
    ask("key", {{"name", line.Word(1)}, {"down", false}});
    frame();
}

void ScriptPlayer::dump(const ScriptLine&)
{
    std::fputs(qPrintable(ask("dump")["text"].toString()), stdout);
    std::fflush(stdout);
}

void ScriptPlayer::picture(const ScriptLine& line)
{
    // No slash passes, so a name cannot lead into another folder.
    static const QRegularExpression safe("^[\\w. -]+$");
    if (!safe.match(line.Word(1)).hasMatch())
        throw ScriptFault{"a picture's name is made of letters, digits, '.', '-' and '_'"};
    // A picture's pixels cannot be searched, so the texts on the screen are, before it is taken.
    checkForTokens(ask("texts")["text"].toString().toUtf8(), "the picture");
    const QDir folder(m_options.pictures.isEmpty() ? QString(".") : m_options.pictures);
    // The path is absolute because the client is another process, whose working folder need not be
    // this one.
    ask("picture", {{"file", folder.absoluteFilePath(line.Word(1) + ".png")}});
    if (m_options.language.isEmpty())
        return;
    // Flaws are printed for a reader and do not fail the run.
    for (const QJsonValue& flaw : ask("flaws")["all"].toArray())
        std::printf("picture %s: %s\n", qUtf8Printable(line.Word(1)), qUtf8Printable(flaw.toString()));
}

// Unlike `advance`, frame by frame.
void ScriptPlayer::rest(const ScriptLine& line) { frames(qRound(number(line.words.value(1), "the time") / FRAME)); }

void ScriptPlayer::measure(const ScriptLine&) { ask("measure"); }

void ScriptPlayer::report(const ScriptLine& line)
{
    QJsonObject figures = ask("report");
    figures["report"] = line.Word(1);
    std::puts(QJsonDocument(figures).toJson(QJsonDocument::Compact).constData());
}

// --- What happens around the client

void ScriptPlayer::order(const ScriptLine& written)
{
    // As in the shipped values of the remote configuration.
    ScriptLine line = written;
    // The address is known only while the sandbox runs, so a script writes this mark in its last
    // word instead.
    line.words.last().text.replace("{PICTURES}", m_server.address("PICTURES"));
    ask("order", {{"words", QJsonArray::fromStringList(line.Texts(0))}});
    // A new client process knows nothing of these, so startAgain gives them again in their order,
    // with the address already filled in.
    if (line.Word(0) == "device" && QStringList{"remote", "clock"}.contains(line.Word(1)))
        m_remoteValues += line;
    frame();
}

void ScriptPlayer::advance(const ScriptLine& line)
{
    constexpr double STEP = 0.1;
    const double seconds = number(line.words.value(1), "the time to pass");
    if (seconds < 0)
        throw ScriptFault{"time does not go back"};
    // One leap, and the last second in steps that animations follow: what moves has come to rest afterwards.
    const int steps = int(std::min(seconds, 1.0) / STEP);
    if (const double leap = seconds - steps * STEP; leap > 1e-9)
        frame(leap);
    for (int i = 0; i < steps; ++i)
        frame(STEP);
    frame();
}

void ScriptPlayer::backend(const ScriptLine& line)
{
    // The sandbox gets the raw text after the first space, quotes included.
    const QString answer = m_server.command(line.text.section(' ', 1));
    if (answer.startsWith("error: "))
        throw ScriptFault{answer.mid(7)};
    if (answer != "ok")
        std::puts(qPrintable(answer));
}

// Packs a folder of drawings, named from the script's own folder, into the bundle of its name that the sandbox serves.
void ScriptPlayer::publish(const ScriptLine& line)
{
    const QFileInfo art(besideScript(line.Word(1)));
    // A path that ends in a slash has no file name, and the bundle would have none either.
    if (line.words.size() != 2 || !art.isDir() || art.fileName().isEmpty())
        throw ScriptFault{"this takes a folder of drawings"};
    try {
        packBundle(art.filePath(), m_bundles + '/' + art.fileName());
    } catch (const std::exception& error) {
        // Play adds the line's number only to a ScriptFault, so other exceptions are turned into
        // one here.
        throw ScriptFault{QString::fromUtf8(error.what())};
    }
}

void ScriptPlayer::restart(const ScriptLine&)
{
    kill();
    startAgain();
}

void ScriptPlayer::kill()
{
    // A phone first moves a program out of sight, and ends it some time later without a word.
    try {
        ask("order", {{"words", QJsonArray{"device", "pause", "on"}}});
        // One second of the client's time out of sight, before the end comes.
        frames(60);
    } catch (const ClientHasQuit&) {
        // It was faster: a sign-out ends it.
    }
    m_client.Kill();
}

// What others keep for the device is still there, and its clock has gone on.
void ScriptPlayer::startAgain()
{
    // Fingers and the last press belonged to the process that has ended; -1 stands for no press
    // yet. The script's own time is kept, and the new client is told of it.
    m_fingers.clear();
    m_pressed = -1;
    m_client.Start();
    ask("clock", {{"seconds", m_seconds}});
    for (const ScriptLine& line : std::as_const(m_remoteValues))
        ask("order", {{"words", QJsonArray::fromStringList(line.Texts(0))}});
}

void ScriptPlayer::pose(const ScriptLine& line)
{
    // Changes nothing, as forScript has read the pose already. It fails when the caller, or an
    // earlier line, chose another one.
    if (line.Word(1) != m_options.platform)
        throw ScriptFault{"this run poses as " + m_options.platform};
}

void ScriptPlayer::size(const ScriptLine& line)
{
    const QSize size = m_options.size;
    // A run in a chosen language may have a window of another size than the script names.
    if (m_options.language.isEmpty() && size != QSize(line.Word(1).toInt(), line.Word(2).toInt()))
        throw ScriptFault{QString("this run has a window of %1 %2").arg(size.width()).arg(size.height())};
}

}  // namespace App
