/*
 * Takes a picture of what the scene shows and works out which objects a press would reach.
 * seenObjects() walks the tree, sorts the visible objects by drawing order and compares each with
 * what a hit test finds at its middle. findSeen() and describe() then work on that list. It holds
 * plain pointers to live objects, so it must not be used after the scene has destroyed any of
 * them.
 */
#include "app/desktop/driven/objects.h"

#include "engine/object/behaviour.h"
#include "engine/object/scene.h"
#include "engine/ui/input/control.h"
#include "engine/ui/input/hit_test.h"
#include "engine/ui/input/input.h"
#include "engine/ui/input/pointer.h"
#include "engine/ui/layout/canvas.h"
#include "engine/ui/surface.h"
#include "engine/ui/text/label.h"

#include <QRegularExpression>

using Engine::Behaviour;

namespace {

QString textOf(const Behaviour* object)
{
    const auto* const label = dynamic_cast<const Engine::Label*>(object);
    // An object without a `text` property gives an empty string.
    return label ? label->shownText() : object->property("text").toString();
}

QString textOnObject(const Behaviour* object)
{
    QString text = textOf(object);
    // The object's own text goes first, then the first component that has one.
    for (const Behaviour* component : object->components()) {
        if (text.isEmpty())
            text = textOf(component);
    }
    return text;
}

// The object that a click there would go to.
Behaviour* clickedFrom(Behaviour* object)
{
    // Begins with the object itself and ends with null when nothing up to the root receives
    // clicks.
    while (object && !object->get<Engine::ClickReceiver>())
        object = object->parentObject();
    return object;
}

bool takesClicks(Behaviour* object)
{
    const Behaviour* const clicked = clickedFrom(object);
    const auto* const control = clicked ? clicked->get<Engine::Control>() : nullptr;
    // A control answers for itself; a plain receiver depends on whether the input allows
    // interaction there, and without a receiver the answer is false.
    return control ? control->isUsable() : clicked && Engine::Input::allowsInteraction(clicked);
}

bool isAtOrBelow(const Behaviour* object, const Behaviour* above)
{
    // An object counts as below itself. Climbing past the root leaves null, which is returned as
    // false.
    while (object && object != above)
        object = object->parentObject();
    return object;
}

// `behind`: all that is drawn before the object.
SeenObject::Cover coverOf(Behaviour* object, const QPointF& middle, const QSet<const Behaviour*>& behind)
{
    // `middle` is in layout units, while the hit test wants them scaled to the scene.
    Behaviour* const hit = Engine::topmostObjectAt(middle * Engine::Canvas::scaleFactor());
    if (!hit)
        return SeenObject::Open;
    Behaviour* const clicked = clickedFrom(hit);
    // What lies above in the tree is drawn behind it.
    const bool related = isAtOrBelow(hit, object) || isAtOrBelow(object, hit);
    // A press on a button's label may hit only the label, yet both lead to the same receiver, so
    // either counts as reached.
    if (related || (clicked && clicked == clickedFrom(object)))
        return SeenObject::Reachable;
    // A hit on something drawn earlier means that the press went through this object; a hit on
    // something drawn later means that it lies over it.
    return behind.contains(hit) ? SeenObject::Open : SeenObject::Covered;
}

struct Walk {
    struct Found : SeenObject {
        int order = 0;
    };
    std::vector<Found> found;

    void visit(Behaviour* object, int depth, int order, double opacity, QRectF shown)
    {
        opacity *= object->opacity();
        // Opacity multiplies on the way down: 0.1 within 0.1 is 0.01 and falls under the limit.
        // The whole branch is left out, since nothing in it can be more opaque.
        if (!object->isLive() || opacity < 0.02)
            return;
        if (const auto* const canvas = object->get<Engine::DrawOrder>())
            order = canvas->ownOrder().value_or(order);
        const QRectF inWindow = object->mapRectToScene(object->boundingRect());
        const qreal scale = Engine::Canvas::scaleFactor();
        const QRectF rect(inWindow.topLeft() / scale, inWindow.size() / scale);
        // Only a clipping object narrows the area for its children. Others may have children that
        // show outside them, so the walk goes on below even when the object itself is out of view.
        if (object->clip())
            shown &= rect;
        if (const QRectF visible = rect & shown; !visible.isEmpty()) {
            Found seen;
            seen.object = object;
            seen.depth = depth;
            seen.rect = visible;
            seen.text = textOnObject(object);
            seen.order = order;
            found.push_back(seen);
        }
        for (Behaviour* child : object->childObjects())
            visit(child, depth + 1, order, opacity, shown);
    }
};

QString typeName(const Behaviour* object)
{
    // Layouts add a number to the class that they begin with.
    static const QRegularExpression added("_QML(TYPE)?_\\d+$");
    // Engine::Label_QMLTYPE_12 becomes Label.
    return QString::fromLatin1(object->metaObject()->className()).section("::", -1).remove(added);
}

}  // namespace

