#include "account/screens/registration/finish_registration_profile_player_info.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Profile {

void FinishRegistrationProfilePlayerInfo::onCreated()
{
    Behaviour::onCreated();
    editPlayer->OnToggled.add({this, &FinishRegistrationProfilePlayerInfo::onPlayerDataToggled});
    customizeAvatar->OnToggled.add([this](bool isOpen) {
        if (isOpen)
            picker->Set(profile.Photo, shownAvatar());
    });
    picker->OnAvatarClicked.add([this](const Models::Configs::AvatarConfig& avatar) {
        chosenAvatar = avatar;
        showPreview();
    });
}

void FinishRegistrationProfilePlayerInfo::onEnabled()
{
    Behaviour::onEnabled();
    CTS = Engine::CancellationSource(this);
}

void FinishRegistrationProfilePlayerInfo::onDisabled()
{
    Behaviour::onDisabled();
    CTS.cancel();
    playerAvatar->Release();
}

void FinishRegistrationProfilePlayerInfo::Set(const Models::Profile::PlayerProfile& playerProfile)
{
    profile = playerProfile;
    editPlayer->Unlock(profile.IsGuest);
    customizeAvatar->Unlock(profile.IsGuest);
    showPreview();
}

void FinishRegistrationProfilePlayerInfo::onPlayerDataToggled(bool isOpen)
{
    if (isOpen) {
        form->Set(shownName(), shownCountry());
        return;
    }
    // The section can be left past its button; a refused name must not get through that way.
    if (form->IsNameAccepted.value())
        chosenName = form->Name();
    chosenCountry = form->CountryCode();
    if (isLive())
        showPreview();
}

void FinishRegistrationProfilePlayerInfo::showPreview()
{
    playerName->setOutsideText(shownName());
    playerCountry->setOutsideText(shownCountry());
    showAvatar(playerAvatar, shownAvatar(), CTS.token(), profile.Level);
}

Engine::Task<bool> FinishRegistrationProfilePlayerInfo::SubmitChanges()
{
    try {
        const bool hasAvatar = co_await OnAvatarChanged();
        const bool hasPlayerData = co_await OnPlayerDataUpdated();
        if (!hasAvatar || !hasPlayerData)
            co_return false;
        const auto response = co_await service<Services::IPlayerService>()->PostPlayerProfileCompleted({});
        co_return succeeded(response, {});
    } catch (const Engine::Abandoned&) {
        throw;
    } catch (const std::exception& error) {
        Engine::Log::error(QStringLiteral("Exception while sending player profile completed request: {0}"),
                           QString::fromUtf8(error.what()));
    }
    co_return false;
}

Engine::Task<bool> FinishRegistrationProfilePlayerInfo::OnAvatarChanged()
{
    if (!chosenAvatar || chosenAvatar->IconUrl == profile.PrimaryAvatarUrl())
        co_return true;
    const Models::Configs::AvatarConfig sent = *chosenAvatar;
    auto* const player = service<Services::IPlayerService>();
    const bool isTaken = succeeded(co_await player->PlayerAvatarProfileUpdate(sent.Id, {}), {});
    if (isTaken)
        profile.Avatar = sent.IconUrl;
    co_return isTaken;
}

Engine::Task<bool> FinishRegistrationProfilePlayerInfo::OnPlayerDataUpdated()
{
    const QString name = shownName(), country = shownCountry();
    const bool isNameNew = name != profile.Name, isCountryNew = country != profile.CountryCode;
    if (!isNameNew && !isCountryNew)
        co_return true;
    auto* const player = service<Services::IPlayerService>();
    const bool isTaken =
        succeeded(co_await player->PlayerProfileUpdate({isNameNew, name}, {isCountryNew, country}, {}), {});
    if (isTaken) {
        profile.Name = name;
        profile.CountryCode = country;
    }
    co_return isTaken;
}

}  // namespace UI::Screens::Profile
