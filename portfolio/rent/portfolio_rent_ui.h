#pragma once
#include "engine/ui/input/button.h"
#include "portfolio/rent/boost_end.h"
#include "ui/locale/translatable_text.h"

namespace Game {
struct PlayerSummary;
}

namespace Portfolio {

// The head of the portfolio: the rent that waits, and what a day brings.
class PortfolioRentUI : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, collectRentButton)  // with a RentButton
    LAYOUT_PART(Engine::Button, boostRentButton)
    LAYOUT_PART(UI::ExtendedText, rentToCollect)
    LAYOUT_PART(UI::ExtendedText, estimatedProfit)
    LAYOUT_PART(UI::TranslatableText, boostTranslatableLabel)
    OPTIONAL_PART(Engine::Behaviour, boostActiveFrame)

public:
    static constexpr QLatin1String BOOST_LABEL_KEY{"buy_property_estimated_rent_label"};

    using Behaviour::Behaviour;
    // With the rent of all properties for a day, once it is known.
    void Init(std::optional<double> estimatedProfitValue);

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Task<> collectRent();
    void showBoost(const Game::PlayerSummary& summary);

    BoostEnd m_boostEnd;
};

}  // namespace Portfolio
