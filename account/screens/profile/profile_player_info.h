#pragma once
#include "account/screens/editing/profile_customize_avatar.h"
#include "account/screens/editing/profile_edit_player.h"

namespace UI::Screens::Profile {

// The head of a profile, with the two sections that edit the own.
class ProfilePlayerInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Widget::Avatars::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::EmojiExtendedText, playerName)
    LAYOUT_PART(UI::ExtendedText, playerCountry)
    LAYOUT_PART(UI::Screens::Profile::ProfileEditPlayer, editPlayer)
    LAYOUT_PART(UI::Screens::Profile::ProfileCustomizeAvatar, customizeAvatar)

public:
    struct Payload {
        Models::Profile::PlayerProfile Profile;
        bool IsLocalizable = false;   // with country and city
        bool IsInteractable = false;  // with the editing sections
    };
    using Behaviour::Behaviour;

    void Set(const Payload& payload);
    void Close();

private:
    void offerEditing(bool isOffered);

    Engine::CancellationSource CTS{this};
};

}  // namespace UI::Screens::Profile
