#pragma once
#include "account/screens/editing/avatar_picker.h"
#include "account/screens/editing/player_data_form.h"
#include "account/screens/editing/profile_section.h"

namespace Account {

// What a new player chooses: it is shown as a preview, kept while the sections are closed, and sent at the end, as far
// as it differs from what the backend has.
class FinishRegistrationProfilePlayerInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::EmojiExtendedText, playerName)
    LAYOUT_PART(UI::ExtendedText, playerCountry)
    LAYOUT_PART(Account::ProfileSection, editPlayer)
    LAYOUT_PART(Account::PlayerDataForm, form)
    LAYOUT_PART(Account::ProfileSection, customizeAvatar)
    LAYOUT_PART(Account::AvatarPicker, picker)

public:
    using Behaviour::Behaviour;

    void Set(const Game::Profile::PlayerProfile& playerProfile);
    // Whether the backend has taken all of it and counts the profile as complete.
    Engine::Task<bool> SubmitChanges();

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void onPlayerDataToggled(bool isOpen);
    QString shownName() const { return chosenName.isEmpty() ? profile.Name : chosenName; }
    QString shownCountry() const { return chosenCountry.isEmpty() ? profile.CountryCode : chosenCountry; }
    QString shownAvatar() const { return chosenAvatar ? chosenAvatar->IconUrl : profile.PrimaryAvatarUrl(); }
    void showPreview();
    Engine::Task<bool> onAvatarChanged();
    Engine::Task<bool> onPlayerDataUpdated();

    Game::Profile::PlayerProfile profile;
    QString chosenName;
    QString chosenCountry;
    std::optional<Core::AvatarConfig> chosenAvatar;
    Engine::CancellationSource CTS{this};
};

}  // namespace Account
