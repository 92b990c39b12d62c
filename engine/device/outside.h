#pragma once
#include "engine/reactive/stream.h"

#include <QString>
#include <QStringList>

class QUrl;

namespace Engine {

// What leaves the program: opened addresses, shared and copied texts, and its own end.
// Everything is remembered for tests and scripts; a headless run hands nothing to the system.
class Outside {
public:
    static Outside& instance();

    // Opens absolute https, http and mailto addresses, and exactly the links that setStoreLinks() named. Anything else
    // is logged and ignored. Whether it was opened.
    bool open(const QString& address);
    // Tells each address for which the system has no program, such as a mail without a mail program.
    Stream<QString> unopened() const { return m_unopened; }
    // From the program's own configuration, never from an answer.
    void setStoreLinks(const QStringList& links) { m_storeLinks = links; }
    const QStringList& opened() const { return m_opened; }

    // The system's share dialog; a desktop, which has none, begins a mail.
    void share(const QString& title, const QString& text);
    const QString& shared() const { return m_shared; }

    void copy(const QString& text);

    // The program ends when the running frame is over.
    void quit();
    bool isQuitting() const { return m_quitting; }

    // Forgets what was remembered.
    void reset();

private:
    Outside() = default;
    bool handOver(const QUrl& address);

    QStringList m_storeLinks;
    QStringList m_opened;
    QString m_shared;
    Subject<QString> m_unopened;
    bool m_quitting = false;
};

}  // namespace Engine
