/*
 * Shows a message with a button and fits the panel to its text. The payload carries either
 * finished text or a translation key. OnInstantiated closes the popup on a missing or blank
 * message; otherwise it writes the text to the label and then sizes label and panel.
 */
#include "ui/navigation/popup/info_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "server/models/error_response.h"
#include "ui/navigation/popup/message_text.h"

namespace UI {
namespace {

// The panel is made for texts up to this height.
constexpr double TEXT_HEIGHT = 100;
constexpr double TEXT_GAP = 20;

}  // namespace

InfoPopup::Payload::Payload(const std::optional<Server::ErrorResponse>& error)
{
    const MessageText message = MessageText::Of(error);
    Text = message.Text;
    IsTranslationKey = message.IsTranslationKey;
}

int InfoPopup::Identifier() const { return Game::PopupIdentifier::InfoPopup; }

void InfoPopup::onEnabled()
{
    // Paired with the removal in onDisabled, so that enabling again does not add a second
    // listener.
    Popup::onEnabled();
    if (confirmButton)
        confirmButton->onClick.add({this, &InfoPopup::close});
}

void InfoPopup::onDisabled()
{
    Popup::onDisabled();
    if (confirmButton)
        confirmButton->onClick.remove({this, &InfoPopup::close});
}

void InfoPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto message = Game::payloadAs<Payload>(payload);
    if (!message) {
        Engine::Log::error("Invalid payload provided to popup {0} - {1}", Identifier(), name());
        Close();
        return;
    }
    if (message->Text.trimmed().isEmpty()) {
        Close();
        Engine::Log::error("Spawned InfoPopup with empty text - closing!");
        return;
    }
    MessageText{message->Text, message->IsTranslationKey}.WriteTo(text);
    // Measured at the label's present width, so only the height changes. The text must have been
    // written before.
    const double height = text->preferredSize(text->rectSize().width()).height();
    text->setSizeDelta({text->sizeDelta().width(), height});
    // A text 130 high makes the panel 130 - 100 + 20 = 50 higher; one of 100 or less leaves it as
    // it is.
    if (height > TEXT_HEIGHT)
        panel->setSizeDelta(panel->sizeDelta() + QSizeF(0, height - TEXT_HEIGHT + TEXT_GAP));
}

}  // namespace UI
