/*
 * Holds the choices of a new player beside the profile known from the backend, and shows a choice
 * where there is one and the profile's value otherwise. Closing the edit section moves the form's
 * changes into chosenName and chosenCountry, and a click in the picker sets chosenAvatar.
 * SubmitChanges sends only what differs from the profile, then marks the profile as completed.
 */
#include "account/screens/registration/finish_registration_profile_player_info.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "ui/navigation/popup/failure.h"

namespace Account {

void FinishRegistrationProfilePlayerInfo::onCreated()
{
    Behaviour::onCreated();
    editPlayer->OnToggled.add({this, &FinishRegistrationProfilePlayerInfo::onPlayerDataToggled});
    customizeAvatar->OnToggled.add([this](bool isOpen) {
        if (isOpen)
            picker->Set(profile.Photo, shownAvatar());
    });
    picker->OnAvatarClicked.add([this](const Core::AvatarConfig& avatar) {
        chosenAvatar = avatar;
        showPreview();
    });
}

void FinishRegistrationProfilePlayerInfo::onEnabled()
{
    Behaviour::onEnabled();
    // The source of the last visit was cancelled in onDisabled, so each enabling needs a new one
    // before showPreview takes its token.
    CTS = Engine::CancellationSource(this);
}

void FinishRegistrationProfilePlayerInfo::onDisabled()
{
    Behaviour::onDisabled();
    CTS.cancel();
    playerAvatar->Clear();
}

void FinishRegistrationProfilePlayerInfo::Set(const Game::Profile::PlayerProfile& playerProfile)
{
    profile = playerProfile;
    editPlayer->Unlock(profile.IsGuest);
    customizeAvatar->Unlock(profile.IsGuest);
    // A closed form needs nothing here, because onPlayerDataToggled fills it at the next opening.
    if (editPlayer->IsExpanded())
        form->Follow(shownName(), shownCountry());
    showPreview();
}

void FinishRegistrationProfilePlayerInfo::onPlayerDataToggled(bool isOpen)
{
    if (isOpen) {
        form->Set(shownName(), shownCountry());
        return;
    }
    // The section can be left past its button; a refused name must not get through that way. What he has not touched
    // may have been chosen on another phone.
    if (form->IsNameAccepted.value() && form->IsNameChanged())
        chosenName = form->Name();
    if (form->IsCountryChanged())
        chosenCountry = form->CountryCode();
    if (isLive())
        showPreview();
}

void FinishRegistrationProfilePlayerInfo::showPreview()
{
    playerName->SetOutsideText(shownName());
    playerCountry->SetOutsideText(shownCountry());
    showAvatar(playerAvatar, shownAvatar(), CTS.token(), profile.Level);
}

Engine::Task<bool> FinishRegistrationProfilePlayerInfo::SubmitChanges()
{
    try {
        // Both updates are tried even if the first is refused, so a rejected avatar does not hold
        // back the name. Completion is posted only after both have succeeded.
        const bool hasAvatar = co_await onAvatarChanged();
        const bool hasPlayerData = co_await onPlayerDataUpdated();
        if (!hasAvatar || !hasPlayerData)
            co_return false;
        const auto response = co_await service<Game::IPlayerService>()->PostPlayerProfileCompleted({});
        co_return UI::succeeded(response, {});
    } catch (const std::exception& error) {
        Engine::Log::error("Exception while sending player profile completed request: {0}",
                           QString::fromUtf8(error.what()));
    }
    co_return false;
}

Engine::Task<bool> FinishRegistrationProfilePlayerInfo::onAvatarChanged()
{
    // With nothing chosen, or the avatar the profile already has, there is nothing to send, and
    // that counts as success.
    if (!chosenAvatar || chosenAvatar->IconUrl == profile.PrimaryAvatarUrl())
        co_return true;
    // A copy, because another avatar may be picked while the request is under way; the profile
    // must record the one that was sent.
    const Core::AvatarConfig sent = *chosenAvatar;
    auto* const player = service<Game::IPlayerService>();
    const bool isTaken = UI::succeeded(co_await player->PlayerAvatarProfileUpdate(sent.Id, {}), {});
    if (isTaken)
        profile.Avatar = sent.IconUrl;
    co_return isTaken;
}

Engine::Task<bool> FinishRegistrationProfilePlayerInfo::onPlayerDataUpdated()
{
    const QString name = shownName(), country = shownCountry();
    const bool isNameNew = name != profile.Name, isCountryNew = country != profile.CountryCode;
    if (!isNameNew && !isCountryNew)
        co_return true;
    auto* const player = service<Game::IPlayerService>();
    // Each value travels with a flag telling whether it is new: if only the name changed, the
    // pairs hold true for the name and false for the country.
    const bool isTaken =
        UI::succeeded(co_await player->PlayerProfileUpdate({isNameNew, name}, {isCountryNew, country}, {}), {});
    // Once recorded, these values no longer differ from the shown ones, so a repeated
    // SubmitChanges does not send them again.
    if (isTaken) {
        profile.Name = name;
        profile.CountryCode = country;
    }
    co_return isTaken;
}

}  // namespace Account
