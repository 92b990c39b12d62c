#pragma once
#include "ui/styles/text_style_layout.h"

namespace Map {

// Whom the map is owed to, as MapConfig says.
class TileCredit : public UI::TextStyleLayout {
    Q_OBJECT
    QML_ELEMENT

public:
    using UI::TextStyleLayout::TextStyleLayout;

protected:
    void onCreated() override;
};

}  // namespace Map
