#pragma once
#include <QHash>
#include <QString>
#include <QStringList>

#include <functional>

namespace Engine {

// What a script that plays the program can ask and order beyond taps and texts. Every layer adds what it knows, so that
// whoever runs the script knows no feature:
//
//     ScriptFacts::instance().addFact("screen", [](const QStringList& words) { ... });    wait screen 12
//     ScriptFacts::instance().addOrder("device network", [](const QStringList& words) { ... });    device network off
//
// Words come without their quotes. Orders run inside a frame, facts are asked between two.
class ScriptFacts {
public:
    struct Answer {
        bool holds = false;
        QString found;  // what is there instead, for the line that reports it: "screen 3"
    };
    using Fact = std::function<Answer(const QStringList& words)>;
    // Answers what was wrong with the words, or nothing.
    using Order = std::function<QString(const QStringList& words)>;

    static ScriptFacts& instance();

    // Adding a name again replaces it.
    void addFact(const QString& name, Fact fact) { m_facts[name] = std::move(fact); }
    void addOrder(const QString& name, Order order) { m_orders[name] = std::move(order); }

    bool knowsFact(const QString& name) const { return m_facts.contains(name); }
    Answer ask(const QString& name, const QStringList& words) const;
    // The longest name at the beginning of the words decides; what follows it is handed over.
    QString order(const QStringList& words) const;

private:
    QHash<QString, Fact> m_facts;
    QHash<QString, Order> m_orders;
};

}  // namespace Engine
