#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/slider.h"

namespace Dashboard {

// Gives a slider one step for each of its objects, and shows the object of the step that is chosen.
class BoostLevel : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Slider, boostSlider)
    Q_PROPERTY(QQmlListProperty<Engine::Behaviour> boostLevels READ levelsProperty FINAL)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    void show(double step);
    QQmlListProperty<Engine::Behaviour> levelsProperty() { return {this, &boostLevels}; }

    QList<Engine::Behaviour*> boostLevels;
};

}  // namespace Dashboard
