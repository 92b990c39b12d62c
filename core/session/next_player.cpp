#include "core/session/next_player.h"

#include "core/settings/settings_service.h"

namespace Core {

void forgetSeen(ISettingsService& settings)
{
    settings.DeleteKey(SettingsKey::LEVEL_UP_LEVEL_RECEIVED_REWARD);
    settings.DeleteKey(SettingsKey::ACTIVE_PROMO_DATA);
    settings.DeleteKey(SettingsKey::LOCKED_PROMOS_DATA);
}

}  // namespace Core
