/*
 * Runs an Xvfb for as long as the object lives and names its display in the form ":7". The
 * constructor returns only when the number is known; the destructor asks the server to end before
 * it kills it.
 */
#include "app/desktop/script/hidden_display.h"

#include "app/desktop/script/script.h"

#include <QSize>

namespace App {

HiddenDisplay::HiddenDisplay(const QSize& size)
{
    m_server.setStandardErrorFile(QProcess::nullDevice());
    // The number that it found free comes on its standard output.
    m_server.start("Xvfb", {"-displayfd", "1", "-nolisten", "tcp", "-screen", "0",
                            QString("%1x%2x24").arg(size.width()).arg(size.height())});
    QByteArray number;
    // The number is whole only when its line break has come.
    while (!number.endsWith('\n') && m_server.waitForReadyRead(30'000))
        number += m_server.readAllStandardOutput();
    if (!number.endsWith('\n'))
        throw ScriptFault{"Xvfb gives no display: " + m_server.errorString()};
    m_name = ':' + QString::fromLatin1(number.trimmed());
}

HiddenDisplay::~HiddenDisplay()
{
    m_server.terminate();
    if (!m_server.waitForFinished(5'000))
        m_server.kill();
    m_server.waitForFinished(5'000);
}

}  // namespace App
