#pragma once
#include "engine/object/behaviour.h"

// Raises its object by what the phone's keyboard covers of the field that is typed in, and takes it back afterwards.
// For what doesn't scroll; lists have InputFieldMover.
class KeyboardLift : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal room MEMBER m_room FINAL)  // kept free between field and keyboard, for a message below the field

public:
    static constexpr double UNITS_A_SECOND = 2400;

    using Engine::Behaviour::Behaviour;

protected:
    void onEnabled() override;
    void onLateFrame(float frameTime) override;
    void onDisabled() override;

private:
    double neededLift() const;
    void liftTo(double height);

    qreal m_room = 84;
    double m_lift = 0;
};
