#pragma once
#include "core/config/look/style_ids.h"
#include "engine/ui/look/icon.h"
#include "engine/ui/look/panel.h"

namespace UI {

// Something drawn in a colour of the layout in use. The colour is applied when the object is made, and at each
// SetStyle. Reach it by the class in the layout, or by object->get<ImageStyleLayout>().
class ImageStyleLayout {
public:
    virtual ~ImageStyleLayout() = default;

    // Nothing changes unless the layout knows the colour.
    void SetStyle(Core::ColorStyleID newStyleId);
    Core::ColorStyleID Style() const { return id; }

private:
    virtual void showColor(const QColor& color) = 0;
    Core::ColorStyleID id = Core::ColorStyleID::BgLayer01;
};

class StyledImage : public Engine::Image, public ImageStyleLayout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::ColorStyleID style READ Style WRITE SetStyle FINAL)

public:
    using Engine::Image::Image;

private:
    void showColor(const QColor& color) override { setColor(color); }
};

class StyledIcon : public Engine::Icon, public ImageStyleLayout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::ColorStyleID style READ Style WRITE SetStyle FINAL)

public:
    using Engine::Icon::Icon;

private:
    void showColor(const QColor& color) override { setColor(color); }
};

class StyledPanel : public Engine::Panel, public ImageStyleLayout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::ColorStyleID style READ Style WRITE SetStyle FINAL)
    // Its border's colour; the border needs a width.
    Q_PROPERTY(Core::ColorStyleID borderStyle READ BorderStyle WRITE SetBorderStyle FINAL)

public:
    using Engine::Panel::Panel;
    Core::ColorStyleID BorderStyle() const { return borderId; }
    void SetBorderStyle(Core::ColorStyleID style);

private:
    void showColor(const QColor& color) override { setColor(color); }
    Core::ColorStyleID borderId = Core::ColorStyleID::LabelBackground;
};

}  // namespace UI
