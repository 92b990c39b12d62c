#pragma once
#include <QtGlobal>

namespace Engine {

class Behaviour;

enum class Axis { Horizontal, Vertical };

// What a group should know about an object along one axis. A negative value says nothing.
struct AxisSize {
    qreal min = -1;
    qreal preferred = -1;
    qreal flexible = -1;  // its share of the room that is left
};

// Something that knows how large it wants to be: a text, a group, a layout element.
class LayoutSize {
public:
    virtual ~LayoutSize() = default;
    virtual AxisSize layoutSize(Axis axis) const = 0;
    // Among those of one object the highest counts, value by value.
    virtual int layoutPriority() const { return 0; }

protected:
    // The groups above are laid out again. Call it when layoutSize() gives another answer.
    static void layoutSizeChanged(const Behaviour* object);
};

}  // namespace Engine
