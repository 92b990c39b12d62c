#pragma once

// The numbers that name every screen, popup and flyout. Code passes them as plain integers:
//     ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::RankingScreen);
// They are stored and sent, so a number never changes; gaps are numbers of earlier versions.
//
// Here are only their types. Headers need no more; sources include the list that they name one of, so that a new number
// costs few of them a build.
namespace Game {
namespace Identifiers {
enum Screen : int;
enum Popup : int;
enum Flyout : int;
}

using ScreenIdentifier = Identifiers::Screen;
using PopupIdentifier = Identifiers::Popup;
using FlyoutIdentifier = Identifiers::Flyout;

}  // namespace Game
