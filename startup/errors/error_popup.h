#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "server/response/service_response.h"
#include "ui/navigation/popup/popup.h"

namespace Startup {

// Base of the popups that stop the game until the backend is back.
class ErrorPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of error popups")
public:
    using Popup::Popup;

    // Whether the backend is there, which it also is when it refuses. It is asked for the player, or without one for
    // what everybody may read.
    struct Answer {
        bool IsBack = false;
        std::optional<Server::ErrorResponse> Error;
    };
    static Engine::Task<Answer> AskBackend(Engine::CancellationToken token);

protected:
    static void showUnreachable();
    void exit();
    void succeed();
};

// Stays until the backend can be reached again, or the player ends the game.
class RetryPopup : public Startup::ErrorPopup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of popups that try again")
    LAYOUT_PART(Engine::Button, okButton)
    LAYOUT_PART(Engine::Button, exitButton)
public:
    using ErrorPopup::ErrorPopup;

protected:
    void onEnabled() override;
    virtual void onOkClicked() = 0;

private:
    void okClicked() { onOkClicked(); }
    void onCancelClicked() { exit(); }
};

class InternetConnectionFailedPopup : public Startup::RetryPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    using RetryPopup::RetryPopup;
    int Identifier() const override;

protected:
    void onEnabled() override;
    void onOkClicked() override;
};

class NetworkErrorPopup : public Startup::RetryPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    using RetryPopup::RetryPopup;
    int Identifier() const override;

protected:
    void onEnabled() override;
    void onOkClicked() override { retry(); }

private:
    Engine::Task<> retry();
};

class MaintenancePopup : public Startup::RetryPopup {
    Q_OBJECT
    QML_ELEMENT
public:
    using RetryPopup::RetryPopup;
    int Identifier() const override;

protected:
    void onOkClicked() override { retry(); }

private:
    Engine::Task<> retry();
};

}  // namespace Startup
