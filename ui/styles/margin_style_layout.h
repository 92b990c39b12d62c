#pragma once
#include "core/config/look/style_ids.h"
#include "engine/object/behaviour.h"

namespace UI {

// Keeps its object as far inside its anchors as the layout in use says. In the object's `components` list:
//     VerticalGroup { stretch: true; components: MarginStyleLayout { style: Style.PopupMargin } }
class MarginStyleLayout : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::MarginStyleID style MEMBER id FINAL)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    Core::MarginStyleID id = Core::MarginStyleID::None;
};

}  // namespace UI
