#pragma once
#include <QList>
#include <QPointF>
#include <QRectF>
#include <QString>

namespace Engine {
class Behaviour;
}

// What of the scene a player sees, in the order of drawing, topmost last.
struct SeenObject {
    Engine::Behaviour* object = nullptr;
    int depth = 0;
    QRectF rect;   // in layout units from the upper left; cut to what shows of it
    QString text;  // plain, of the object or of one of its components
    enum Cover {
        Open,       // it is seen, but a press in its middle passes through it
        Reachable,  // a press gets to it
        Covered,
    } cover = Open;
};

QList<SeenObject> seenObjects();
// The topmost reachable one with that name, or with that text.
const SeenObject* findSeen(const QList<SeenObject>& seen, const QString& name, bool isText);
// Whether a text stands there as a whole or between other words.
bool showsText(const QString& shown, const QString& text);
// A line each: depth, type, name, rectangle, text, whether it can be tapped or something covers it.
QString describe(const QList<SeenObject>& seen);
