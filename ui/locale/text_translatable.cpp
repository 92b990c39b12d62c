#include "text_translatable.h"

#include "localization_manager.h"
#include "logging.h"

namespace UI::LocaleSystem {

void TextTranslatable::SetKey(const QString& key)
{
    stringKey = key;
    UpdateText();
}

void TextTranslatable::SetKey(const QString& key, Transformation transform)
{
    transformation = std::move(transform);
    SetKey(key);
}

void TextTranslatable::UpdateText()
{
    if (stringKey.isEmpty()) {
        Engine::Log::warning(QStringLiteral("String key not provided! for: {0}"), nameInLog());
        return;
    }
    LocalizationManager::SetLocalizedString(stringKey, [this](const QString& translated) {
        UpdateLocalization(transformation ? transformation(translated) : translated, textSizeChange);
    });
}

void TextTranslatable::followTranslations(bool follow)
{
    const Engine::Action<> update(this, &TextTranslatable::UpdateText);
    if (follow) {
        UpdateText();
        LocalizationManager::OnLocalizationUpdated().add(update);
    } else {
        LocalizationManager::OnLocalizationUpdated().remove(update);
    }
}

}  // namespace UI::LocaleSystem
