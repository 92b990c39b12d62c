#pragma once
#include "engine/ui/look/image.h"

namespace UI {

// A picture on a cloth that hangs from its left edge and waves.
class AnimatedFlag : public Engine::Image {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Image::Image;

    void Initialize(const Engine::Sprite& picture) { setSprite(picture); }

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;
    void buildMesh(Engine::Mesh& mesh) const override;

private:
    double m_phase = 0;
};

}  // namespace UI
