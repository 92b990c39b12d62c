#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "server/models/translations.h"
#include "ui/locale/translations_model.h"

namespace Core {
class LocalesConfig;
}

namespace UI {

// The files with texts: the one that was downloaded last, and the one that ships with the program. Faults are logged
// and reported, and never stop a load.
class TranslationsCache {
public:
    using Table = UI::Table;
    using Translation = Server::Translations::Translation;
    static constexpr const char* TRANSLATIONS_FILE_NAME = "Localization.json";
    static constexpr const char* FALLBACK_TRANSLATIONS_FILE_NAME = "FallbackLocalization";
    // What is sent when no file is kept.
    static constexpr const char* DUMMY_ETAG = "\"-\"";

    TranslationsCache();

    // The shipped texts: English, and over it those of a language that ships, too.
    static Table LoadDefaultTranslationsFile(const QString& language = {});
    static bool Ships(const QString& language);
    // The shipped texts when there is no file.
    Engine::Task<Table> LoadCachedTranslationsFile() const;
    // From then on the file counts as that of `localeCode`.
    Engine::Task<bool> SaveTranslationsFileToCache(std::optional<Translation> translation, QString localeCode,
                                                   Engine::CancellationToken token) const;
    // Whether the kept file has the texts of a locale's language.
    bool Holds(const QString& localeCode) const;
    QString GetEtag(const QString& localeCode) const;

    static QString ReadFallbackTranslations();
    static Table LoadTextAssetToDictionary(const QString& text);
    // Of a file URI, with its encoded characters decoded.
    static QString FileUriStringToPath(const QString& text);

private:
    QString filePath() const;
    QString m_folder;  // below that of persistent data
};

// "pt" for "pt-BR".
QString languageOf(const QString& localeCode);

}  // namespace UI
