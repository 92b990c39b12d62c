/*
 * Reads, writes and parses the files with texts. A load takes the downloaded file if it has bytes
 * and otherwise builds the table from the shipped resources; both ways pass through
 * LoadTextAssetToDictionary, which parses the JSON and decodes escaped characters. A save replaces
 * the one kept file and then records its locale code in the settings, with the etag if there is
 * one. Holds and GetEtag go by those settings, so they describe a new file only after its save has
 * finished.
 */
#include "ui/locale/translations_cache.h"

#include "core/config/texts/download_content_config.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/json/json.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/locale/localization_manager.h"
#include "ui/text/string_utils.h"

#include <QFile>
#include <QUrl>

using Core::SettingsKey;

namespace UI {
namespace {

// In the log, and for the crash reporter with the language.
void report(const QString& fault, const QString& reported)
{
    Engine::Log::error(fault);
    Platform::AnalyticsLogger::LogException(Engine::Error(
        QStringLiteral("Language:") + LocalizationManager::LocaleCode().value() + QStringLiteral(", ") + reported));
}

// None for English, whose texts every other language stands on.
std::optional<QByteArray> shippedFile(const QString& language)
{
    // For "pt" this looks for FallbackLocalization_pt; the name without a suffix is that of the
    // English texts.
    const QString name = QLatin1String(TranslationsCache::FALLBACK_TRANSLATIONS_FILE_NAME) + u'_' + language;
    return Engine::Folders::resource(name, {QStringLiteral("json")});
}

void reportException(const QString& message) { report(message, QStringLiteral("Exception:") + message); }

}  // namespace

QString languageOf(const QString& localeCode) { return localeCode.section(u'-', 0, 0); }

TranslationsCache::TranslationsCache()
{
    if (const auto* const config = Core::GameSession::Configuration->GetConfig<Core::LocalesConfig>())
        m_folder = config->path;
}

QString TranslationsCache::filePath() const
{
    // A folder given as a file URI becomes a plain path first, since QFile doesn't take URIs.
    return FileUriStringToPath(Engine::Folders::persistentData() + u'/' + m_folder) + u'/'
           + QLatin1String(TRANSLATIONS_FILE_NAME);
}

QString TranslationsCache::FileUriStringToPath(const QString& text)
{
    // "%20" in a URI comes out as a space; text that doesn't start with "file:" comes back as it
    // is.
    return text.startsWith(QStringLiteral("file:")) ? QUrl(text).path(QUrl::FullyDecoded) : text;
}

QString TranslationsCache::ReadFallbackTranslations()
{
    const auto text =
        Engine::Folders::resource(QLatin1String(FALLBACK_TRANSLATIONS_FILE_NAME), {QStringLiteral("json")});
    if (text)
        return QString::fromUtf8(*text);
    Engine::Log::error("FallbackLocalization does not exist in Resources folder!");
    return QString();
}

TranslationsCache::Table TranslationsCache::LoadDefaultTranslationsFile(const QString& language)
{
    Table texts = LoadTextAssetToDictionary(ReadFallbackTranslations());
    // A key that only the English file has keeps its English text, so a partly translated language
    // still gives a full table.
    if (const auto own = shippedFile(language)) {
        for (const auto& [key, text] : LoadTextAssetToDictionary(QString::fromUtf8(*own)))
            texts.insert(key, text);
    }
    return texts;
}

bool TranslationsCache::Ships(const QString& language)
{
    return language == QLatin1String(LocalizationManager::DEFAULT_LOCALE_CODE) || shippedFile(language);
}

TranslationsCache::Table TranslationsCache::LoadTextAssetToDictionary(const QString& text)
{
    const Engine::JsonResult<Table> read = Engine::readJson<Table>(text.toUtf8());
    // A parse error is only reported: when no table was read, the loop below runs over an empty
    // one and the caller gets an empty table.
    if (read.error)
        reportException(read.error->toString());
    Table table;
    for (const auto& [key, value] : read.value.value_or(Table())) {
        // Caught for each entry, so a text that can't be decoded is kept raw and the others still
        // load.
        try {
            table.insert(key, StringUtils::parseEscapedAndEncodedCharacters(value));
        } catch (const Engine::Error& error) {
            reportException(QString::fromUtf8(error.what()));
            table.insert(key, value);
        }
    }
    return table;
}

Engine::Task<TranslationsCache::Table> TranslationsCache::LoadCachedTranslationsFile() const
{
    const QString path = filePath();
    const QString folder = m_folder;
    Engine::FileContent file;
    if (QFile::exists(path)) {
        file = co_await Engine::readFile(path);
        if (!file.isRead())
            reportException(file.error);
    } else {
        const QString fault = QStringLiteral("Localization.json does not exist in %1 folder!").arg(folder);
        report(fault, fault);
    }
    // A missing file leaves the bytes empty just as an empty file does, so both lead to the
    // shipped texts of the current language.
    if (file.bytes.isEmpty()) {
        Engine::Log::error("Couldn't read the locale file from: {0}. Will use fallback from Resources.", path);
        co_return LoadDefaultTranslationsFile(languageOf(LocalizationManager::LocaleCode().value()));
    }
    co_return LoadTextAssetToDictionary(QString::fromUtf8(file.bytes));
}

Engine::Task<bool> TranslationsCache::SaveTranslationsFileToCache(std::optional<Translation> translation,
                                                                  QString localeCode,
                                                                  Engine::CancellationToken token) const
{
    if (!translation) {
        Engine::Log::error("Failed to save translations to cache due to argument is null");
        co_return false;
    }
    // Checked before the write, so that a cancelled download doesn't replace the kept file.
    if (token.isCancelled())
        co_return false;
    const QString path = filePath();
    const QString error = co_await Engine::writeFile(path, translation->Content.toUtf8());
    if (!error.isEmpty()) {
        reportException(error);
        co_return false;
    }
    Engine::Log::info("Locale saved at: {0}", path);
    // Recorded only after the write has succeeded: set earlier, a failed write would leave the
    // settings naming a locale whose texts aren't in the file.
    SettingsKey::LAST_SAVED_LOCALE_CODE.SetValue(localeCode);
    if (!translation->Etag.isEmpty())
        SettingsKey::LOCALE_ETAG_KEY.SetValue(translation->Etag);
    // A cancellation during the write returns false although the file and the settings are already
    // updated.
    co_return !token.isCancelled();
}

bool TranslationsCache::Holds(const QString& localeCode) const
{
    const QString saved = SettingsKey::LAST_SAVED_LOCALE_CODE.GetValue(QString());
    // Compares languages and not whole codes: a file saved for "pt-BR" also serves "pt-PT". The
    // setting alone isn't enough, as the file itself may be gone.
    return !saved.isEmpty() && languageOf(saved) == languageOf(localeCode) && QFile::exists(filePath());
}

QString TranslationsCache::GetEtag(const QString& localeCode) const
{
    const QString etag = SettingsKey::LOCALE_ETAG_KEY.GetValue(QString());
    return Holds(localeCode) && !etag.isEmpty() ? etag : QString::fromLatin1(DUMMY_ETAG);
}

}  // namespace UI
