#pragma once

class QQuickWindow;

namespace Engine {

// Called once by a program that somebody plays: focus and pause, network, screen, sensors and, on a phone, the position
// follow the device. Without it all of them are what tests and scripts set.
void followDevice(QQuickWindow* window);

// Lets scripts order the device about: `device network off`, `device disk off`, `device shake`, `device position 48.85
// 2.29`, `device location off`, `device permission refused`, `sdk NAME ...`.
void addDeviceOrders();

}  // namespace Engine
