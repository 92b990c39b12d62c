/*
 * Names the screen numbers, completing the enum declared in identifiers.h. The numbering has gaps,
 * and a new screen should not fill one, since its number may still be stored from earlier.
 */
#pragma once
#include "game/navigation/identifiers.h"

namespace Game::Identifiers {

enum Screen : int {
    // The list starts at 1, so a zero value names no screen.
    MapScreen = 1,
    DashboardScreen = 2,
    RankingScreen = 3,
    ProfileScreen = 4,
    OtherPlayerProfileScreen = 5,
    LogInScreen = 7,
    EmployeesEditScreen = 11,
    LoadingScreen = 12,
    MarketplaceScreen = 16,
    ARNearbyVenues = 17,
    RemoteConfigAppHealthCheck = 18,
    TutorialScreen = 19,  // the overlays of tutorial steps: never opened by the navigator
    OfflineTutorial = 20,
    ReturningPlayer = 21,
    FinishRegistrationScreen = 22,
    InventoryScreen = 23,
    QuestsScreen = 24,
    EnableGPSScreen = 25,
    TOSAcceptScreen = 26,
    IDFAScreen = 27,
    NavigationBar = 28,
    QuestsTabsScreen = 29,
};

}  // namespace Game::Identifiers
