/*
 * Declares the card that puts an AvatarPicker into a foldable section of the profile.
 */
#pragma once
#include "account/screens/editing/avatar_picker.h"
#include "account/screens/editing/profile_section.h"
#include "game/account/player_profile.h"

namespace Account {

// Changes the player's avatar at a tap.
class ProfileCustomizeAvatar : public Account::ProfileSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Account::AvatarPicker, picker)

public:
    using ProfileSection::ProfileSection;

protected:
    void expand() override;
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Task<> onAvatarPressed(QString avatarID);

    // The latest one received; it tells expand which tile to mark and the tap handler which
    // picture is current.
    Game::Profile::PlayerProfile profile;
};

}  // namespace Account
