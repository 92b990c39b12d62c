#pragma once
#include "ui/styles/image_style_layout.h"

namespace UI {

// A face that can be pressed: lit from above, with an edge below it and a soft shadow. All shades follow from its one
// colour.
class RaisedPanel : public UI::StyledPanel {
    Q_OBJECT
    QML_ELEMENT
    // Height of the edge. 0: a plain face.
    Q_PROPERTY(qreal depth READ Depth WRITE SetDepth FINAL)

public:
    explicit RaisedPanel(QQuickItem* parent = nullptr);
    qreal Depth() const { return m_depth; }
    void SetDepth(qreal depth);

protected:
    void buildMesh(Engine::Mesh& mesh) const override;

private:
    qreal m_depth = 12;
};

}  // namespace UI
