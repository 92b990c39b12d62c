#pragma once
#include "ui/bars/bar_button.h"
#include "ui/bars/counted_amount.h"
#include "ui/bars/player_summary_view_model.h"

#include <array>

namespace UI {

// The player's cash, influence and coins. Each opens where more of it is to be had. Its layout is TopBar; it stands on
// a canvas, whose order it sets so that sheets slide in below it.
class TopBarDrawer : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    // Without it the canvas is drawn with what it stands in.
    Q_PROPERTY(bool overrideSorting MEMBER overrideSorting FINAL)
    LAYOUT_PART(UI::BarButton, cashButton)
    LAYOUT_PART(UI::BarButton, coinsButton)
    LAYOUT_PART(UI::BarButton, influenceButton)

public:
    static constexpr QLatin1String SOURCE{"topbar"};

    using Engine::Behaviour::Behaviour;
    BarButton* CashButton() const { return cashButton; }
    BarButton* CoinsButton() const { return coinsButton; }
    BarButton* InfluenceButton() const { return influenceButton; }
    UI::TopBarViewModel& TopBarViewModel() { return topBarViewModel; }

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    void onDestroyed() override;

private:
    struct Entry {
        BarButton* button;
        void (TopBarDrawer::*action)();
    };
    std::array<Entry, 3> entries() const;
    void showSummary(const Game::PlayerSummary& summary);
    void writeAnew();
    void arrange();
    void openCashRefill();
    void openBank();
    void openInfluenceConvert();

    bool overrideSorting = true;
    UI::TopBarViewModel topBarViewModel;
    CountedAmount cash;
    CountedAmount coins;
    CountedAmount influence;
};

}  // namespace UI
