/*
 * Chooses the language, loads its texts and keeps the number signs and the culture in step with
 * them. A load shows kept or shipped texts where it can, asks the backend for the languages it
 * offers, then for the texts, and falls back to the kept ones on failure. All loads share one
 * state object, and a new load cancels the one before it, so each checks its token after waiting
 * and before it writes. Coming back from a pause starts a load, and so does a choice of language.
 */
#include "ui/locale/localization_manager.h"

#include "core/config/texts/translation_substring_replace_config.h"
#include "core/native/device_info.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "core/utils/number_signs.h"
#include "core/utils/retry.h"
#include "engine/async/clock.h"
#include "engine/config/configs.h"
#include "engine/device/preferences.h"
#include "engine/object/scene.h"
#include "engine/text/culture.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/locale/localization_listener.h"
#include "ui/locale/translation_service.h"
#include "ui/locale/translations_cache.h"
#include "ui/navigation/popup/failure.h"

using UI::Table;
using UI::TranslationsModel;
using Platform::AnalyticsLogger;
using Core::SettingsKey;

namespace UI {
namespace {

using Language = LocalizationManager::Language;

// All that Reset has to forget lives here, so replacing this one object is enough.
struct State {
    Engine::Property<QString> localeCode;
    QList<Language> languages;
    // Empty until Translations() is first called, which fills it with shipped texts.
    std::optional<TranslationsModel> translations;
    Engine::CancellationSource cts;
    // Kept so that IsLoading can ask about it and LoadMissing can wait for it.
    Engine::Task<> lastLoad;
    Engine::Ref<LocalizationListener> listener;
    bool isInit = false;
    bool isLocaleLoaded = false;
    QString shownCode;        // of the texts that are shown
    QString codeFromService;  // the same, once they have come from there in this run
    // On the steady clock, so a change of the device's time does not move it. Zero makes the next
    // load ask the backend.
    std::chrono::nanoseconds freshUntil{0};
    QString countedCode;  // the last one that analytics heard of
    Core::Retry retry;    // after a choice
    Engine::Culture culture = *Engine::Culture::find(QString::fromLatin1(LocalizationManager::DEFAULT_LOCALE_CODE));
};

std::unique_ptr<State>& holder()
{
    static auto state = std::make_unique<State>();
    return state;
}
State& state() { return *holder(); }

Table replacements()
{
    Engine::Configs& configs = Core::GameSession::Configs();
    const auto* const config = configs.GetConfig<Core::TranslationSubstringReplaceConfig>();
    return config ? config->StringReplacements() : Table();
}

// Numbers and dates are written as the texts beside them are, whatever the device's language is.
void followLanguage(const QString& code)
{
    const TranslationsModel& texts = LocalizationManager::Translations();
    // One translation holds several signs with spaces between them: "a b c" gives three, and
    // repeated spaces add no empty ones.
    const auto signs = [&](const char* key) {
        return texts.GetTranslation(QLatin1String(key)).split(u' ', Qt::SkipEmptyParts);
    };
    Core::NumberSigns::Current() = {signs("number_time_signs"), signs("number_amount_signs"),
                                    texts.GetTranslation(QStringLiteral("number_percent_sign"))};
    const QString language = languageOf(code);
    // A language without a known culture leaves the previous one in use.
    state().culture = Engine::Culture::find(language).value_or(state().culture);
    // The region of a device in the same language stays.
    if (Engine::Culture::current().language() != language)
        Engine::Culture::setCurrent(state().culture);
}

void updateTranslations(const std::optional<Table>& fromService, const Table& fallback, const QString& code)
{
    // The order matters: followLanguage reads its signs from the updated texts, and listeners of
    // the event find texts, signs and culture already changed. The loaded flag and the shown code
    // follow only after the event, so during the first one IsLocaleLoaded is still false. An
    // exception is logged and leaves both as they were.
    try {
        LocalizationManager::Translations().Update(fromService, fallback, replacements());
        followLanguage(code);
        LocalizationManager::OnLocalizationUpdated().raise();
        state().isLocaleLoaded = true;
        state().shownCode = code;
    } catch (const std::exception& error) {
        AnalyticsLogger::LogException(error);
    }
}

QString wantedCode()
{
    // Also before there is a session.
    const QString chosen = Engine::Preferences::instance().text(SettingsKey::LANGUAGE_SAVE_KEY.Key, QString());
    // A saved choice goes before the device's language, and English is the last resort.
    if (!chosen.isEmpty())
        return chosen;
    QString device;
    try {
        device = Core::CultureInfoPlugin::GetCultureInfoCode();
    } catch (const std::exception& error) {
        Engine::Log::exception(error);
    }
    return device.isEmpty() ? QString::fromLatin1(LocalizationManager::DEFAULT_LOCALE_CODE) : device;
}

// The code itself when its language is offered, else another region of its language, else English.
QString offeredCode(const QString& code)
{
    const QList<Language>& languages = state().languages;
    const auto offered = [&](const auto& fits) { return std::find_if(languages.begin(), languages.end(), fits); };
    // A prefix is enough: "en-GB" counts as offered when the list has "en-GB" or just "en", and
    // keeps its region.
    if (offered([&](const Language& one) { return code.startsWith(one.Code); }) != languages.end())
        return code;
    // With "pt-BR" in the list but neither "pt-PT" nor "pt", a wish for "pt-PT" becomes "pt-BR".
    // An empty list leads to English.
    const auto sibling = offered([&](const Language& one) { return one.Code.startsWith(languageOf(code)); });
    return sibling != languages.end() ? sibling->Code : QString::fromLatin1(LocalizationManager::DEFAULT_LOCALE_CODE);
}

// The language whose shipped texts are shown before any others have come.
QString shippedCode()
{
    const QString code = wantedCode();
    return TranslationsCache::Ships(languageOf(code)) ? code
                                                      : QString::fromLatin1(LocalizationManager::DEFAULT_LOCALE_CODE);
}

// The region does not count: with "en-US" on show, "en-GB" is shown, too.
bool isShown(const QString& code) { return languageOf(state().shownCode) == languageOf(code); }

// Before the service has answered, and after a failure: those kept from an earlier run, or else the shipped ones. Texts
// that are there stay until there are any of the language.
Engine::Task<> showKeptTexts(TranslationsCache cache, QString code, Table fallback, Engine::CancellationToken token)
{
    const bool isKept = cache.Holds(code);
    const bool isFirst = !state().isLocaleLoaded;
    // The first time there is nothing to preserve, so something is shown in any case. Later the
    // texts change only if another language is on show and a kept or shipped file can replace it.
    if (!isFirst && (isShown(code) || !(isKept || TranslationsCache::Ships(languageOf(code)))))
        co_return;
    std::optional<Table> kept;
    if (isKept) {
        kept = co_await cache.LoadCachedTranslationsFile();
        if (token.isCancelled())
            co_return;
    }
    // On a first showing without a kept file the locale code stays unset, and the shown code may
    // become English: the language is not settled until the list has arrived.
    if (isKept || !isFirst)
        state().localeCode.set(code);
    else
        code = shippedCode();
    // These texts did not come from the backend in this run. Clearing the code makes
    // AreTextsCurrent false and keeps the freshness check from skipping the next request.
    state().codeFromService.clear();
    updateTranslations(kept, fallback, code);
}

// What the service sent, which is kept for the next start when the disk takes it.
Engine::Task<std::optional<Table>> textsFrom(TranslationsCache cache, TranslationResponse response, QString code,
                                             Engine::CancellationToken token, bool tellsFailure)
{
    if (!response.Content) {
        if (response.Error)
            Engine::Log::info("No texts for {0}: {1}", code, response.Error->Reason);
        if (tellsFailure)
            showFailure(std::nullopt);
        co_return std::nullopt;
    }
    if (!response.Content->Content.isEmpty()) {
        // The result of saving is ignored, since the texts are read from the answer itself and can
        // be shown even if the file could not be written.
        std::ignore = co_await cache.SaveTranslationsFileToCache(response.Content, code, token);
        co_return TranslationsCache::LoadTextAssetToDictionary(response.Content->Content);
    }
    // Nothing new: the file that is there is still the right one.
    if (!cache.Holds(code))
        co_return std::nullopt;
    // An answer with empty content means that the kept file, whose etag was sent along, is still
    // valid.
    co_return co_await cache.LoadCachedTranslationsFile();
}

// Runs in one pass: early texts, list of languages, choice of code, texts. Whatever ends it early
// leaves the texts shown so far.
Engine::Task<> loadTranslations(Engine::CancellationToken token, bool tellsFailure)
{
    const TranslationsCache cache;
    QString code = wantedCode();
    Table fallback = TranslationsCache::LoadDefaultTranslationsFile(languageOf(code));
    Engine::Log::info("currentLocaleCode = {0}", code);

    auto* const translation = service<ITranslationService>();
    // Skipped only on a first load that has a backend but no kept file; the backend is then asked
    // before anything is shown.
    if (!translation || cache.Holds(code) || state().isLocaleLoaded)
        co_await showKeptTexts(cache, code, fallback, token);
    if (!translation || token.isCancelled())
        co_return;
    const LanguagesResponse list = co_await translation->GetLanguages(token);
    if (token.isCancelled())
        co_return;
    if (!list.Content || list.Content->isEmpty()) {
        co_await showKeptTexts(cache, code, fallback, token);
        co_return;
    }
    state().languages = *list.Content;
    // The fallback belongs to the old code's language and has to be loaded again for the new one.
    if (const QString offered = offeredCode(code); offered != code) {
        code = offered;
        fallback = TranslationsCache::LoadDefaultTranslationsFile(languageOf(code));
    }
    // Saved so that wantedCode returns the offered code from now on. If "pt-PT" became "pt-BR"
    // without this, AreTextsCurrent would compare with "pt-PT" and stay false.
    SettingsKey::LANGUAGE_SAVE_KEY.SetValue(code);
    state().localeCode.set(code);
    const bool haveCome = code == state().codeFromService;
    // Within the hour, coming back to the game costs only the request for the languages.
    if (haveCome && Engine::Clock::instance().steady() < state().freshUntil)
        co_return;

    const TranslationResponse response =
        co_await translation->GetTranslationsForLanguage(languageOf(code), cache.GetEtag(code), token);
    if (token.isCancelled())
        co_return;
    // The player hears of no failure if this language has already come in this run, as its texts
    // are still there.
    const std::optional<Table> fromService =
        co_await textsFrom(cache, response, code, token, tellsFailure && !haveCome);
    if (token.isCancelled())
        co_return;
    if (fromService) {
        // Set before the update, so that listeners of its event already find the texts current.
        state().codeFromService = code;
        // Then the operator may have changed them.
        state().freshUntil = Engine::Clock::instance().steady() + std::chrono::hours(1);
        updateTranslations(fromService, fallback, code);
    } else {
        // If the language is on show already, this changes nothing. The code from the service then
        // stays as well, and the lapsed time lets the next load ask again.
        co_await showKeptTexts(cache, code, fallback, token);
        if (token.isCancelled())
            co_return;
    }
    // A repeated attempt is no other use.
    if (std::exchange(state().countedCode, code) != code)
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::LANG_USED,
                                  {{AnalyticsLogger::EventParams::LOCALE_KEY, code}});
}

// Replaces a load that is still on its way.
Engine::Task<> load(bool tellsFailure = true)
{
    state().cts.cancel();
    // A cancelled source cannot be used again, so each load gets its own.
    state().cts = Engine::CancellationSource();
    state().lastLoad = loadTranslations(state().cts.token(), tellsFailure);
    return state().lastLoad;
}

void pauseChanged(bool paused)
{
    // A load cut off by the pause is not resumed; a new one starts from the beginning when the
    // player returns.
    if (paused)
        state().cts.cancel();
    else
        load();
}

}  // namespace

