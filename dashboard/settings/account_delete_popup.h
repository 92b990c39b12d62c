/*
 * Declares the deletion popup, which moves from the question through a pending ticket to a final
 * text. A failed ticket returns it to the question.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/buttons/busy_button.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Dashboard {

// Asks the support desk, by a ticket, to delete the account.
class AccountDeletePopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, yesButton)
    LAYOUT_PART(Engine::Button, noButton)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(Engine::Behaviour, failureText)

public:
    static constexpr QLatin1String REQUEST_SENT_KEY{"account_delete_request_sent"};
    static constexpr QLatin1String REQUEST_PROCESSING_SENT_KEY{"account_delete_request_processing_sent"};

    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    void confirm();
    void onAnswered(bool isSent);
    // Takes a translation key, not a finished text, and leaves closeButton as the way out.
    void showFinalText(const QString& key);

    // Holds a value from confirm() until onAnswered(), while the ticket is on its way.
    std::optional<UI::BusyButton> sending;
};

}  // namespace Dashboard
