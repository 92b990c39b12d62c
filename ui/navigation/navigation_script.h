#pragma once

namespace UI {

// What scripts can ask and order of the navigator. Identifiers are numbers or names:
//     wait screen 12      wait flyout BankFlyout      wait popup none
//     open screen MapScreen      open flyout 13      open popup 52
void addNavigationToScripts();

}  // namespace UI
