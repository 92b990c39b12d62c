#pragma once
#include "engine/object/behaviour.h"

namespace Platform {

// Offers the player's invite link to friends, through the phone's share dialog.
class InviteFriendsPlugin : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Invite(const QString& referralLink);
};

}  // namespace Platform
