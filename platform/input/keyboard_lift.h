#pragma once
#include "engine/object/layout_part.h"

namespace Platform {

// Raises its object by what the phone's keyboard covers of the field that is typed in, and takes it back afterwards.
// For what doesn't scroll; lists have InputFieldMover.
class KeyboardLift : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal room MEMBER m_room FINAL)    // kept free between field and keyboard, for a message below the field
    Q_PROPERTY(qreal above MEMBER m_above FINAL)  // how far a cross stands out above the object
    // Hidden while the player types, where the object's upper end would leave the window.
    OPTIONAL_PART(Engine::Behaviour, spare)

public:
    static constexpr double UNITS_A_SECOND = 2400;

    using Engine::Behaviour::Behaviour;

protected:
    void onEnabled() override;
    void onLateFrame(float frameTime) override;
    void onDisabled() override;

private:
    const Engine::Behaviour* typedField() const;
    double neededLift() const;
    void spareRoom(double lift);
    void liftTo(double height);

    qreal m_room = 84;
    qreal m_above = 0;
    double m_lift = 0;
};

}  // namespace Platform
