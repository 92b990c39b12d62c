#include "ui/buttons/adverts.h"

#include "core/session/game_session.h"
#include "core/utils/string_format.h"
#include "game/account/player_service.h"
#include "game/bank/ads_service.h"
#include "ui/text/string_utils.h"

namespace UI::Adverts {

QString withVideoSign(const QString& translated)
{
    return Core::Translations::StringFormat(translated) + StringUtils::IconAds;
}

void showInterstitial(const QString& placement)
{
    if (auto* const ads = service<Game::IAdsService>())
        ads->ShowIntersitial(placement, service<Game::IPlayerService>()->CurrentPlayerLevel());
}

}  // namespace UI::Adverts