QList<SeenObject> seenObjects()
{
    Walk walk;
    for (Behaviour* root : Engine::Scene::instance().roots())
        walk.visit(root, 0, 0, 1, QRectF(QPointF(), Engine::Canvas::rootSize()));
    // The sort must be stable: within one order the walk's sequence stays, with parents before
    // their children.
    std::stable_sort(walk.found.begin(), walk.found.end(),
                     [](const auto& a, const auto& b) { return a.order < b.order; });
    QList<SeenObject> all;
    QSet<const Behaviour*> behind;
    for (Walk::Found& seen : walk.found) {
        seen.cover = coverOf(seen.object, seen.rect.center(), behind);
        // Added after its own check, so that `behind` holds just what was drawn before the object
        // being looked at.
        behind += seen.object;
        all += std::move(seen);
    }
    return all;
}

bool showsText(const QString& shown, const QString& text)
{
    // An empty text would be found at every position.
    if (text.isEmpty())
        return false;
    // Moves on by one character and not by the text's length, so overlapping finds are tried too.
    for (qsizetype at = 0; (at = shown.indexOf(text, at)) >= 0; ++at) {
        const auto isInside = [&](qsizetype a, qsizetype b) {
            return a >= 0 && b < shown.size() && shown[a].isLetterOrNumber() && shown[b].isLetterOrNumber();
        };
        // Neither end may cut a word in two: "Play" is found in "Play now" but not in "Player",
        // where y and e are both letters.
        if (!isInside(at - 1, at) && !isInside(at + text.size() - 1, at + text.size()))
            return true;
    }
    return false;
}

const SeenObject* findSeen(const QList<SeenObject>& seen, const QString& name, bool isText)
{
    // The first round takes whole matches only, so a text "Go" wins over "Go home" even if that is
    // drawn above it. Names have no second round. Each round runs backwards, because the topmost
    // object is last.
    for (const bool whole : {true, false}) {
        for (qsizetype i = seen.size() - 1; i >= 0; --i) {
            const SeenObject& one = seen[i];
            const bool fits = !isText ? whole && one.object->name() == name
                              : whole ? one.text == name
                                      : showsText(one.text, name);
            // The result points into the caller's list and is valid only as long as that list is
            // unchanged.
            if (fits && one.cover == SeenObject::Reachable)
                return &one;
        }
    }
    return nullptr;
}

QString describe(const QList<SeenObject>& seen)
{
    QString text;
    for (const SeenObject& one : seen) {
        // A press may reach an object that does nothing with it, so being reachable is not enough
        // for "tap".
        const bool tappable = one.cover == SeenObject::Reachable && takesClicks(one.object);
        // Line breaks in a text are written as \n to keep each object on one line. The text and
        // the mark go in with one arg() call, so a %9 within the text is not taken for the mark's
        // place.
        text += QString("%1 %2 %3 %4,%5 %6x%7%8%9\n")
                    .arg(one.depth)
                    .arg(typeName(one.object), one.object->name().isEmpty() ? QString("-") : one.object->name())
                    .arg(qRound(one.rect.x()))
                    .arg(qRound(one.rect.y()))
                    .arg(qRound(one.rect.width()))
                    .arg(qRound(one.rect.height()))
                    .arg(one.text.isEmpty() ? QString() : " \"" + QString(one.text).replace('\n', "\\n") + '"',
                         tappable                           ? QString(" tap")
                         : one.cover == SeenObject::Covered ? QString(" covered")
                                                            : QString());
    }
    return text;
}
