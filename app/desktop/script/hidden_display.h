#pragma once
#include <QProcess>

// A display that nobody sees, on a free number of its own.
class HiddenDisplay {
public:
    explicit HiddenDisplay(const QSize& size);
    ~HiddenDisplay();
    QString name() const { return m_name; }

private:
    QProcess m_server;
    QString m_name;
};
