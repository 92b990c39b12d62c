#pragma once
#include "engine/ui/layout/layout_size.h"
#include "ui/widgets/expander.h"

namespace Property {

// A section of a venue's card that opens at a tap on its head. Open, it is as high as its body needs, whatever the
// language and the rows; the column of the card follows it. Its look is SectionFrame.
class CardSection : public UI::SingleButtonExpander, public Engine::LayoutSize {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the sections of a venue's card")
    LAYOUT_PART(Engine::Behaviour, body)  // fits its own height
    OPTIONAL_PART(Engine::Behaviour, arrowRoom)

public:
    static constexpr qreal HEAD_HEIGHT = 132;

    using SingleButtonExpander::SingleButtonExpander;

    Engine::AxisSize layoutSize(Engine::Axis axis) const override;
    int layoutPriority() const override { return 1; }

protected:
    void expand() override { expandTween(this); }
    void collapse() override { collapseTween(this); }
    Engine::Timeline expandTween(Engine::Behaviour*) override { return slide(true); }
    Engine::Timeline collapseTween(Engine::Behaviour*) override { return slide(false); }
    // When it has come to rest.
    virtual void onExpanded() {}
    void onCreated() override;
    void onDisabled() override;

    void setExpanded(bool expanded);
    // One that cannot be opened has no button, no arrow and no room for it.
    void setExpandable(bool expandable);
    // False from the moment in which the card around it begins to close.
    bool isCardOpen() const;

private:
    Engine::Timeline slide(bool open);
    Engine::Timeline followBody();
    void arrived();

    qreal m_shownBody = 0;
    bool m_open = false;
    bool m_sliding = false;
};

}  // namespace Property
