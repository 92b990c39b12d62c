#pragma once
#include "engine/async/task.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "server/models/translations.h"
#include "ui/locale/translations_model.h"

#include <functional>

namespace Engine {
class BigInteger;
}

namespace UI {

// The language of the game and all its texts. Texts come from the shipped files, English and the player's language if
// it is among them, and over them from the file of that language: downloaded, or kept from an earlier run. No failure
// takes away a language that is there.
//
// Labels translate themselves (TranslatableText). Code that needs a text asks Translations().GetTranslation(key).
class LocalizationManager {
public:
    using Language = Server::Translations::Language;
    static constexpr const char* DEFAULT_LOCALE_CODE = "en";

    // Loads the texts; over when they can be shown. Later ones end at once. From then on the language is checked again
    // whenever the player comes back to the game.
    static Engine::Task<> Init();
    static bool IsLoading();
    // Whether the texts of the language have come from the backend in this run, and a second attempt, which tells no
    // failure.
    static bool AreTextsCurrent();
    static Engine::Task<bool> TryAgain();
    // What the operator has published since the texts came has words of its own. Asks only when one of them is missing.
    static Engine::Task<> LoadMissing(QStringList keys);
    // Remembers the choice and loads its texts. Without a language: English.
    static Engine::Task<> SetLanguage(std::optional<Language> language);

    // Calls back at once; with an empty text when there is no translation.
    static void SetLocalizedString(const QString& key, const std::function<void(const QString&)>& callback);
    static TranslationsModel& Translations();

    // Whole numbers with the groups of the language: "1,234,567". With a prefix: "$ 1,234,567".
    static QString NumberToCultureInfo(double number);
    static QString NumberToCultureInfo(qint64 number);
    static QString NumberToCultureInfo(int number) { return NumberToCultureInfo(qint64(number)); }
    static QString NumberToCultureInfo(const Engine::BigInteger& number);
    template <class T>
    static QString NumberToCultureInfo(const T& number, const QString& prefix)
    {
        return prefix + u' ' + NumberToCultureInfo(number);
    }

    // "en-GB". Nothing until the first list of languages has arrived.
    static Engine::Property<QString>& LocaleCode();
    static const QList<Language>& Languages();
    static std::optional<Language> CurrentLanguage();
    static bool IsLocaleLoaded();
    // Whether the texts that are shown are English.
    static bool IsEnglish();
    // After each change of the texts.
    static Engine::Event<>& OnLocalizationUpdated();

    // Forgets everything, for tests that start anew.
    static void Reset();
};

}  // namespace UI
