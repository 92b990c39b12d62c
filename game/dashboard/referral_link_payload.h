/*
 * Carries a player's id to the popup that is opened with it.
 */
#pragma once
#include "game/navigation/payload.h"

#include <QString>

namespace Game {

struct ReferralLinkPayload : IPopupPayload {
    explicit ReferralLinkPayload(QString playerId) : PlayerId(std::move(playerId)) {}
    QString PlayerId;  // who invites
};

}  // namespace Game
