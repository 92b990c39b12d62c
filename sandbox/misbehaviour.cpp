/*
 * Turns the words of a command into orders to misbehave and finds the order that applies to a
 * call. add() checks all the words before it stores anything, so a refused command leaves the
 * earlier orders as they were. takeDelay() and takeFailure() both search through latest(), one for
 * delays and one for the other kinds, so a single call can meet both. Nothing here locks, so
 * callers on several threads must take turns.
 */
#include "sandbox/misbehaviour.h"

#include "sandbox/http/route_table.h"

namespace Sandbox {

bool takeServicePath(QStringList& words, QString& service, QString& pathPrefix)
{
    if (words.isEmpty())
        return false;
    QString text = words.takeFirst();
    if (words.value(0).startsWith('/'))
        text += words.takeFirst();
    // "PLAYER_URL/skills" gives the service "PLAYER_URL" and the prefix "/skills". Without a
    // slash, left(-1) keeps the whole text and the prefix stays empty, which fits every path.
    const qsizetype slash = text.indexOf('/');
    service = text.left(slash);
    pathPrefix = slash < 0 ? QString() : text.mid(slash);
    return findService(service) != nullptr;
}

QString Misbehaviour::add(Kind kind, QStringList words)
{
    Order order{.kind = kind};
    if (QStringList{"GET", "POST", "PUT", "DELETE"}.contains(words.value(0)))
        order.method = words.takeFirst().toLatin1();
    if (!takeServicePath(words, order.service, order.pathPrefix))
        return "no such service";
    // Taken off before the rest, or "times 2" would end up in a failure's reason. In "503
    // MAINTENANCE times 2" it stands at 2, and the size must be 4.
    if (const qsizetype times = words.indexOf("times"); times >= 0) {
        bool isNumber = false;
        order.timesLeft = words.value(times + 1).toInt(&isNumber);
        if (!isNumber || order.timesLeft < 1 || words.size() != times + 2)
            return "'times' needs a number above 0 at the end";
        words = words.first(times);
    }
    order.afterwards = kind != Kind::Delay && words.removeOne("afterwards");
    bool isNumber = true;
    if (kind == Kind::Delay) {
        order.seconds = words.isEmpty() ? -1 : words.takeFirst().toDouble(&isNumber);
        if (!isNumber || !(order.seconds >= 0) || order.seconds > 1e6)
            return "a delay needs its seconds";
    } else if (kind == Kind::Fail) {
        order.status = words.isEmpty() ? 0 : words.takeFirst().toInt(&isNumber);
        if (!isNumber || order.status < 200 || order.status > 599)
            return "a failure needs a status from 200 to 599";
        order.reason = words.join(' ').toLatin1();
        words.clear();
    }
    if (!words.isEmpty())
        return "not understood: " + words.join(' ');
    m_orders.push_back(std::move(order));
    return {};
}

Misbehaviour::Order* Misbehaviour::latest(const QByteArray& method, const QString& service, const QString& path,
                                          bool delay)
{
    for (auto order = m_orders.rbegin(); order != m_orders.rend(); ++order) {
        if ((order->kind == Kind::Delay) == delay && order->timesLeft != 0 && order->service == service
            && path.startsWith(order->pathPrefix) && (order->method.isEmpty() || order->method == method))
            return &*order;
    }
    return nullptr;
}

double Misbehaviour::takeDelay(const QByteArray& method, const QString& service, const QString& path)
{
    Order* order = latest(method, service, path, true);
    if (!order)
        return 0;
    // An order without "times" holds -1 and stays there. One that reaches 0 is passed over by
    // latest().
    if (order->timesLeft > 0)
        --order->timesLeft;
    return order->seconds;
}

std::optional<Misbehaviour::Order> Misbehaviour::takeFailure(const QByteArray& method, const QString& service,
                                                             const QString& path)
{
    Order* order = latest(method, service, path, false);
    if (!order)
        return {};
    if (order->timesLeft > 0)
        --order->timesLeft;
    return *order;
}

}  // namespace Sandbox
