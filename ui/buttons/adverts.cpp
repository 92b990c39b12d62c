/*
 * Small helpers for buttons that lead to adverts. One puts the advert icon after a translated
 * label, one ties a button's busy state to what the mediation service reports, and one hands a
 * placement and the player's level to the ads service.
 */
#include "ui/buttons/adverts.h"

#include "core/session/game_session.h"
#include "core/utils/string_format.h"
#include "game/account/player_service.h"
#include "game/bank/ads_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/buttons/busy_button.h"
#include "ui/text/string_utils.h"

namespace UI::Adverts {

QString withVideoSign(const QString& translated)
{
    return Core::Translations::StringFormat(translated) + StringUtils::IconAds;
}

void waitForVideos(Engine::Button* button)
{
    Platform::AdMediationService::IsRewardedBeginning()
        .subscribe([button, busy = std::shared_ptr<BusyButton>()](bool isBeginning) mutable {
            // The new BusyButton is made before the old one is dropped, so on two reports of true
            // in a row the waits overlap. A false drops the holder, whose destructor ends the
            // wait.
            busy = isBeginning ? std::make_shared<BusyButton>(button) : nullptr;
        })
        .until(button);
}

void showInterstitial(const QString& placement)
{
    if (auto* const ads = service<Game::IAdsService>())
        ads->ShowIntersitial(placement, service<Game::IPlayerService>()->CurrentPlayerLevel());
}

}  // namespace UI::Adverts
