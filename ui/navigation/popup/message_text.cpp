/*
 * Chooses what the player reads about a failed request and writes it to a label. The error's own
 * key comes first, and a missing error or blank reason then counts as a network failure. After
 * that come the text for the subcode, the reason itself for English readers, and last a general
 * refusal.
 */
#include "ui/navigation/popup/message_text.h"

#include "engine/text/logging.h"
#include "engine/ui/text/label.h"
#include "engine/ui/text/markup.h"
#include "server/models/error_response.h"
#include "ui/locale/localization_manager.h"

namespace UI {

MessageText MessageText::Of(const std::optional<Server::ErrorResponse>& error)
{
    if (const QString key = error ? error->TranslationKey() : QString(); !key.isEmpty())
        return {key, true};
    // A request that got no answer has no error, and must not fail in silence.
    if (!error || error->Reason.trimmed().isEmpty())
        return {QStringLiteral("error_network_text"), true};
    // A subcode LIMIT gives the key message_error_limit, which is used only if a translation for
    // it exists.
    if (const QString key = QStringLiteral("message_error_") + error->Subcode.toLower();
        LocalizationManager::Translations().Has(key))
        return {key, true};
    // Reasons are English, whatever the player reads.
    if (LocalizationManager::IsEnglish())
        return {Engine::Markup::plain(error->Reason), false};
    // The player gets only the general text here, so the details go to the log.
    Engine::Log::info("No text for the player: {0}", error->ToString());
    return {QStringLiteral("message_error_refused"), true};
}

void MessageText::WriteTo(Engine::Label* label) const
{
    const auto write = [label](const QString& text) { label->setText(text); };
    if (IsTranslationKey)
        LocalizationManager::SetLocalizedString(Text, write);
    else
        write(Text);
}

}  // namespace UI
