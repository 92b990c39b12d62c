#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Tutorial {

// Where every start decides how it goes on: signed-in players go to the map, others to the log-in or back into their
// tutorial. Who is here for the first time says whether he has played before.
class ReturningPlayerScreen : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, newPlayerButton)
    LAYOUT_PART(Engine::Button, returningPlayerButton)

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnWillEnter(const Game::ScreenPayloadPtr& payload) override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    static bool isSignedIn();
    void newPlayer();
    void returningPlayer();
};

}  // namespace Tutorial
