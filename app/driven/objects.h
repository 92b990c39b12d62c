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
    QRectF rect;      // in the stage's units, y downward; cut to what shows of it
    QString text;     // plain, of the object or of one of its components
    bool reachable = false;  // a press in its middle gets to it
};

QList<SeenObject> seenObjects();
// The topmost reachable one with that name, or with that text.
const SeenObject* findSeen(const QList<SeenObject>& seen, const QString& name, bool isText);
// Whether a text stands there as a whole or between other words.
bool showsText(const QString& shown, const QString& text);
// A line each: depth, type, name, rectangle, text, whether it can be tapped.
QString describe(const QList<SeenObject>& seen);
