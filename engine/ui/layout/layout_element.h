/*
 * Stores sizes set by hand for its object, three values for each axis, and gives them out through
 * layoutSize() when a group asks. A setter that changes a value, and each switch on or off, calls
 * layoutSizeChanged(), so that the groups above are laid out again. Its priority of 1 puts it
 * before parts that keep the default of 0.
 */
#pragma once
#include "engine/object/behaviour.h"
#include "engine/ui/layout/layout_size.h"

namespace Engine {

// Tells the group above how large its object wants to be, whatever the object's own parts say. In its `components`
// list. Negative values (the default) leave it to them.
class LayoutElement : public Engine::Behaviour, public LayoutSize {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal minWidth READ minWidth WRITE setMinWidth FINAL)
    Q_PROPERTY(qreal minHeight READ minHeight WRITE setMinHeight FINAL)
    Q_PROPERTY(qreal preferredWidth READ preferredWidth WRITE setPreferredWidth FINAL)
    Q_PROPERTY(qreal preferredHeight READ preferredHeight WRITE setPreferredHeight FINAL)
    Q_PROPERTY(qreal flexibleWidth READ flexibleWidth WRITE setFlexibleWidth FINAL)
    Q_PROPERTY(qreal flexibleHeight READ flexibleHeight WRITE setFlexibleHeight FINAL)
    // The group leaves the object where it is, and no room for it.
    Q_PROPERTY(bool ignoreLayout READ ignoresLayout WRITE setIgnoreLayout FINAL)

public:
    explicit LayoutElement(QQuickItem* parent = nullptr) : Behaviour(parent) {}

    qreal minWidth() const { return m_across.min; }
    void setMinWidth(qreal width) { change(m_across.min, width); }
    qreal minHeight() const { return m_down.min; }
    void setMinHeight(qreal height) { change(m_down.min, height); }
    qreal preferredWidth() const { return m_across.preferred; }
    void setPreferredWidth(qreal width) { change(m_across.preferred, width); }
    qreal preferredHeight() const { return m_down.preferred; }
    void setPreferredHeight(qreal height) { change(m_down.preferred, height); }
    qreal flexibleWidth() const { return m_across.flexible; }
    void setFlexibleWidth(qreal share) { change(m_across.flexible, share); }
    qreal flexibleHeight() const { return m_down.flexible; }
    void setFlexibleHeight(qreal share) { change(m_down.flexible, share); }
    bool ignoresLayout() const { return m_ignore; }
    void setIgnoreLayout(bool ignore) { change(m_ignore, ignore); }

    // The values go out as they were set: with only minWidth at 50 the horizontal answer is 50,
    // -1, -1, and the two negative ones leave the choice to parts of lower priority.
    AxisSize layoutSize(Axis axis) const override { return axis == Axis::Horizontal ? m_across : m_down; }
    int layoutPriority() const override { return 1; }

protected:
    // Coming or going alters what the object wants without a setter being called, so both report
    // it.
    void onEnabled() override { layoutSizeChanged(this); }
    void onDisabled() override { layoutSizeChanged(this); }

private:
    template <class T>
    void change(T& member, const T& value)
    {
        // An equal value, as from a binding that is evaluated again, must not cause a new layout.
        if (member == value)
            return;
        // Stored before the report, so that whoever asks from then on reads the new value.
        member = value;
        layoutSizeChanged(this);
    }

    AxisSize m_across;
    AxisSize m_down;
    bool m_ignore = false;
};

}  // namespace Engine
