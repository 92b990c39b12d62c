#pragma once

namespace Core {

class ISettingsService;

// Another player plays on this phone: he has rewards and promotions of his own.
void forgetSeen(ISettingsService& settings);

}  // namespace Core
