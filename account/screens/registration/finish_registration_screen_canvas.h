#pragma once
#include "account/screens/registration/finish_registration_profile_player_info.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Account {

// Leads a new account through name and country, avatar, and the button that sends them. The step is the section that
// is open; with none open it is the last.
class FinishRegistrationScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Account::FinishRegistrationProfilePlayerInfo, playerInfo)
    LAYOUT_PART(Engine::Button, confirmEditPlayerButton)
    LAYOUT_PART(Engine::Button, confirmAvatarButton)
    LAYOUT_PART(Engine::Button, endRegistrationButton)

public:
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    Engine::Task<> initScreen();
    void begin();
    void onSectionToggled(bool isOpen, ProfileSection* other, Engine::Button* confirmButton);
    Engine::Task<> endRegistration();

    bool isBegun = false;
};

}  // namespace Account
