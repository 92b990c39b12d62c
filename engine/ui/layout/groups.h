#pragma once
#include "engine/object/behaviour.h"
#include "engine/ui/layout/layout_size.h"

#include <QHash>

#include <optional>

namespace Engine {

// Puts the children of its object in order: those that are shown and do not opt out (LayoutElement). It is laid out in
// the layout phase after a change of its size, its children, their liveness or wanted sizes, or when rectSize() is
// asked. A child's LayoutElement says how large it becomes; else the size that the layout or code gave it; else what
// its text or its own group needs. A group may itself be the object, or stand in its `components` list.
class Group : public Engine::Behaviour, public LayoutSize {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use VerticalGroup, HorizontalGroup or GridGroup")
    // All sides; one that is set by itself keeps its own.
    Q_PROPERTY(qreal padding READ padding WRITE setPadding FINAL)
    Q_PROPERTY(qreal paddingLeft READ paddingLeft WRITE setPaddingLeft FINAL)
    Q_PROPERTY(qreal paddingRight READ paddingRight WRITE setPaddingRight FINAL)
    Q_PROPERTY(qreal paddingTop READ paddingTop WRITE setPaddingTop FINAL)
    Q_PROPERTY(qreal paddingBottom READ paddingBottom WRITE setPaddingBottom FINAL)
    // Where the children lie when they do not need all the room.
    Q_PROPERTY(Align align READ align WRITE setAlign FINAL)
    // The object becomes as large as its children need.
    Q_PROPERTY(bool fitWidth READ fitsWidth WRITE setFitWidth FINAL)
    Q_PROPERTY(bool fitHeight READ fitsHeight WRITE setFitHeight FINAL)

public:
    enum Align {
        UpperLeft,
        UpperCenter,
        UpperRight,
        MiddleLeft,
        MiddleCenter,
        MiddleRight,
        LowerLeft,
        LowerCenter,
        LowerRight
    };
    Q_ENUM(Align)

    explicit Group(QQuickItem* parent = nullptr) : Behaviour(parent) {}

    qreal padding() const { return m_padding; }
    void setPadding(qreal padding) { change(m_padding, padding); }
    qreal paddingLeft() const { return side(0); }
    void setPaddingLeft(qreal padding) { change(m_sides[0], padding); }
    qreal paddingRight() const { return side(1); }
    void setPaddingRight(qreal padding) { change(m_sides[1], padding); }
    qreal paddingTop() const { return side(2); }
    void setPaddingTop(qreal padding) { change(m_sides[2], padding); }
    qreal paddingBottom() const { return side(3); }
    void setPaddingBottom(qreal padding) { change(m_sides[3], padding); }
    Align align() const { return m_align; }
    void setAlign(Align align) { change(m_align, align); }
    bool fitsWidth() const { return m_fitWidth; }
    void setFitWidth(bool fit) { change(m_fitWidth, fit); }
    bool fitsHeight() const { return m_fitHeight; }
    void setFitHeight(bool fit) { change(m_fitHeight, fit); }

    // What the object's parts say about its size, value by value; a preferred size is at least the smallest.
    static AxisSize wantedSize(const Behaviour* object, Axis axis, int leastPriority = 0);

    bool isGroup() const override { return true; }
    void layoutChildren() override;

protected:
    template <class T>
    void change(T& member, const T& value)
    {
        if (member == value)
            return;
        member = value;
        requestLayout();
        layoutSizeChanged(this);
    }
    void onEnabled() override;

    // The children that it lays out.
    std::vector<Behaviour*> members() const;
    AxisSize sizeOf(Behaviour* child, Axis axis) const;
    // The length that the layout or code gave it; 0 for none.
    qreal ownLength(Behaviour* child, Axis axis) const;
    // Places a child along one axis, from the left or the top.
    void place(Behaviour* child, Axis axis, qreal from, qreal length) const;
    // Along an axis: the room between the paddings, and what both paddings take.
    qreal room(Axis axis) const;
    qreal paddings(Axis axis) const { return axis == Axis::Horizontal ? side(0) + side(1) : side(2) + side(3); }
    qreal begin(Axis axis) const { return axis == Axis::Horizontal ? side(0) : side(2); }
    // 0, 0.5 or 1.
    qreal alignment(Axis axis) const { return (axis == Axis::Horizontal ? m_align % 3 : m_align / 3) / 2.0; }
    // Sets the children along one axis. The horizontal one comes first, as heights may follow widths.
    virtual void arrange(Axis axis) const = 0;

private:
    struct Given {
        QSizeF own;       // by the layout or code
        QSizeF assigned;  // by the group
    };
    qreal side(std::size_t which) const { return m_sides[which] < 0 ? m_padding : m_sides[which]; }
    Given& given(Behaviour* child) const;

