#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/reactive/event.h"
#include "engine/ui/input/button.h"
#include "server/response/service_response.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Popups::Errors {

// Base of the popups that stop the game until the backend is back.
class ErrorPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of error popups")
public:
    using Popup::Popup;

protected:
    // Whether the backend answers. It is asked for the player, or without one for what everybody may read.
    struct Answer {
        bool HasNoErrors = false;
        std::optional<Server::Models::ErrorResponse> Error;
    };
    static Engine::Task<Answer> askBackend(Engine::CancellationToken token);
    static void showUnreachable();
    void exit();
    void succeed();
};

// Stays until the backend can be reached again, or the player ends the game.
class RetryPopup : public UI::Popups::Errors::ErrorPopup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of popups that try again")
    LAYOUT_PART(Engine::Button, okButton)
    LAYOUT_PART(Engine::Button, exitButton)
public:
    using ErrorPopup::ErrorPopup;

protected:
    void onEnabled() override;
    virtual void OnOkClicked() = 0;

private:
    void okClicked() { OnOkClicked(); }
    void OnCancelClicked() { exit(); }
};

class InternetConnectionFailedPopup : public UI::Popups::Errors::RetryPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    using RetryPopup::RetryPopup;
    int Identifier() const override;

protected:
    void onEnabled() override;
    void OnOkClicked() override;
};

class NetworkErrorPopup : public UI::Popups::Errors::RetryPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    using RetryPopup::RetryPopup;
    int Identifier() const override;

protected:
    void onEnabled() override;
    void OnOkClicked() override { retry(); }

private:
    Engine::Task<> retry();
};

class MaintenancePopup : public UI::Popups::Errors::RetryPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    using RetryPopup::RetryPopup;
    int Identifier() const override;

protected:
    void OnOkClicked() override { retry(); }

private:
    Engine::Task<> retry();
};

}  // namespace UI::Popups::Errors
