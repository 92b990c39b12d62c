#pragma once
#include "game/map/map_screen_payload.h"
#include "ui/bars/navigation_bar_button.h"
#include "ui/navigation/screen/navigation_marks.h"
#include "ui/navigation/screen/screen_canvas.h"

#include <array>

namespace Game {
class IAgentService;
}

namespace UI {

// The five places of the game, below its main screens. The navigator owns the one bar and tells it what the player
// looks at. The bank opens over the current place, so it is never marked.
class NavigationBar : public UI::ScreenCanvas, public INavigationMarks {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::NavigationBarButton, buyButton)
    LAYOUT_PART(UI::NavigationBarButton, portfolioButton)
    LAYOUT_PART(UI::NavigationBarButton, mapButton)
    LAYOUT_PART(UI::NavigationBarButton, dashboardButton)
    LAYOUT_PART(UI::NavigationBarButton, bankButton)

public:
    enum class ButtonType : int { BUY = 0, PORTFOLIO = 1, MAP = 2, DASHBOARD = 3, BANK = 4, NONE = 5 };
    static constexpr QLatin1String SOURCE{"navbar"};

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;

    void Set(ButtonType type);
    void Set(Game::ScreenIdentifier screen) override;
    void Set(Game::FlyoutIdentifier flyout) override;
    bool IsDifferentState(ButtonType type) const { return type != activeButton; }
    void ActivateButton(ButtonType type);
    void OpenMapScreen(Game::MapContext context);

    ButtonType activeButton = ButtonType::NONE;

protected:
    void onCreated() override;
    void onStarted() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    struct Place {
        NavigationBarButton* button;
        void (NavigationBar::*action)();
    };
    // In the order of ButtonType.
    std::array<Place, 5> places() const;
    // False when the player is already there.
    bool goTo(ButtonType type, QLatin1String nameInEvents);
    void openBuy();
    void openPortfolio();
    void openMap();
    void openDashboard();
    void openBank();

    const Game::IAgentService* agentService = nullptr;
};

}  // namespace UI
