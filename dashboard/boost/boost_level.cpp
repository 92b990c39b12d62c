/*
 * Sets the slider's range from the number of objects, so each index is a step: four objects give 0
 * to 3, and an empty list gives 0 to 0.
 */
#include "dashboard/boost/boost_level.h"

namespace Dashboard {

void BoostLevel::onCreated()
{
    Behaviour::onCreated();
    boostSlider->setMinimum(0);
    boostSlider->setMaximum(double(std::max<qsizetype>(0, boostLevels.size() - 1)));
    boostSlider->onValueChanged.add({this, &BoostLevel::show});
    show(boostSlider->value());
}

void BoostLevel::show(double step)
{
    for (qsizetype i = 0; i < boostLevels.size(); ++i)
        boostLevels[i]->setActive(double(i) == step);
}

}  // namespace Dashboard
