#pragma once

class QQuickWindow;

namespace Engine {

// Called once by a program that somebody plays: focus and pause, network, screen, sensors and, on a phone, the position
// follow the device. Without it all of them are what tests and scripts set. Either way what waits to be written is
// written when the program is no longer in front.
void followDevice(QQuickWindow* window);

// Lets scripts order the device about: `device network off`, `device disk off`, `device focus off`, `device pause on`,
// `device shake`, `device position 48.85 2.29`, `device location off`, `device permission refused`, `device keyboard
// 800`, `sdk NAME ...`.
void addDeviceOrders();

}  // namespace Engine
