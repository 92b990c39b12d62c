#pragma once
#include "account/screens/editing/avatar_picker.h"
#include "account/screens/editing/player_data_form.h"
#include "account/screens/editing/profile_section.h"

namespace UI::Screens::Profile {

// What a new player chooses: it is shown as a preview, kept while the sections are closed, and sent at the end, as far
// as it differs from what the backend has.
class FinishRegistrationProfilePlayerInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Widget::Avatars::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::EmojiExtendedText, playerName)
    LAYOUT_PART(UI::ExtendedText, playerCountry)
    LAYOUT_PART(UI::Screens::Profile::ProfileSection, editPlayer)
    LAYOUT_PART(UI::Screens::Profile::PlayerDataForm, form)
    LAYOUT_PART(UI::Screens::Profile::ProfileSection, customizeAvatar)
    LAYOUT_PART(UI::Screens::Profile::AvatarPicker, picker)

public:
    using Behaviour::Behaviour;

    void Set(const Models::Profile::PlayerProfile& playerProfile);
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
    Engine::Task<bool> OnAvatarChanged();
    Engine::Task<bool> OnPlayerDataUpdated();

    Models::Profile::PlayerProfile profile;
    QString chosenName;
    QString chosenCountry;
    std::optional<Models::Configs::AvatarConfig> chosenAvatar;
    Engine::CancellationSource CTS{this};
};

}  // namespace UI::Screens::Profile
