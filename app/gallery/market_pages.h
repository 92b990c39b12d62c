#pragma once
#include "engine/async/task.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screen/screen_canvas.h"

// The messages and the auctions page, to which the game has no way. They show what the sandbox has for a guest.
namespace Gallery {

class MarketPageScreen : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Page page MEMBER page FINAL)

public:
    enum Page { Messages = UI::ScreenIdentifier::RankingScreen, Auctions = UI::ScreenIdentifier::MarketplaceScreen };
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
    Q_PROPERTY(Gallery::MarketPageScreen::Page opens MEMBER opens FINAL)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    Engine::Task<> open();

    MarketPageScreen::Page opens = MarketPageScreen::Messages;
};

}  // namespace Gallery
