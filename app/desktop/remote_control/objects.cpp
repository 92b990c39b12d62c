/*
 * Finds out what a player can see and touch. Sight walks the scene's trees once and keeps each
 * visible object with its rectangle, text and drawing order, sorted from back to front. Find,
 * WhyNot and Describe search that list, but CoverOf and IsTappable also ask the live scene what
 * lies at a point. A Sight is therefore good for one moment: make it, ask it and drop it before
 * the next frame.
 */
#include "app/desktop/remote_control/objects.h"

#include "app/desktop/remote_control/phone_keyboard.h"
#include "app/desktop/remote_control/wording.h"
#include "engine/map/collider.h"
#include "engine/map/world.h"
#include "engine/map/world_place.h"
#include "engine/object/behaviour.h"
#include "engine/object/scene.h"
#include "engine/ui/input/control.h"
#include "engine/ui/input/hit_test.h"
#include "engine/ui/input/input.h"
#include "engine/ui/input/pointer.h"
#include "engine/ui/layout/canvas.h"
#include "engine/ui/layout/window_room.h"
#include "engine/ui/surface.h"
#include "engine/ui/text/label.h"

#include <QRegularExpression>

namespace App {

using Engine::Behaviour;

namespace {

QString textOf(const Behaviour* object)
{
    const auto* const label = dynamic_cast<const Engine::Label*>(object);
    return label ? label->shownText() : object->property("text").toString();
}

// The object's own text goes first, then that of its first component that has one.
QString textOnObject(const Behaviour* object)
{
    QString text = textOf(object);
    for (const Behaviour* component : object->components()) {
        if (text.isEmpty())
            text = textOf(component);
    }
    return text;
}

// The object that a click there would go to.
Behaviour* clickedFrom(Behaviour* object)
{
    while (object && !object->get<Engine::ClickReceiver>())
        object = object->parentObject();
    return object;
}

// A collider is enough by itself. Otherwise the nearest click receiver at or above the object
// decides: by its control if it has one, else by whether input allows interaction there.
bool takesClicks(Behaviour* object)
{
    if (object->get<Engine::Collider>())
        return true;
    const Behaviour* const clicked = clickedFrom(object);
    const auto* const control = clicked ? clicked->get<Engine::Control>() : nullptr;
    return control ? control->isUsable() : clicked && Engine::Input::allowsInteraction(clicked);
}

// An object counts as below itself, and null is below nothing, so a hit test's result can be
// passed unchecked.
bool isAtOrBelow(const Behaviour* object, const Behaviour* above)
{
    while (object && object != above)
        object = object->parentObject();
    return object;
}

// A name has to match entirely, so it fits in the whole pass alone. A text fits whole if it equals
// one of its readings, or names a place in the world; in the other pass it may be a part of a
// reading.
bool fits(const SeenObject& seen, const Wanted& wanted, bool whole)
{
    if (!wanted.isText)
        return whole && answersTo(seen.object, wanted.word);
    const QStringList readings = Wording::readingsOf(seen.text);
    if (!whole)
        return std::ranges::any_of(readings, [&](const QString& text) { return showsText(text, wanted.word); });
    return readings.contains(wanted.word)
           || (seen.object->get<Engine::WorldPlace>() && answersTo(seen.object, wanted.word));
}

double heightOfWindow() { return Engine::Scene::instance().stage()->height(); }

double distanceFromTheMiddle(const SeenObject& seen)
{
    return QLineF(seen.rect.center(), Sight::Room().center()).length();
}

struct Walk {
    QList<SeenObject> found;

