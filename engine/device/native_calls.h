#pragma once
#include "engine/reactive/subscription.h"

#include <QString>
#include <QVariant>

#include <functional>
#include <map>
#include <vector>

namespace Engine {

// Calls to classes of the phone's own system, by name. Here a table of local functions answers them. Main thread only.
class NativeCalls {
public:
    using Function = std::function<QVariant(const QVariantList& arguments)>;
    struct Call {
        QString className;
        QString method;
        QVariantList arguments;
    };

    static NativeCalls& instance();

    // Providing it again replaces it; without a function the method is missing.
    void provide(const QString& className, const QString& method, Function function);
    // A missing class or method, and whatever the function throws, reach the caller as an Error.
    QVariant call(const QString& className, const QString& method, const QVariantList& arguments = {});

    // The latest calls, oldest first, failed ones included.
    const std::vector<Call>& calls() const { return m_calls; }
    int count(const QString& className, const QString& method) const;
    void forgetCalls() { m_calls.clear(); }

private:
    std::map<std::pair<QString, QString>, Function> m_functions;
    std::vector<Call> m_calls;
};

// Texts that the phone's system sends to a named object of the program, which nobody sees.
class NativeMessages {
public:
    using Handler = std::function<void(const QString& text)>;

    static NativeMessages& instance();

    [[nodiscard]] Subscription listen(const QString& object, const QString& method, Handler handler);
    // From any thread; it arrives on the main thread in a later frame. A text for nobody is logged, without itself.
    void send(const QString& object, const QString& method, const QString& text);

private:
    void deliver(const QString& object, const QString& method, const QString& text);
    struct Listener {
        QString object;
        QString method;
        Handler handler;
    };
    std::vector<std::shared_ptr<Listener>> m_listeners;
};

}  // namespace Engine
