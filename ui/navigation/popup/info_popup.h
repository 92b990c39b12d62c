#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/toast.h"

namespace UI {

// A message with a button. The navigator shows its payload as a toast:
//     EnqueuePopup(PopupIdentifier::InfoPopup, std::make_shared<InfoPopup::Payload>(response.Error))
class InfoPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, confirmButton)
    LAYOUT_PART(Engine::Label, text)
    LAYOUT_PART(Engine::Behaviour, panel)  // grows with the text

public:
    struct Payload : Game::IPopupPayload {
        Payload(const QString& text, bool isTranslationKey) : Text(text), IsTranslationKey(isTranslationKey) {}
        explicit Payload(const std::optional<Server::ErrorResponse>& error);

        QString Text;
        bool IsTranslationKey = false;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void close() { Close(); }
};

}  // namespace UI
