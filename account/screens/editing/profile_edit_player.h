/*
 * Declares the card that joins a PlayerDataForm with a confirm button whose state follows price
 * and balance.
 */
#pragma once
#include "account/screens/editing/player_data_form.h"
#include "account/screens/editing/profile_section.h"
#include "ui/loading/view_mirror.h"

namespace Account {

// Changes the player's name and country, for coins.
class ProfileEditPlayer : public Account::ProfileSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Account::PlayerDataForm, form)
    LAYOUT_PART(Engine::Button, confirmButton)
    LAYOUT_PART(UI::TranslatableText, priceText)

public:
    static constexpr QLatin1String CHANGE_NAME_KEY{"change_name_cost_text"};

    using ProfileSection::ProfileSection;

protected:
    void expand() override;
    void collapse() override;
    void onEnabled() override;

private:
    void follow(const Game::Profile::PlayerProfile& latest);
    void followPrice();
    bool isChanged() const;
    void bindConfirmButton();
    Engine::Task<> confirm();

    Game::Profile::PlayerProfile profile;
    // Emptied on collapse, which ends the subscription to the price.
    std::optional<UI::ViewMirror<Game::UpdateCost>> cost;  // asked for each time the form opens
    // Empty from the opening of the form until the price arrives; the button cannot be pressed
    // meanwhile.
    std::optional<qint64> coinPrice;
    // Empty while not known, so check it before reading the coins.
    std::optional<Game::PlayerBalance> balance;
};

}  // namespace Account
