#pragma once
#include "ui/navigation/flyout/flyout.h"

namespace UI {

// Moves a flyout's sheet with the finger, and opens or closes it when the finger lets go: by the last swipe when that
// was long enough, else by where the sheet is. While two fingers are down it stands still; one that the system takes
// away decides nothing.
class SheetMover : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use TopHandlerMover or FlyoutMover")
    OPTIONAL_PART(UI::Flyout, flyout)  // by default the one around it

public:
    static constexpr int MAX_DELTA = 350;  // layout units of a swipe that decides

    using Behaviour::Behaviour;
    bool IsInteracting() const { return m_isInteracting; }

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;
    void begin(bool interacting);

private:
    void follow(double movement);
    void letGo(double swiped);

    bool m_isInteracting = false;
    std::optional<int> m_finger;
    QPointF m_beginPosition;  // of its swipe
    double m_maxYPos = 0;     // of the sheet when it is open
};

}  // namespace UI
