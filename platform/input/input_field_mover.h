#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/scroll_view.h"
#include "engine/ui/layout/layout_element.h"

namespace Platform {

// Keeps a text field visible above the keyboard: scrolls its list up while a spacer at the list's end grows as high as
// the keyboard, and takes both back when the keyboard closes.
class InputFieldMover : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, rectTransformToShow)
    OPTIONAL_PART(Engine::LayoutElement, emptyBottomSpace)  // without it nothing moves
    LAYOUT_PART(Engine::ScrollView, scrollRect)
    Q_PROPERTY(qreal verticalSpaceOffset MEMBER verticalSpaceOffset FINAL)  // between the field and the keyboard

public:
    static constexpr double TRANSITION_DURATION = 0.5;

    using Engine::Behaviour::Behaviour;
    void OnKeyboardHeightChanged(int height);  // window pixels

protected:
    void onCreated() override;
    void onEnabled() override;
    void onFrame(float frameTime) override;
    void onDisabled() override;

private:
    void startMoving(double position, double space);
    void moveTo(double share);

    qreal verticalSpaceOffset = 40;
    double startPosition = 0;  // of the content, upward
    double targetHeight = 0;
    double restingPosition = 0;  // before the keyboard opened
    double bottomInitialSize = 0;
    double bottomTargetSize = 0;
    double currentTime = TRANSITION_DURATION;  // from there on it rests
    bool isKeyboardOpen = false;
};

}  // namespace Platform
