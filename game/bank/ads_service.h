#pragma once
#include "core/services/service.h"

#include <QString>

namespace Game {

// Paces the adverts that cover the game. Screens ask at their natural breaks, and go on whatever comes of it:
//
//     ads->ShowIntersitial(AdMediationService::INTER_CHEST, player->CurrentPlayerLevel());
class IAdsService : public virtual Core::IService {
public:
    virtual void ShowIntersitial(const QString& placement, int userLevel) = 0;
};

}  // namespace Game
