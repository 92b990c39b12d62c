#pragma once
#include "core/config/look/style_ids.h"
#include "engine/object/behaviour.h"

namespace UI::Styles {

// Keeps its object as far inside its anchors as the layout in use says. In the object's `components` list:
//     VerticalGroup { stretch: true; components: MarginStyleLayout { style: Style.PopupMargin } }
class MarginStyleLayout : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Config::UI::MarginStyleID style MEMBER id FINAL)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    Config::UI::MarginStyleID id = Config::UI::MarginStyleID::None;
};

}  // namespace UI::Styles
