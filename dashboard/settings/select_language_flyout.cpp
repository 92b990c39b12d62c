/*
 * Lists the known languages sorted by code and switches to the tapped one. When none are known, it
 * offers a repeat that loads them and fills the list again. A choice is first told to whoever
 * opened the flyout, through the payload's callback, and then applied.
 */
#include "dashboard/settings/select_language_flyout.h"

#include "engine/text/logging.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/locale/localization_manager.h"

namespace Dashboard {

int SelectLanguageFlyout::Identifier() const { return Game::FlyoutIdentifier::SelectLanguageFlyout; }

void SelectLanguageFlyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    showLanguages();
}

void SelectLanguageFlyout::showLanguages()
{
    using UI::LocalizationManager;
    auto languages = LocalizationManager::Languages();
    // Returns before any button is added, so a repeat after a failed load does not double the
    // rows.
    if (languages.isEmpty())
        return loadFailed->ShowAndRepeat([this] { return load(); });
    loadFailed->Hide();
    std::sort(languages.begin(), languages.end(), [](const auto& a, const auto& b) { return a.Code < b.Code; });
    const auto current = LocalizationManager::CurrentLanguage();
    for (const LocalizationManager::Language& language : std::as_const(languages)) {
        auto* const button = Engine::Scene::instance().copy<SelectLanguageButton>(buttonTemplate, container);
        button->textLabel->SetOutsideText(language.Name);
        // Compared by prefix, so a current code of "en-US" marks the language "en".
        button->background->setActive(current && current->Code.startsWith(language.Code));
        button->onClick.add([this, language] { choose(language); });
    }
}

Engine::Task<> SelectLanguageFlyout::load()
{
    co_await UI::LocalizationManager::TryAgain();
    // If there are still no languages, this shows the failure again with a new chance to repeat.
    showLanguages();
}

void SelectLanguageFlyout::choose(const Server::Translations::Language& language)
{
    // The callback is optional, and a standard exception from it is logged, so it cannot keep the
    // flyout open or stop the language change.
    try {
        const auto payload = Game::payloadAs<Payload>(PayloadData());
        if (payload && payload->OnLanguageChangeCallback)
            payload->OnLanguageChangeCallback(language);
    } catch (const std::exception& error) {
        Engine::Log::error(QString::fromUtf8(error.what()));
    }
    Close();
    UI::LocalizationManager::SetLanguage(language);
}

}  // namespace Dashboard
