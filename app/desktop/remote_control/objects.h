#pragma once
#include <QList>
#include <QPointF>
#include <QRectF>
#include <QString>

namespace Engine {
class Behaviour;
}

namespace App {

struct SeenObject {
    Engine::Behaviour* object = nullptr;
    int depth = 0;
    QRectF rect;   // in layout units from the upper left; cut to what shows of it
    QString text;  // plain, of the object or of one of its components
    int order = 0;
};

// A name or, in quotes, a text. Beside its own name an object answers to the texts of its property "aliases".
struct Wanted {
    QString word;
    bool isText = false;
};

// What of the scene a player sees now, in the order of drawing, topmost last.
class Sight {
public:
    enum Cover {
        Open,       // it is seen, but a press in its middle passes through it
        Reachable,  // a press gets to it
        Covered,
    };

    Sight();
    // What the interface has of the window: no notches and bars. In layout units from the window's upper left corner.
    static QRectF Room();
    const QList<SeenObject>& All() const { return m_all; }
    Cover CoverOf(const SeenObject& seen) const;
    bool IsTappable(const SeenObject& seen) const;
    // The topmost that fits and is not covered, one that a press reaches before any other; of those that stand on the
    // map, the one nearest to the middle of the screen.
    const SeenObject* Find(const Wanted& wanted) const;
    // Why `find` has nothing.
    QString WhyNot(const Wanted& wanted) const;
    // All that can be read. Costs little, unlike the description, which looks for what covers each object.
    QString Texts() const;
    // A line each: depth, type, name, rectangle, text, whether it can be tapped or something covers it.
    QString Describe() const;

private:
    QList<SeenObject> m_all;
};

// Whether that is the name of the object or of one of its components.
bool answersTo(const Engine::Behaviour* object, const QString& name);

// Whether a text stands there as a whole or between other words.
bool showsText(const QString& shown, const QString& text);

}  // namespace App
