/*
 * Answers calls by class and method name from a table of local functions, and passes texts to
 * listeners that are registered under an object and a method. A call is recorded before its
 * function is looked up, so one that fails is recorded as well. A text takes a detour through the
 * main loop: send() only posts it, and deliver() later finds the listeners that exist by then.
 */
#include "engine/device/native_calls.h"

#include "engine/async/main_loop.h"

namespace Engine {
namespace {

constexpr std::size_t REMEMBERED_CALLS = 200;

}  // namespace

NativeCalls& NativeCalls::instance()
{
    static NativeCalls* const calls = new NativeCalls;
    return *calls;
}

void NativeCalls::provide(const QString& className, const QString& method, Function function)
{
    m_functions[{className, method}] = std::move(function);
}

QVariant NativeCalls::call(const QString& className, const QString& method, const QVariantList& arguments)
{
    // The oldest call makes room before the new one is added, so the list holds at most 200.
    if (m_calls.size() == REMEMBERED_CALLS)
        m_calls.erase(m_calls.begin());
    m_calls.push_back({className, method, arguments});
    const auto found = m_functions.find({className, method});
    if (found == m_functions.end() || !found->second)
        throw Error(QStringLiteral("There is no %1.%2 here").arg(className, method));
    const Function function = found->second;  // it may provide another one
    return function(arguments);
}

int NativeCalls::count(const QString& className, const QString& method) const
{
    return int(std::count_if(m_calls.begin(), m_calls.end(),
                             [&](const Call& call) { return call.className == className && call.method == method; }));
}

NativeMessages& NativeMessages::instance()
{
    static NativeMessages* const messages = new NativeMessages;
    return *messages;
}

Subscription NativeMessages::listen(const QString& object, const QString& method, Handler handler)
{
    // The shared pointer is the listener's identity: ending the subscription removes exactly this
    // one, even if another has the same object and method.
    auto listener = std::make_shared<Listener>(Listener{object, method, std::move(handler)});
    m_listeners.push_back(listener);
    return Subscription([this, listener] { std::erase(m_listeners, listener); });
}

void NativeMessages::send(const QString& object, const QString& method, const QString& text)
{
    MainLoop::instance().post([this, object, method, text] { deliver(object, method, text); });
}

void NativeMessages::deliver(const QString& object, const QString& method, const QString& text)
{
    // A handler may add or remove listeners, so the loop walks over a copy, which also keeps a
    // running handler alive. One that an earlier handler has removed is skipped by the second look
    // into m_listeners; one that was added meanwhile hears only the next text.
    const auto listeners = m_listeners;
    bool heard = false;
    for (const auto& listener : listeners) {
        if (listener->object != object || listener->method != method
            || std::find(m_listeners.begin(), m_listeners.end(), listener) == m_listeners.end())
            continue;
        heard = true;
        MainLoop::guarded("a message of the phone's system", [&] { listener->handler(text); });
    }
    if (!heard)
        qWarning("Nobody hears the message %s to %s", qUtf8Printable(method), qUtf8Printable(object));
}

}  // namespace Engine