Engine::Task<> LocalizationManager::Init()
{
    if (state().isInit)
        co_return;
    state().listener = Engine::Scene::instance().add(new LocalizationListener, nullptr);
    state().listener->OnPause.add(pauseChanged);
    // Set before the wait, so a second call during the first load returns instead of adding
    // another listener.
    state().isInit = true;
    co_await load();
}

bool LocalizationManager::IsLoading() { return state().lastLoad.isValid() && !state().lastLoad.isDone(); }

// Compares the whole code, region included, unlike isShown.
bool LocalizationManager::AreTextsCurrent() { return state().codeFromService == wantedCode(); }

Engine::Task<bool> LocalizationManager::TryAgain()
{
    co_await load(false);
    co_return AreTextsCurrent();
}

Engine::Task<> LocalizationManager::LoadMissing(QStringList keys)
{
    const auto isThere = [](const QString& key) { return key.isEmpty() || Translations().Has(key); };
    // A load on its way may bring the missing words, so it is awaited before the keys are checked.
    // Empty keys count as present, and so an empty list asks for nothing.
    if (AreTextsCurrent() && IsLoading())
        co_await state().lastLoad;
    // Another language may have been chosen meanwhile.
    if (!AreTextsCurrent() || std::ranges::all_of(keys, isThere))
        co_return;
    // Otherwise the load would end at the freshness check without asking for the texts.
    state().freshUntil = {};
    co_await load(false);
}

