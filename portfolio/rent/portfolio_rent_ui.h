#pragma once
#include "engine/text/big_integer.h"
#include "engine/ui/input/button.h"
#include "portfolio/rent/boost_end.h"
#include "ui/locale/translatable_text.h"

namespace Models::Summary {
struct PlayerSummary;
}

namespace UI::Screens::Portfolio {

// The head of the portfolio: the rent that waits, and what a day brings. Its button counts down to the next collection.
class PortfolioRentUI : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, collectRentButton)
    LAYOUT_PART(Engine::Button, boostRentButton)
    LAYOUT_PART(UI::ExtendedText, rentToCollect)
    LAYOUT_PART(UI::ExtendedText, estimatedProfit)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, collectRentBtnText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, boostTranslatableLabel)
    OPTIONAL_PART(Engine::Behaviour, boostActiveFrame)

public:
    static constexpr QLatin1String BOOST_LABEL_KEY{"buy_property_estimated_rent_label"};
    static constexpr QLatin1String COLLECT_BTN_KEY{"action_collect_all"};

    using Behaviour::Behaviour;
    // With the rent of all properties for a day. Each call asks anew when rent can be collected.
    Engine::Task<> Init(double estimatedProfitValue);

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Task<> GetNextCollectionDate();
    void countDownTo(const std::optional<Engine::DateTime>& date);
    Engine::Task<> GetRent();
    Engine::Task<bool> reloadRent(bool showError);
    Engine::Task<> CollectRent();
    void showRent(const Engine::BigInteger& amount);
    void showBoost(const Models::Summary::PlayerSummary& summary);
    void showButton();

    Engine::CancellationSource m_dateRequest;
    Engine::BigInteger m_availableRent;
    Engine::DateTime m_nextCollection;
    Countdown m_countdown;
    BoostEnd m_boostEnd;
    Engine::Slot m_boost;
    bool m_collecting = false;
};

}  // namespace UI::Screens::Portfolio
