#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/text/label.h"
#include "ui/styles/image_style_layout.h"

namespace Map {

// Whom the map is owed to, as MapConfig says. It hides when that is nobody.
class TileCredit : public UI::StyledPanel {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Label, line)

public:
    using UI::StyledPanel::StyledPanel;

protected:
    void onCreated() override;
};

}  // namespace Map
