#pragma once
#include <QProcess>

namespace App {

// A display that nobody sees, on a free number of its own.
class HiddenDisplay {
public:
    explicit HiddenDisplay(const QSize& size);
    ~HiddenDisplay();
    QString Name() const { return m_name; }

private:
    QProcess m_server;
    QString m_name;
};

}  // namespace App
