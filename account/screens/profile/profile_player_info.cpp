/*
 * Fills the head of a profile from one payload and empties it again. Set may be called repeatedly
 * as the profile changes; Close cancels the avatar's token and readies a new one for the next Set.
 */
#include "account/screens/profile/profile_player_info.h"

namespace Account {

void ProfilePlayerInfo::Set(const Payload& payload)
{
    const Game::Profile::PlayerProfile& profile = payload.Profile;
    playerName->SetOutsideText(profile.Name);
    // The city is shown only together with a country code: "DE" and "Berlin" give "DE, Berlin".
    const bool hasPlace = payload.IsLocalizable && !profile.CountryCode.isEmpty();
    playerCountry->setActive(hasPlace);
    if (hasPlace)
        playerCountry->SetOutsideText(profile.CountryCode + QStringLiteral(", ") + profile.City);
    // Guests get no editing, even in their own profile.
    offerEditing(payload.IsInteractable && !profile.IsGuest);
    playerAvatar->setActive(true);
    showAvatar(playerAvatar, profile.PrimaryAvatarUrl(), CTS.token(), profile.Level);
}

void ProfilePlayerInfo::Close()
{
    CTS.cancel();
    CTS = Engine::CancellationSource(this);
    playerAvatar->Clear();
    playerAvatar->setActive(false);
    playerName->setText({});
    playerCountry->setText({});
    offerEditing(false);
}

void ProfilePlayerInfo::offerEditing(bool isOffered)
{
    editPlayer->setActive(isOffered);
    customizeAvatar->setActive(isOffered);
}

}  // namespace Account
