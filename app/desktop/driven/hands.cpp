/*
 * Tells a driver of the game, in JSON, where to press or drag, and scrolls lists for it. Each call
 * takes a new Sight of the scene; those that look for one object answer with a `fault` text when
 * it cannot be found or used. Places are in layout units, which is why scene positions are divided
 * by the canvas scale. Only scroll() changes anything.
 */
#include "app/desktop/driven/hands.h"

#include "engine/map/collider.h"
#include "engine/ui/input/scroll_view.h"
#include "engine/ui/input/slider.h"
#include "engine/ui/layout/canvas.h"

#include <QJsonArray>

namespace Hands {
namespace {

QJsonObject place(const QPointF& at) { return {{"x", at.x()}, {"y", at.y()}}; }
QJsonObject fault(const QString& text) { return {{"fault", text}}; }

}  // namespace

QJsonObject placeOf(const Wanted& wanted)
{
    const Sight sight;
    const SeenObject* const seen = sight.find(wanted);
    return seen ? place(seen->rect.center()) : fault(sight.whyNot(wanted));
}

QJsonObject wayOfSlider(const Wanted& wanted, double value)
{
    const Sight sight;
    const SeenObject* const seen = sight.find(wanted);
    if (!seen)
        return fault(sight.whyNot(wanted));
    const auto* const slider = seen->object->getBelow<Engine::Slider>();
    if (!slider)
        return fault("that is no slider");
    if (value < slider->minimum() || value > slider->maximum())
        return fault(QString("it goes from %1 to %2").arg(slider->minimum()).arg(slider->maximum()));
    // A slider without a track is measured along its own object.
    const Engine::Behaviour* const track = slider->track ? slider->track : slider->object();
    const auto at = [&](double part) {
        // A hair inside, where the track ends with the slider.
        const QPointF local(std::clamp(part, 1e-6, 1 - 1e-6) * track->width(), track->height() / 2);
        return place(track->mapToScene(local) / Engine::Canvas::scaleFactor());
    };
    const double range = slider->maximum() - slider->minimum();
    // On a slider from 10 to 30 the value 15 lies at (15 - 10) / 20 = 0.25 of the track. When both
    // ends are equal the part is 0, which avoids a division by zero.
    return {{"from", at(slider->normalizedValue())}, {"to", at(range > 0 ? (value - slider->minimum()) / range : 0)}};
}

QJsonObject scroll(const Wanted& wanted, double pages)
{
    const Sight sight;
    const SeenObject* const seen = sight.find(wanted);
    if (!seen)
        return fault(sight.whyNot(wanted));
    const auto isList = [](const Engine::ScrollView* view) { return view->isLive() && view->vertical; };
    const auto below = seen->object->getAllBelow<Engine::ScrollView>();
    // A live vertical list below the object is preferred. Failing that, the loop climbs from the
    // object itself to the nearest one around it.
    Engine::ScrollView* list = std::ranges::any_of(below, isList) ? *std::ranges::find_if(below, isList) : nullptr;
    for (const Engine::Behaviour* above = seen->object; above && !list; above = above->parentObject()) {
        if (auto* const view = above->get<Engine::ScrollView>(); view && isList(view))
            list = view;
    }
    if (!list)
        return fault("there is no list");
    const double hidden = list->content->height() - list->viewport->height();
    // With no more than one unit out of view there is nothing to scroll, and the divisions by
    // `hidden` below stay possible.
    if (hidden <= 1)
        return {{"moved", false}};
    const double before = std::clamp(list->verticalNormalizedPosition(), 0.0, 1.0);
    // Positive pages lower the position. With content of 1000 and a viewport of 400, 600 are
    // hidden: one page leads from 1 to 1 - 400 / 600 = 0.33, and the next is cut off at 0.
    const double after = std::clamp(before - pages * list->viewport->height() / hidden, 0.0, 1.0);
    // A movement still under way would carry the list off the position set next.
    list->stopMovement();
    list->setVerticalNormalizedPosition(after);
    // False when the list stayed within one unit of its place, as at its end, so a caller can
    // scroll until then.
    return {{"moved", std::abs(after - before) * hidden > 1}};
}

QJsonObject targets()
{
    const Sight sight;
    QJsonArray all;
    for (const SeenObject& seen : sight.all()) {
        // An object with a collider can be a target without any click receiver.
        const bool isTarget = seen.object->get<Engine::ClickReceiver>() || seen.object->get<Engine::Collider>();
        if (!isTarget || !sight.isTappable(seen))
            continue;
        QJsonObject target = place(seen.rect.center());
        target["name"] = seen.object->name();
        all += target;
    }
    return {
        {"all", all}, {"width", Engine::Canvas::rootSize().width()}, {"height", Engine::Canvas::rootSize().height()}};
}

}  // namespace Hands
