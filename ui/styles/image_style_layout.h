#pragma once
#include "core/config/look/style_ids.h"
#include "engine/ui/look/icon.h"
#include "engine/ui/look/panel.h"

namespace UI::Styles {

// Something drawn in a colour of the layout in use. The colour is applied when the object is made, and at each
// SetStyle. Reach it by the class in the layout, or by object->get<ImageStyleLayout>().
class ImageStyleLayout {
public:
    virtual ~ImageStyleLayout() = default;

    // Nothing changes unless the layout knows the colour.
    void SetStyle(Config::UI::ColorStyleID newStyleId);
    Config::UI::ColorStyleID style() const { return id; }

private:
    virtual void showColor(const QColor& color) = 0;
    Config::UI::ColorStyleID id = Config::UI::ColorStyleID::BgLayer01;
};

class StyledImage : public Engine::Image, public ImageStyleLayout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Config::UI::ColorStyleID style READ style WRITE SetStyle FINAL)

public:
    using Engine::Image::Image;

private:
    void showColor(const QColor& color) override { setColor(color); }
};

class StyledIcon : public Engine::Icon, public ImageStyleLayout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Config::UI::ColorStyleID style READ style WRITE SetStyle FINAL)

public:
    using Engine::Icon::Icon;

private:
    void showColor(const QColor& color) override { setColor(color); }
};

class StyledPanel : public Engine::Panel, public ImageStyleLayout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Config::UI::ColorStyleID style READ style WRITE SetStyle FINAL)
    // Its border's colour; the border needs a width.
    Q_PROPERTY(Config::UI::ColorStyleID borderStyle READ borderStyle WRITE setBorderStyle FINAL)

public:
    using Engine::Panel::Panel;
    Config::UI::ColorStyleID borderStyle() const { return borderId; }
    void setBorderStyle(Config::UI::ColorStyleID style);

private:
    void showColor(const QColor& color) override { setColor(color); }
    Config::UI::ColorStyleID borderId = Config::UI::ColorStyleID::LabelBackground;
};

}  // namespace UI::Styles
