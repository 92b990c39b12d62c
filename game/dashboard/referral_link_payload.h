#pragma once
#include "game/navigation/payload.h"

#include <QString>

namespace UI::Flyout {

struct ReferralLinkPayload : UI::Widget::IPopupPayload {
    explicit ReferralLinkPayload(QString playerId) : PlayerId(std::move(playerId)) {}
    QString PlayerId;  // who invites
};

}  // namespace UI::Flyout