    mutable QHash<const Behaviour*, Given> m_given;
    std::array<qreal, 4> m_sides{-1, -1, -1, -1};
    qreal m_padding = 0;
    Align m_align = UpperLeft;
    bool m_fitWidth = false;
    bool m_fitHeight = false;
};

// Children one after the other.
class LinearGroup : public Engine::Group {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use VerticalGroup or HorizontalGroup")
    Q_PROPERTY(qreal spacing READ spacing WRITE setSpacing FINAL)
    // Whether the group sets the children's sizes. By default it does.
    Q_PROPERTY(bool controlWidth READ controlsWidth WRITE setControlWidth FINAL)
    Q_PROPERTY(bool controlHeight READ controlsHeight WRITE setControlHeight FINAL)
    // Whether children share the room that is left. By default those without a size of their own do, across the group's
    // direction.
    Q_PROPERTY(bool expandWidth READ expandsWidth WRITE setExpandWidth FINAL)
    Q_PROPERTY(bool expandHeight READ expandsHeight WRITE setExpandHeight FINAL)
    // Last child first.
    Q_PROPERTY(bool reversed READ isReversed WRITE setReversed FINAL)

public:
    LinearGroup(Axis direction, QQuickItem* parent) : Group(parent), m_direction(direction) {}
    qreal spacing() const { return m_spacing; }
    void setSpacing(qreal spacing) { change(m_spacing, spacing); }
    bool controlsWidth() const { return m_control[0]; }
    void setControlWidth(bool control) { change(m_control[0], control); }
    bool controlsHeight() const { return m_control[1]; }
    void setControlHeight(bool control) { change(m_control[1], control); }
    bool expandsWidth() const { return m_expand[0].value_or(false); }
    void setExpandWidth(bool expand) { change(m_expand[0], std::optional(expand)); }
    bool expandsHeight() const { return m_expand[1].value_or(false); }
    void setExpandHeight(bool expand) { change(m_expand[1], std::optional(expand)); }
    bool isReversed() const { return m_reversed; }
    void setReversed(bool reversed) { change(m_reversed, reversed); }

    AxisSize layoutSize(Axis axis) const override;

protected:
    void arrange(Axis axis) const override;

private:
    AxisSize childSize(Behaviour* child, Axis axis) const;

    const Axis m_direction;
    qreal m_spacing = 0;
    std::array<bool, 2> m_control{true, true};
    std::array<std::optional<bool>, 2> m_expand;
    bool m_reversed = false;
};

class VerticalGroup : public Engine::LinearGroup {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit VerticalGroup(QQuickItem* parent = nullptr) : LinearGroup(Axis::Vertical, parent) {}
};

class HorizontalGroup : public Engine::LinearGroup {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit HorizontalGroup(QQuickItem* parent = nullptr) : LinearGroup(Axis::Horizontal, parent) {}
};

// Children of one size in rows and columns, row by row.
class GridGroup : public Engine::Group {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QSizeF cellSize READ cellSize WRITE setCellSize FINAL)
    // Between columns and between rows.
    Q_PROPERTY(QSizeF spacing READ spacing WRITE setSpacing FINAL)
    Q_PROPERTY(Constraint constraint READ constraint WRITE setConstraint FINAL)
    Q_PROPERTY(int constraintCount READ constraintCount WRITE setConstraintCount FINAL)
    // The cells become wider where there is room left beside them.
    Q_PROPERTY(bool expandWidth READ expandsWidth WRITE setExpandWidth FINAL)

public:
    enum Constraint { Flexible = 0, FixedColumnCount = 1, FixedRowCount = 2 };
    Q_ENUM(Constraint)

    explicit GridGroup(QQuickItem* parent = nullptr) : Group(parent) {}
    QSizeF cellSize() const { return m_cellSize; }
    void setCellSize(const QSizeF& size) { change(m_cellSize, size); }
    QSizeF spacing() const { return m_spacing; }
    void setSpacing(const QSizeF& spacing) { change(m_spacing, spacing); }
    Constraint constraint() const { return m_constraint; }
    void setConstraint(Constraint constraint) { change(m_constraint, constraint); }
    int constraintCount() const { return m_constraintCount; }
    void setConstraintCount(int count) { change(m_constraintCount, std::max(1, count)); }
    bool expandsWidth() const { return m_expandWidth; }
    void setExpandWidth(bool expand) { change(m_expandWidth, expand); }

    AxisSize layoutSize(Axis axis) const override;

protected:
    void arrange(Axis axis) const override;

private:
    // Columns and rows of so many children.
    QSize cells(int count) const;
    qreal cellWidth(int columns) const;

    QSizeF m_cellSize{100, 100};
    QSizeF m_spacing{0, 0};
    Constraint m_constraint = Flexible;
    int m_constraintCount = 2;
    bool m_expandWidth = false;
};

}  // namespace Engine
