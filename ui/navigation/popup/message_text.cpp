#include "ui/navigation/popup/message_text.h"

#include "engine/ui/text/label.h"
#include "engine/ui/text/markup.h"
#include "server/models/error_response.h"
#include "ui/locale/localization_manager.h"

namespace UI::Widget {

MessageText MessageText::of(const std::optional<Server::Models::ErrorResponse>& error)
{
    if (!error)
        return {};
    if (const QString key = error->TranslationKey(); !key.isEmpty())
        return {key, true};
    return {Engine::Markup::plain(error->Reason), false};
}

void MessageText::writeTo(Engine::Label* label) const
{
    const auto write = [label](const QString& text) { label->setText(text); };
    if (IsTranslationKey)
        LocaleSystem::LocalizationManager::SetLocalizedString(Text, write);
    else
        write(Text);
}

}  // namespace UI::Widget
