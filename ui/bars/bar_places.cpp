/*
 * Spreads the three buttons of the top bar over its width: cash, influence, coins from left to
 * right.
 */
#include "ui/bars/bar_places.h"

#include "engine/object/behaviour.h"

#include <algorithm>

namespace UI {

void BarPlaces::Arrange(const Engine::Behaviour& bar, Engine::Behaviour* cash, Engine::Behaviour* coins,
                        Engine::Behaviour* influence)
{
    if (!cash || !coins || !influence)
        return;
    const double room = bar.rectSize().width();
    // Four gaps: one at each edge and two between the buttons. At the maximum width the room left
    // over falls between influence and coins.
    const double width = std::clamp((room - 4 * ELEMENT_SPACING) / 3, MIN_ELEMENT_WIDTH, MAX_ELEMENT_WIDTH);
    // Read before any button is resized; all three take the height of coins.
    const double height = coins->rectSize().height();
    const auto place = [&](Engine::Behaviour* button, double x) {
        button->setSizeDelta({width, height});
        button->setAnchoredPosition({x, button->anchoredPosition().y()});
    };
    place(cash, ELEMENT_SPACING);
    place(coins, room - ELEMENT_SPACING - width);
    place(influence, width + 2 * ELEMENT_SPACING);
}

}  // namespace UI
