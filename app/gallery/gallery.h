#pragma once
#include "engine/async/task.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screen/screen_canvas.h"

// The gallery starts as the game does, with the same services, navigator and artwork. Only its screens and sheets are
// its own: they take the identifiers of some of the game's.
namespace App {

// Before the first scene.
void replaceScreens();

// Gets texts and the game's configuration, and leads on.
class EntranceScreen : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override { return Game::ScreenIdentifier::LoadingScreen; }
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

private:
    Engine::Task<> load();
};

// The tabs with the samples.
class PagesScreen : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override { return Game::ScreenIdentifier::DashboardScreen; }
};

}  // namespace App
