#pragma once

namespace Core {

// The phone's side of the position bridge: its calls go to the device's receiver, whose fixes come back as messages.
bool provideLocationReceiver();

}  // namespace Core