Engine::Task<> LocalizationManager::SetLanguage(std::optional<Language> language)
{
    const bool isNamed = language && !language->Code.isEmpty();
    // Saved before loading, because the load takes its language from wantedCode.
    SettingsKey::LANGUAGE_SAVE_KEY.SetValue(isNamed ? language->Code : QString::fromLatin1(DEFAULT_LOCALE_CODE));
    co_await load(false);
    // Another choice may be on its way already.
    if (IsLoading() || AreTextsCurrent())
        co_return;
    state().retry.Start(TryAgain);
    // If German was chosen and its kept or shipped texts are on show, the missing download goes
    // unmentioned.
    if (!isShown(wantedCode()))
        showFailure(std::nullopt);
}

void LocalizationManager::SetLocalizedString(const QString& key, const std::function<void(const QString&)>& callback)
{
    const QString text = Translations().GetTranslation(key);
    // Missing keys are logged only once texts have been loaded; the callback gets the empty text
    // either way.
    if (text.isEmpty() && IsLocaleLoaded()) {
        const QString code = LocaleCode().value();
        Engine::Log::error("LocalizationManager LocaleCode[{0}]: KEY_NOT_FOUND:{1}",
                           code.isEmpty() ? QString::fromLatin1(DEFAULT_LOCALE_CODE) : code, key);
    }
    callback(text);
}

