#pragma once
#include "engine/async/task.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screen/screen_canvas.h"

// The messages and the auctions page, to which the game has no way. They show what the sandbox has for a guest.
namespace App {

class MarketPageScreen : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Page page MEMBER page FINAL)

public:
    enum Page {
        Messages = Game::ScreenIdentifier::RankingScreen,
        Auctions = Game::ScreenIdentifier::MarketplaceScreen
    };
    Q_ENUM(Page)

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override { return page; }
    void OnBackButtonPress() override;

private:
    Page page = Messages;
};

// In the `components` of a button: signs in, and opens the page.
class MarketOpener : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(App::MarketPageScreen::Page opens MEMBER opens FINAL)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    Engine::Task<> open();

    MarketPageScreen::Page opens = MarketPageScreen::Messages;
};

}  // namespace App
