#pragma once
#include "engine/object/layout_part.h"
#include "ui/text/extended_text.h"

namespace UI {

// Lets its object grow with a text, and shrink again to the size that it was made with. In its `components` list.
// Where a group lays out the text it is not needed.
class FitTextContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, textContent)
    Q_PROPERTY(bool fitHorizontal MEMBER fitHorizontal FINAL)
    Q_PROPERTY(bool fitVertical MEMBER fitVertical FINAL)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void fit(const QString& text);

    bool fitHorizontal = false;
    bool fitVertical = false;
    QSizeF defaultSize;
};

}  // namespace UI
