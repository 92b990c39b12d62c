#pragma once

namespace Engine {
class Behaviour;
}

namespace UI {

// Where the three amounts of the top bar stand, in units of the layout. What flies to them is placed by the same rule.
struct BarPlaces {
    static constexpr double ELEMENT_SPACING = 30;
    static constexpr double MAX_ELEMENT_WIDTH = 318;
    static constexpr double MIN_ELEMENT_WIDTH = 280;

    // From the left: cash, influence, coins. All are anchored to the bar's left end by theirs.
    static void Arrange(const Engine::Behaviour& bar, Engine::Behaviour* cash, Engine::Behaviour* coins,
                        Engine::Behaviour* influence);
};

}  // namespace UI