// What is shown before the first load has ended (splash, early messages) has the shipped texts.
TranslationsModel& LocalizationManager::Translations()
{
    std::optional<TranslationsModel>& translations = state().translations;
    if (!translations) {
        translations.emplace();
        const QString language = languageOf(shippedCode());
        translations->Update(std::nullopt, TranslationsCache::LoadDefaultTranslationsFile(language), replacements());
    }
    return *translations;
}

QString LocalizationManager::NumberToCultureInfo(double number) { return state().culture.grouped(number); }
QString LocalizationManager::NumberToCultureInfo(qint64 number) { return state().culture.grouped(number); }
QString LocalizationManager::NumberToCultureInfo(const Engine::BigInteger& number)
{
    return state().culture.grouped(number);
}

Engine::Property<QString>& LocalizationManager::LocaleCode() { return state().localeCode; }
const QList<Language>& LocalizationManager::Languages() { return state().languages; }
bool LocalizationManager::IsLocaleLoaded() { return state().isLocaleLoaded; }
bool LocalizationManager::IsEnglish() { return state().culture.language() == QLatin1String(DEFAULT_LOCALE_CODE); }

std::optional<Language> LocalizationManager::CurrentLanguage()
{
    const QString code = LocaleCode().value();
    for (const Language& language : Languages()) {
        // The first match in the list's order wins: "en-GB" yields "en" if that stands before it.
        if (code.startsWith(language.Code))
            return language;
    }
    return std::nullopt;
}

Engine::Event<>& LocalizationManager::OnLocalizationUpdated()
{
    // Not part of the state, so listeners stay attached through a Reset.
    static Engine::Event<> event;
    return event;
}

void LocalizationManager::Reset()
{
    // Cancelled before the state is replaced, so a load still waiting gives up instead of writing
    // into the new one.
    state().cts.cancel();
    if (state().listener)
        state().listener->destroy();
    holder() = std::make_unique<State>();
    Core::NumberSigns::Current() = {};
    Engine::Culture::setCurrent(Engine::Culture());
}

}  // namespace UI
