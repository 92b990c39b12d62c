#pragma once
#include "account/screens/editing/avatar_picker.h"
#include "account/screens/editing/profile_section.h"

namespace UI::Screens::Profile {

// Changes the player's avatar at a tap.
class ProfileCustomizeAvatar : public UI::Screens::Profile::ProfileSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Screens::Profile::AvatarPicker, picker)

public:
    using ProfileSection::ProfileSection;

protected:
    void Expand() override;
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Task<> onAvatarPressed(QString avatarID);

    Models::Profile::PlayerProfile profile;
};

}  // namespace UI::Screens::Profile
