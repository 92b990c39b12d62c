/*
 * Keeps reported events in memory, oldest first, and answers script expectations about them.
 * LogEvent fills the list, while findEvent and countEvents read it through the shared instance.
 * Scripts can use these two only after AddFacts has registered them.
 */
#include "platform/analytics/analytics_sdk.h"

#include "engine/json/json.h"
#include "engine/json/json_value.h"
#include "engine/script/script_facts.h"

#include <algorithm>

namespace Platform {
namespace {

// Event 2001 pushes out the first, so a script can neither find nor count anything older than the
// last 2000.
constexpr int KEPT_EVENTS = 2000;

QString toText(const AnalyticsSdk::Value& value)
{
    struct Write {
        QString operator()(qint64 number) const { return QString::number(number); }
        // Fifteen significant digits hide binary rounding: 0.1 + 0.2 gives "0.3", which a script
        // can write as it stands.
        QString operator()(double number) const { return QString::number(number, 'g', 15); }
        QString operator()(const QString& text) const { return text; }
    };
    return std::visit(Write(), value);
}

// Takes the event's name, then a JSON object of wanted parameters. Without the second word the
// object is empty, and any event of that name will do.
Engine::ScriptFacts::Answer findEvent(const QStringList& words)
{
    const QString name = words.value(0);
    const auto wanted = Engine::readJson<Engine::JsonValue>(words.value(1, QStringLiteral("{}")).toUtf8());
    if (wanted.error)
        return {false, wanted.error->toString()};
    QString nearest = QStringLiteral("no such event");
    for (const AnalyticsSdk::Event& event : AnalyticsSdk::Instance().Events()) {
        if (event.name != name)
            continue;
        QStringList differing;
        for (const auto& [parameter, value] : wanted.value->members()) {
            const AnalyticsSdk::Value* const sent = event.Find(parameter);
            // Text is compared first. A wanted number may also agree by value, so 1.5 matches a
            // parameter sent as the text "1.50".
            const bool equal = sent
                               && (toText(*sent) == value.toText()
                                   || (value.isNumber() && toText(*sent).toDouble() == value.toDouble()));
            if (!equal)
                differing += parameter + QStringLiteral(": ") + (sent ? toText(*sent) : QStringLiteral("none"));
        }
        if (differing.isEmpty())
            return {true, {}};
        // Overwritten by each candidate that fails, so the answer describes the latest event of
        // that name, not the one with the fewest differences.
        nearest = differing.join(QStringLiteral(", "));
    }
    return {false, nearest};
}

// Here the count comes first and the name second. The count is compared as text, so "01" doesn't
// match one event.
Engine::ScriptFacts::Answer countEvents(const QStringList& words)
{
    const auto& events = AnalyticsSdk::Instance().Events();
    const QString count = QString::number(
        std::count_if(events.begin(), events.end(), [&](const auto& event) { return event.name == words.value(1); }));
    return {count == words.value(0), QStringLiteral("there were ") + count};
}

}  // namespace

// With duplicate names the first wins. The pointer leads into this event's own list, so it must
// not outlive the event or a change to that list.
const AnalyticsSdk::Value* AnalyticsSdk::Event::Find(const QString& parameter) const
{
    const auto found =
        std::find_if(parameters.begin(), parameters.end(), [&](const auto& p) { return p.first == parameter; });
    return found == parameters.end() ? nullptr : &found->second;
}

AnalyticsSdk& AnalyticsSdk::Instance()
{
    static AnalyticsSdk sdk;
    return sdk;
}

void AnalyticsSdk::LogEvent(const Event& event)
{
    m_events += event;
    if (m_events.size() > KEPT_EVENTS)
        m_events.removeFirst();
}

// Clears the user id, engine events and exceptions along with the events, so nothing carries over
// to the next test.
void AnalyticsSdk::Forget() { *this = AnalyticsSdk(); }

void AnalyticsSdk::AddFacts()
{
    Engine::ScriptFacts::instance().addFact(QStringLiteral("event"), findEvent);
    Engine::ScriptFacts::instance().addFact(QStringLiteral("events"), countEvents);
}

}  // namespace Platform