    // Goes down with what children inherit: the product of the opacities, the drawing order and
    // the part of the screen not clipped away. Two objects at 0.1 make 0.01, so the inner one and
    // all below it are dropped.
    void Visit(Behaviour* object, int depth, int order, double opacity, QRectF shown)
    {
        opacity *= object->opacity();
        if (!object->isLive() || opacity < 0.02 || (!object->isVisible() && object->get<Engine::WorldPlace>()))
            return;
        // An order of its own holds for the object and everything below it, until a child sets
        // another.
        if (const auto* const canvas = object->get<Engine::DrawOrder>())
            order = canvas->ownOrder().value_or(order);
        const QRectF inWindow = object->mapRectToScene(object->boundingRect());
        const qreal scale = Engine::Canvas::scaleFactor();
        const QRectF rect(inWindow.topLeft() / scale, inWindow.size() / scale);
        // Narrowed before the test below, for the object as well as its children.
        if (object->clip())
            shown &= rect;
        if (const QRectF visible = rect & shown; !visible.isEmpty()) {
            SeenObject seen;
            seen.object = object;
            seen.depth = depth;
            seen.rect = visible;
            seen.text = textOnObject(object);
            seen.order = order;
            found.push_back(seen);
        }
        // Children are visited even if the object itself is out of sight, as they may reach beyond
        // its rectangle.
        for (Behaviour* child : object->childObjects())
            Visit(child, depth + 1, order, opacity, shown);
    }
};

QString typeName(const Behaviour* object)
{
    // Layouts add a number to the class that they begin with.
    static const QRegularExpression added("_QML(TYPE)?_\\d+$");
    // "Engine::Label" becomes "Label", and "Shop_QMLTYPE_12" becomes "Shop".
    return QString::fromLatin1(object->metaObject()->className()).section("::", -1).remove(added);
}

}  // namespace

QRectF Sight::Room()
{
    const QRectF rect = Engine::roomInWindow();
    // The room's y counts from below, a Sight's from above: in a window 1000 high, a room at 40
    // with height 900 starts 1000 - 40 - 900 = 60 from the top.
    const QPointF corner(rect.x(), heightOfWindow() - rect.y() - rect.height());
    return {corner / Engine::Canvas::scaleFactor(), Engine::Canvas::rootSize()};
}

Sight::Sight()
{
    Walk walk;
    for (Behaviour* root : Engine::Scene::instance().roots())
        walk.Visit(root, 0, 0, 1, Room());
    m_all = std::move(walk.found);
    // Stable, so that objects of equal order keep the order of the tree. CoverOf and Find rely on
    // later entries lying further in front.
    std::stable_sort(m_all.begin(), m_all.end(), [](const auto& a, const auto& b) { return a.order < b.order; });
}

// Judges by the middle of the visible part alone: Reachable if a touch there goes to the object,
// Open if it is in sight but does not get the touch, Covered if something lies over it.
Sight::Cover Sight::CoverOf(const SeenObject& seen) const
{
    const qreal scale = Engine::Canvas::scaleFactor();
    const QPointF middle = seen.rect.center() * scale;
    if (heightOfWindow() - middle.y() < PhoneKeyboard::CoveredHeight())
        return Covered;
    Behaviour* const hit = Engine::topmostObjectAt(middle);
    // No interface is hit there, so the touch falls through to the world, where a collider at or
    // below the object may take it.
    if (!hit) {
        const QPointF screen(middle.x(), heightOfWindow() - middle.y());
        const auto inTheWorld = Engine::World::instance().hitAt(screen);
        const Engine::Collider* const collider = inTheWorld ? inTheWorld->collider : nullptr;
        return collider && isAtOrBelow(seen.object, collider->object()) ? Reachable : Open;
    }
    Behaviour* const clicked = clickedFrom(hit);
    // What lies above in the tree is drawn behind it.
    const bool related = isAtOrBelow(hit, seen.object) || isAtOrBelow(seen.object, hit);
    // Two objects with the same click receiver count as one, such as a button's icon and its
    // caption.
    if (related || (clicked && clicked == clickedFrom(seen.object)))
        return Reachable;
    const auto isHit = [hit](const SeenObject& one) { return one.object == hit; };
    // Searches just the entries before this one, so seen must be a reference into this Sight's own
    // list, not a copy. A hit among them lies behind the object; one after it, or in no entry,
    // covers it.
    return std::any_of(m_all.constData(), &seen, isHit) ? Open : Covered;
}

bool Sight::IsTappable(const SeenObject& seen) const
{
    // A row or an advert's button takes its taps through a button inside it.
    Behaviour* taker = seen.object;
    if (!taker->get<Engine::ClickReceiver>()) {
        Behaviour* const hit = Engine::topmostObjectAt(seen.rect.center() * Engine::Canvas::scaleFactor());
        // With no hit, the object itself stays the taker.
        if (isAtOrBelow(hit, taker))
            taker = hit;
    }
    return takesClicks(taker) && CoverOf(seen) == Reachable;
}

// What can be touched goes before what is merely in sight, and a whole match before a part. The
// result points into this Sight and dies with it.
const SeenObject* Sight::Find(const Wanted& wanted) const
{
    for (const Cover cover : {Reachable, Open}) {
        for (const bool whole : {true, false}) {
            const SeenObject* onTheMap = nullptr;
            // From front to back, so the foremost match wins. Places on the map are held back: the
            // one nearest to the middle is returned if nothing else of the same rank fits.
            for (auto one = m_all.crbegin(); one != m_all.crend(); ++one) {
                if (!fits(*one, wanted, whole) || CoverOf(*one) != cover)
                    continue;
                if (!one->object->get<Engine::WorldPlace>())
                    return &*one;
                if (!onTheMap || distanceFromTheMiddle(*one) < distanceFromTheMiddle(*onTheMap))
                    onTheMap = &*one;
            }
            if (onTheMap)
                return onTheMap;
        }
    }
    return nullptr;
}

// Meant for after Find has returned null: a match in the list can then only be covered.
QString Sight::WhyNot(const Wanted& wanted) const
{
    QStringList texts;
    for (const SeenObject& seen : m_all) {
        if (fits(seen, wanted, true) || fits(seen, wanted, false))
            return "it is there, but something covers it";
        // Prepended, so that the foremost texts survive the cut to 600 characters below.
        if (!seen.text.isEmpty())
            texts.prepend('"' + seen.text + '"');
    }
    if (!wanted.isText)
        return "nothing of that name shows";
    return texts.isEmpty() ? QString("there is no text") : "there is " + texts.join(", ").left(600);
}

bool answersTo(const Behaviour* object, const QString& name)
{
    const auto bears = [&](const Behaviour* one) {
        return one->objectName() == name || one->property("aliases").toStringList().contains(name);
    };
    return bears(object) || std::ranges::any_of(object->components(), bears);
}

// Finds the text where it is no piece of a longer word or number: "12" is not in "112", but in
// "112 12" the search goes on and finds the second.
bool showsText(const QString& shown, const QString& text)
{
    // indexOf finds an empty text everywhere, so it would match whatever is shown.
    if (text.isEmpty())
        return false;
    for (qsizetype at = 0; (at = shown.indexOf(text, at)) >= 0; ++at) {
        const auto isInside = [&](qsizetype a, qsizetype b) {
            return a >= 0 && b < shown.size() && shown[a].isLetterOrNumber() && shown[b].isLetterOrNumber();
        };
        // An end is inside a word if the characters on both sides of it are letters or digits; at
        // the edge of the shown text it never is.
        if (!isInside(at - 1, at) && !isInside(at + text.size() - 1, at + text.size()))
            return true;
    }
    return false;
}

QString Sight::Texts() const
{
    QStringList texts;
    for (const SeenObject& one : m_all)
        texts += one.text;
    return texts.join('\n');
}

QString Sight::Describe() const
{
    QString text;
    for (const SeenObject& one : m_all) {
        const Cover cover = CoverOf(one);
        const bool tappable = cover == Reachable && takesClicks(one.object);
        // Gives lines such as: 3 Label title 24,600 120x40 "Buy" tap. Line breaks in a text are
        // escaped to keep one line for each object, and the text goes in with the last arg, so
        // that a %1 in it stays as it is.
        text += QString("%1 %2 %3 %4,%5 %6x%7%8%9\n")
                    .arg(one.depth)
                    .arg(typeName(one.object), one.object->name().isEmpty() ? QString("-") : one.object->name())
                    .arg(qRound(one.rect.x()))
                    .arg(qRound(one.rect.y()))
                    .arg(qRound(one.rect.width()))
                    .arg(qRound(one.rect.height()))
                    .arg(one.text.isEmpty() ? QString() : " \"" + QString(one.text).replace('\n', "\\n") + '"',
                         tappable           ? QString(" tap")
                         : cover == Covered ? QString(" covered")
                                            : QString());
    }
    return text;
}

}  // namespace App
