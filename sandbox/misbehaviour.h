#pragma once
#include <QByteArray>
#include <QString>
#include <QStringList>

#include <optional>
#include <vector>

namespace Sandbox {

// What the server was told to do wrong. The latest order for a call counts; once its times are used up, the one before
// it counts again.
class Misbehaviour {
public:
    enum class Kind { Delay, Fail, Drop, Garbage };
    struct Order {
        Kind kind;
        QByteArray method;  // empty: any
        QString service;
        QString pathPrefix;
        double seconds = 0;
        int status = 0;
        QByteArray reason;
        bool afterwards = false;  // the call is carried out, and only its answer goes wrong
        int timesLeft = -1;       // below 0: always
    };

    // The words after the command's name, as "PLAYER_URL/skills 503 MAINTENANCE times 2". Answers what was wrong with
    // them, or nothing.
    QString add(Kind kind, QStringList words);
    void clear() { m_orders.clear(); }

    double takeDelay(const QByteArray& method, const QString& service, const QString& path);
    std::optional<Order> takeFailure(const QByteArray& method, const QString& service, const QString& path);

private:
    Order* latest(const QByteArray& method, const QString& service, const QString& path, bool delay);

    std::vector<Order> m_orders;
};

// Takes "PLAYER_URL/skills" or "PLAYER_URL /skills" off the words; false when there is no such service.
bool takeServicePath(QStringList& words, QString& service, QString& pathPrefix);

}  // namespace Sandbox
