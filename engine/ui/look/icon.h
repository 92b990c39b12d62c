#pragma once
#include "engine/ui/look/image.h"

namespace Engine {

// A sign of the icon font, by its name there ("home", "map-marker", "lock"), in the colour. As large as fits, in the
// middle. A sprite that is set takes its place.
class Icon : public Engine::Image {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString glyph READ glyph WRITE setGlyph FINAL)

public:
    explicit Icon(QQuickItem* parent = nullptr);
    QString glyph() const { return m_glyph; }
    void setGlyph(const QString& name);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) override;

private:
    QString m_glyph;
};

}  // namespace Engine
