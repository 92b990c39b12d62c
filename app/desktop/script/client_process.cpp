/*
 * Runs this same program again as the client and talks with it in lines of JSON over a local
 * socket, one answer for each question. The constructor listens before Start launches the client,
 * which is told the server's name in its arguments. Ask needs the connection that Start waits for.
 * When that connection or an answer fails to come, reportDeath throws, so a caller goes on only
 * with what it asked for.
 */
#include "app/desktop/script/client_process.h"

#include "app/desktop/script/script.h"

#include <QCoreApplication>
#include <QFile>
#include <QJsonDocument>
#include <QLocalSocket>

#include <cstdio>

namespace App {

namespace {

// Long enough for a start under the sanitizers on a busy machine. What takes longer hangs.
constexpr int PATIENCE_MS = 120'000;

// A phone has some 360 units of width, whatever its display's pixels are.
qreal pixelRatio(const Options& options)
{
    // A width of 1080 gives the full ratio. At 540 a platform with 3 gets 1.5, which again makes
    // 360 units. The clamp keeps narrow windows at 1 or more.
    const qreal most = options.platform == "editor" ? 1 : options.platform == "android" ? 2.75 : 3;
    return std::clamp(most * options.size.width() / 1080, 1.0, most);
}

}  // namespace

ClientProcess::ClientProcess(const Options& options, const QString& display)
    : m_options(options), m_display(display), m_logFile(m_folder.filePath("client.log"))
{
    // The temporary folder goes away with this object; a log beside the pictures stays.
    if (!options.pictures.isEmpty())
        m_logFile = options.pictures + "/client.log";
    // Start appends to the log, so lines of an earlier run would otherwise count as this client's.
    // Appending keeps what was written before a Kill when Start follows it.
    QFile::remove(m_logFile);
    m_server.setSocketOptions(QLocalServer::UserAccessOption);
    if (!m_server.listen(m_folder.filePath("socket")))
        throw ScriptFault{"cannot listen for the client: " + m_server.errorString()};
}

ClientProcess::~ClientProcess()
{
    if (m_process.state() != QProcess::NotRunning)
        Kill();
}

void ClientProcess::Start()
{
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
    environment.insert("DISPLAY", m_display);
    environment.insert("QT_QPA_PLATFORM", "xcb");
    environment.insert("QT_ENABLE_HIGHDPI_SCALING", "0");
    environment.insert("QT_SCALE_FACTOR", QString::number(pixelRatio(m_options)));
    environment.insert("QT_MESSAGE_PATTERN", "%{type}: %{message}");
    // What the device speaks is an option of the script.
    environment.insert("LC_ALL", "C.UTF-8");
    environment.insert("LANGUAGE", "");
    // Runs go side by side; threads of the software renderer would only wait for each other.
    environment.insert("LP_NUM_THREADS", "2");
    environment.remove("WAYLAND_DISPLAY");
    // The desktop's helpers have no part in a script.
    environment.insert("DBUS_SESSION_BUS_ADDRESS", "disabled:");
    m_process.setProcessEnvironment(environment);
    m_process.setProcessChannelMode(QProcess::MergedChannels);
    m_process.setStandardOutputFile(m_logFile, QIODevice::Append);
    m_process.start(QCoreApplication::applicationFilePath(), m_options.ToArguments()
                                                                 << "--driver" << m_server.fullServerName());
    // Short waits, so that a client that ends at once is noticed long before the patience is over.
    // The state is looked at too, because waitForFinished gives false for a process that has
    // already ended or never started.
    for (int waited = 0; !m_server.waitForNewConnection(100); waited += 100) {
        if (m_process.waitForFinished(0) || m_process.state() == QProcess::NotRunning || waited > PATIENCE_MS)
            reportDeath();
    }
    m_socket.reset(m_server.nextPendingConnection());
}

QJsonObject ClientProcess::Ask(const QJsonObject& question)
{
    if (!m_socket)
        reportDeath();
    // Compact JSON has no line break of its own, so the one added here marks the end of the
    // question.
    m_socket->write(QJsonDocument(question).toJson(QJsonDocument::Compact) + '\n');
    // An answer may come in pieces. The patience begins anew with each of them.
    while (!m_socket->canReadLine()) {
        if (!m_socket->waitForReadyRead(PATIENCE_MS))
            reportDeath();
    }
    return QJsonDocument::fromJson(m_socket->readLine()).object();
}

void ClientProcess::Kill()
{
    m_process.kill();
    m_process.waitForFinished(PATIENCE_MS);
    // Without a socket, a later Ask fails at its first check.
    m_socket.reset();
}

void ClientProcess::Quit()
{
    if (m_socket) {
        m_socket->write("{\"do\":\"quit\"}\n");
        m_socket->waitForBytesWritten(PATIENCE_MS);
    }
    const bool ended = m_process.waitForFinished(PATIENCE_MS);
    if (!ended || m_process.exitStatus() != QProcess::NormalExit || m_process.exitCode() != 0)
        reportDeath();
    m_socket.reset();
}

QStringList ClientProcess::Log() const
{
    QFile file(m_logFile);
    if (!file.open(QIODevice::ReadOnly))
        return {};
    return QString::fromUtf8(file.readAll()).split('\n', Qt::SkipEmptyParts);
}

void ClientProcess::reportDeath()
{
    // While the connection stands, the client is silent rather than ending, and gets no more time.
    // Once it is gone, the process gets time to end, so that its exit can be told.
    m_process.waitForFinished(m_socket && m_socket->state() == QLocalSocket::ConnectedState ? 0 : PATIENCE_MS);
    QString end = QString("the client ended with %1").arg(m_process.exitCode());
    if (m_process.state() != QProcess::NotRunning)
        end = "the client does not answer";
    else if (m_process.exitStatus() == QProcess::CrashExit)
        end = "the client crashed";
    else if (m_process.exitCode() == 0)
        throw ClientHasQuit{{end}};
    const QStringList lines = Log();
    for (const QString& line : lines.mid(std::max<qsizetype>(0, lines.size() - 200)))
        std::fprintf(stderr, "%s\n", qPrintable(line));
    // Only after its state was read above: a killed client would look like a crashed one.
    if (m_process.state() != QProcess::NotRunning)
        Kill();
    throw ScriptFault{end};
}

}  // namespace App
