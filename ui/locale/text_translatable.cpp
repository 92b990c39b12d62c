/*
 * Looks up the text for a stored key, passes it through the optional transformation and hands it
 * to the subclass, at once when the key is set and again for each follower when the translations
 * change.
 */
#include "ui/locale/text_translatable.h"

#include "engine/text/logging.h"
#include "ui/locale/localization_manager.h"

#include <QSet>

namespace UI {

void TextTranslatable::SetKey(const QString& key)
{
    stringKey = key;
    UpdateText();
}

void TextTranslatable::SetKey(const QString& key, Transformation transform)
{
    // Stored before the key is set, because SetKey updates the text at once and would otherwise
    // use the previous transformation.
    transformation = std::move(transform);
    SetKey(key);
}

void TextTranslatable::UpdateText()
{
    if (stringKey.isEmpty()) {
        Engine::Log::warning("String key not provided! for: {0}", nameInLog());
        return;
    }
    LocalizationManager::SetLocalizedString(stringKey, [this](const QString& translated) {
        updateLocalization(transformation ? transformation(translated) : translated, textSizeChange);
    });
}

void TextTranslatable::followTranslations(bool follow)
{
    // Thousands of texts come and go: they stand in a set, behind one handler.
    static QSet<TextTranslatable*> followers;
    static const Engine::Action<> update([] {
        // values() copies the set, so an update may add or remove followers during the loop; the
        // contains() check then skips a text that has left since.
        for (TextTranslatable* const text : followers.values()) {
            if (followers.contains(text))
                text->UpdateText();
        }
    });
    if (follow) {
        UpdateText();
        if (followers.isEmpty())
            LocalizationManager::OnLocalizationUpdated().add(update);
        followers.insert(this);
    } else {
        followers.remove(this);
    }
}

}  // namespace UI
