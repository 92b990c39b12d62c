#pragma once
#include "engine/ui/look/image.h"

namespace UI {

// Lets a picture cover its parent wholly, in its own proportions. In the `components` list of an Image. One whose
// shape is Covering does it by itself.
class BackgroundResizer : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    void cover(const QSizeF& picture);
};

}  // namespace UI
