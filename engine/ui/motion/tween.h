#pragma once
#include "engine/async/life.h"
#include "engine/ui/motion/ease.h"

#include <QColor>
#include <QPointF>
#include <QSizeF>

#include <algorithm>
#include <functional>

namespace Engine {

class Behaviour;
class Timeline;

// Whether the owner of a motion is still there. An object of the scene counts as gone from the call of destroy() on.
class Liveness {
public:
    explicit Liveness(const Owner* owner);
    explicit operator bool() const;
    const Owner* owner() const { return m_owner; }
    const Life& life() const { return m_life; }

private:
    const Owner* m_owner;
    const Behaviour* m_object;
    Life m_life;
};

// A change of one property over time. It does nothing by itself: start() it alone, or put it into a Timeline.
//
//     Tween::scale(icon, 1.2, 0.25).start();
//
// Started alone it ends a running single tween of the same property, whose completion then never comes. Its owner is
// the object that it changes: it goes on while that is hidden and ends silently when it is destroyed.
class Tween {
public:
    enum class Property {
        Anchors,
        AnchorsX,
        Position,
        ScreenPosition,
        Size,
        Scale,
        Rotation,
        Turn,
        Color,
        Alpha,
        Fill,
        Other
    };
    // Writes the value at a part of the way: 0 is the start, 1 the end.
    using Step = std::function<void(double part)>;
    // Reads the start values when the tween's turn has come.
    using Begin = std::function<Step()>;

    Tween(const Owner* target, Property property, double seconds, Begin begin)
        : m_target(target), m_property(property), m_seconds(seconds), m_begin(std::move(begin))
    {
    }

    // --- The rectangle
    static Tween anchors(Behaviour* object, const QPointF& min, const QPointF& max, double seconds);
    // x of both anchors; y stays.
    static Tween anchorsX(Behaviour* object, double min, double max, double seconds);
    static Tween position(Behaviour* object, const QPointF& anchoredPosition, double seconds);
    static Tween screenPosition(Behaviour* object, const QPointF& screen, double seconds);
    static Tween size(Behaviour* object, const QSizeF& sizeDelta, double seconds);
    static Tween scale(Behaviour* object, double scale, double seconds);
    static Tween scale(Behaviour* object, const QPointF& scale, double seconds);
    // To an angle, by the shortest way; or by an angle. Counter-clockwise.
    static Tween rotation(Behaviour* object, double degrees, double seconds);
    static Tween rotationBy(Behaviour* object, double degrees, double seconds);
    // About the upright axis, like a card that is turned over.
    static Tween turn(Behaviour* object, double degrees, double seconds);

    struct Shaking {
        QPointF strength{10, 10};
        int perSecond = 10;      // how often it changes its direction
        double randomness = 90;  // degrees by which the direction may differ from straight back
        bool fadeOut = true;
    };
    static Tween shake(Behaviour* object, double seconds, const Shaking& how);
    static Tween shake(Behaviour* object, double seconds) { return shake(object, seconds, Shaking()); }

    // --- The look, for everything that has the property: pictures, panels, labels; alpha also for a CanvasGroup
    template <class T>
    static Tween color(T* graphic, const QColor& to, double seconds)
    {
        return value(
            graphic, Property::Color, seconds, [graphic] { return QColor(graphic->color()); }, to,
            [graphic](const QColor& color) { graphic->setColor(color); });
    }
    template <class T>
    static Tween alpha(T* graphic, double to, double seconds)
    {
        return value(
            graphic, Property::Alpha, seconds, [graphic] { return double(graphic->alpha()); }, to,
            [graphic](double alpha) { graphic->setAlpha(alpha); });
    }
    template <class T>
    static Tween fill(T* image, double to, double seconds)
    {
        return value(
            image, Property::Fill, seconds, [image] { return double(image->fillAmount()); }, to,
            [image](double amount) { image->setFillAmount(amount); });
    }

    // --- Anything else
    static Tween number(const Owner* owner, double from, double to, double seconds, std::function<void(double)> set);
    template <class T, class Get, class Set>
    static Tween value(const Owner* target, Property property, double seconds, Get get, const T& to, Set set)
    {
        return Tween(target, property, seconds, [get, to, set] {
            return Step([from = T(get()), to, set](double part) { set(mix(from, to, part)); });
        });
    }
    // Exact at both ends.
    static double mix(double from, double to, double part) { return part == 1 ? to : from + (to - from) * part; }
    static QPointF mix(const QPointF& from, const QPointF& to, double part);
    static QSizeF mix(const QSizeF& from, const QSizeF& to, double part);
    static QColor mix(const QColor& from, const QColor& to, double part);

    Tween& ease(const Easing& easing)
    {
        m_easing = easing;
        return *this;
    }
    Tween& onComplete(std::function<void()> function)
    {
        m_completed = std::move(function);
        return *this;
    }

    Timeline start() const;
    // Ends the single tweens of an object, or those of one property.
    static void stop(const Owner* target);
    static void stop(const Owner* target, Property property);

private:
    friend class Timeline;
    friend struct TweenRunner;
    Liveness m_target;
    Property m_property;
    double m_seconds;
    Begin m_begin;
    Easing m_easing;
    std::function<void()> m_completed;
};

}  // namespace Engine
