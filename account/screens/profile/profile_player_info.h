#pragma once
#include "account/screens/editing/profile_customize_avatar.h"
#include "account/screens/editing/profile_edit_player.h"

namespace Account {

// The head of a profile, with the two sections that edit the own.
class ProfilePlayerInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::EmojiExtendedText, playerName)
    LAYOUT_PART(UI::ExtendedText, playerCountry)
    LAYOUT_PART(Account::ProfileEditPlayer, editPlayer)
    LAYOUT_PART(Account::ProfileCustomizeAvatar, customizeAvatar)

public:
    struct Payload {
        Game::Profile::PlayerProfile Profile;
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

}  // namespace Account
