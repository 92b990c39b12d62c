/*
 * Works out where a finger must touch or drag, without touching anything itself. Each answer comes
 * from a fresh Sight, so it holds for the screen as it is at the call and grows stale once that
 * moves. The scene and its hit tests count in window pixels; dividing by the canvas's scale factor
 * gives the layout units of the answers, and multiplying leads back.
 */
#include "app/desktop/remote_control/hands.h"

#include "engine/map/collider.h"
#include "engine/object/scene.h"
#include "engine/ui/input/hit_test.h"
#include "engine/ui/input/input.h"
#include "engine/ui/input/scroll_view.h"
#include "engine/ui/input/slider.h"
#include "engine/ui/layout/canvas.h"

#include <QJsonArray>
#include <QQuickWindow>

namespace App::Hands {
namespace {

QJsonObject place(const QPointF& at) { return {{"x", at.x()}, {"y", at.y()}}; }
QJsonObject fault(const QString& text) { return {{"fault", text}}; }

bool isList(const Engine::ScrollView* view) { return view->isLive() && view->vertical; }

// Begins with the object itself and returns the nearest list on the way up; null in gives null
// out.
Engine::ScrollView* listAround(const Engine::Behaviour* object)
{
    for (; object; object = object->parentObject()) {
        if (auto* const view = object->get<Engine::ScrollView>(); view && isList(view))
            return view;
    }
    return nullptr;
}

}  // namespace

QJsonObject placeOf(const Wanted& wanted)
{
    const Sight sight;
    const SeenObject* const seen = sight.Find(wanted);
    if (!seen)
        return fault(sight.WhyNot(wanted));
    const QPointF middle = seen->rect.center();
    // takesTap is asked with a height counted from below. In a window of 1920 pixels at scale 2, y
    // = 200 becomes 960 - 200 = 760 units, which is 1520 pixels.
    const QPointF fromBelow(middle.x(), seen->object->window()->height() / Engine::Canvas::scaleFactor() - middle.y());
    QJsonObject answer = place(middle);
    answer["takesTap"] = Engine::Input::instance().takesTap(fromBelow * Engine::Canvas::scaleFactor());
    return answer;
}

QJsonObject wayOfSlider(const Wanted& wanted, double value)
{
    const Sight sight;
    const SeenObject* const seen = sight.Find(wanted);
    if (!seen)
        return fault(sight.WhyNot(wanted));
    const auto* const slider = seen->object->getBelow<Engine::Slider>();
    if (!slider)
        return fault("that is no slider");
    if (value < slider->minimum() || value > slider->maximum())
        return fault(QString("it goes from %1 to %2").arg(slider->minimum()).arg(slider->maximum()));
    // A slider without a track of its own is measured by its whole object.
    const Engine::Behaviour* const track = slider->track ? slider->track : slider->object();
    const auto at = [&](double part) {
        // A hair inside, where the track ends with the slider.
        const QPointF local(std::clamp(part, 1e-6, 1 - 1e-6) * track->width(), track->height() / 2);
        return place(track->mapToScene(local) / Engine::Canvas::scaleFactor());
    };
    const double range = slider->maximum() - slider->minimum();
    // From 0 to 200, the value 50 lies at 0.25 of the track. A slider whose ends are equal would
    // divide by zero, so it gets the start.
    return {{"from", at(slider->normalizedValue())}, {"to", at(range > 0 ? (value - slider->minimum()) / range : 0)}};
}

QJsonObject wayInList(const Wanted& wanted, double pages)
{
    const Sight sight;
    const SeenObject* const seen = sight.Find(wanted);
    if (!seen)
        return fault(sight.WhyNot(wanted));
    const auto below = seen->object->getAllBelow<Engine::ScrollView>();
    // A list inside what is wanted goes before one around it.
    const auto inside = std::ranges::find_if(below, isList);
    const Engine::ScrollView* const list = inside != below.end() ? *inside : listAround(seen->object);
    if (!list)
        return fault("there is no list");
    const double hidden = list->content->height() - list->viewport->height();
    // The normalized position is 1 at the top and 0 at the bottom: with 1000 hidden, 0.75 means
    // 250 scrolled. Content shorter than the viewport makes hidden negative, which counts as 0.
    const double position = std::max(hidden, 0.0) * (1 - list->verticalNormalizedPosition());
    QJsonObject answer{{"position", position}};
    // Within one unit of the end that pages points to there is nothing to drag, and the answer has
    // the position alone.
    if (hidden <= 1 || (pages > 0 ? position >= hidden - 1 : position <= 1))
        return answer;
    const qreal scale = Engine::Canvas::scaleFactor();
    const QRectF inWindow = list->viewport->mapRectToScene(list->viewport->boundingRect());
    // The part of a list that reaches beyond the room of the screen is no place for a finger.
    const QRectF rect = QRectF(inWindow.topLeft() / scale, inWindow.size() / scale) & Sight::Room();
    // The finger goes against the list: half a page down in a list 800 high is a way of -400, from
    // 200 below the middle to 200 above it.
    const QPointF way(0, -pages * rect.height());
    // Other things may lie on the list.
    for (const double across : {0.5, 0.25, 0.75, 0.05, 0.95}) {
        for (const double down : {0.5, 0.4, 0.6, 0.3, 0.7}) {
            const QPointF middle = rect.topLeft() + QPointF(across * rect.width(), down * rect.height());
            // The drag must begin where the nearest list is this very one; a button on top or
            // another list nested in it would get the finger otherwise. The middle is tried first,
            // then places further off.
            if (listAround(Engine::topmostObjectAt((middle - way / 2) * scale)) == list) {
                answer["from"] = place(middle - way / 2);
                answer["to"] = place(middle + way / 2);
                return answer;
            }
        }
    }
    return fault("no finger reaches the list");
}

QJsonObject targets()
{
    const Sight sight;
    QJsonArray all, off;
    for (const SeenObject& seen : sight.All()) {
        const bool isTarget = seen.object->get<Engine::ClickReceiver>() || seen.object->get<Engine::Collider>();
        const auto* const control = seen.object->get<Engine::Control>();
        const bool isOff = control && !control->isUsable() && sight.CoverOf(seen) == Sight::Reachable;
        // A switched-off control is listed only where a finger could reach it; everything else
        // must take a tap right now.
        if (!isTarget || (!isOff && !sight.IsTappable(seen)))
            continue;
        QJsonObject target = place(seen.rect.center());
        target["name"] = seen.object->name();
        (isOff ? off : all) += target;
    }
    const QSizeF window = Engine::Scene::instance().stage()->size() / Engine::Canvas::scaleFactor();
    return {{"all", all}, {"off", off}, {"width", window.width()}, {"height", window.height()}};
}

}  // namespace App::Hands
