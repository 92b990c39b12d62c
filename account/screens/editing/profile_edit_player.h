#pragma once
#include "account/screens/editing/player_data_form.h"
#include "account/screens/editing/profile_section.h"

namespace UI::Screens::Profile {

// Changes the player's name and country, for coins.
class ProfileEditPlayer : public UI::Screens::Profile::ProfileSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Screens::Profile::PlayerDataForm, form)
    LAYOUT_PART(Engine::Button, confirmButton)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, priceText)

public:
    static constexpr QLatin1String CHANGE_NAME_KEY{"change_name_cost_text"};

    using ProfileSection::ProfileSection;

protected:
    void Expand() override;
    void onEnabled() override;

private:
    void follow(const Models::Profile::PlayerProfile& latest);
    Engine::Task<> fetchPrice();
    bool isChanged() const;
    void bindConfirmButton();
    Engine::Task<> confirm();

    Models::Profile::PlayerProfile profile;
    std::optional<qint64> coinPrice;  // asked for each time the form opens
    std::optional<qint64> ownedCoins;
    bool isSending = false;
};

}  // namespace UI::Screens::Profile
