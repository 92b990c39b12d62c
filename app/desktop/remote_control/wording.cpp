/*
 * Finds the English texts that a text on the screen may be the translation of. Each translation
 * that differs from its English becomes a pattern, and a shown text is matched against all of
 * them. Patterns and finished answers stay in static variables until the locale changes; nothing
 * locks them, so calls belong on one thread.
 */
#include "app/desktop/remote_control/wording.h"

#include "core/utils/number_signs.h"
#include "engine/ui/text/markup.h"
#include "ui/locale/localization_manager.h"
#include "ui/locale/translations_cache.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>

using UI::LocalizationManager;

namespace App::Wording {
namespace {

bool isReadAsEnglish = false;

struct Phrase {
    QRegularExpression translated;  // captures what stands for {1} as "p1"
    QString english;
};

// As it reads on the screen, with a square for each sign.
QString withoutTags(const QString& text)
{
    static const QRegularExpression sign("[§¤]");
    return Engine::Markup::parse(text).text.replace(sign, "■");
}

// "2d 23h" for "2T 23h".
QString withEnglishTimes(QString text)
{
    const QStringList own = Core::NumberSigns::Current().Times;
    const QStringList english = Core::NumberSigns().Times;
    // The lists may differ in length, so only the common part is used. A unit counts only after a
    // digit and before no further letter: "2T" changes, "2Tage" does not.
    for (qsizetype i = 0; i < std::min(own.size(), english.size()); ++i)
        text.replace(QRegularExpression("(?<=\\d)" + own[i] + "(?!\\w)"), english[i]);
    return text;
}

// Escaping comes first, so the placeholder is sought in its escaped form; "x{1}" ends as
// ^x(?<p1>.+)$. (?J) permits the same group name twice, for a text that repeats {1}.
QRegularExpression patternOf(const QString& text)
{
    static const QRegularExpression placeholder(R"(\\\{(\d)\\\})");
    const QString pattern = QRegularExpression::escape(text).replace(placeholder, "(?<p\\1>.+)");
    return QRegularExpression("(?J)^" + pattern + '$', QRegularExpression::CaseInsensitiveOption
                                                           | QRegularExpression::DotMatchesEverythingOption);
}

QList<Phrase> currentPhrases()
{
    UI::Table texts = UI::TranslationsCache::LoadDefaultTranslationsFile();
    // The names of collections, categories and the like are the backend's; the sandbox has the English one first.
    if (QFile file(":/sandbox/data/texts.json"); file.open(QIODevice::ReadOnly)) {
        const QJsonObject named = QJsonDocument::fromJson(file.readAll()).object();
        for (const QString& key : named.keys())
            texts.insert(key, named[key][0].toString());
    }
    QList<Phrase> phrases;
    for (const auto& [key, english] : texts) {
        // A text that is the same in both languages needs no phrase: it is its own first reading.
        if (const QString translated = LocalizationManager::Translations().GetTranslation(key); translated != english)
            phrases += {patternOf(withoutTags(translated)), withoutTags(english)};
    }
    return phrases;
}

}  // namespace

void readAsEnglish() { isReadAsEnglish = true; }

QStringList readingsOf(const QString& shown)
{
    if (!isReadAsEnglish || shown.isEmpty())
        return {shown};
    static std::optional<QString> language;
    static QList<Phrase> phrases;
    static QHash<QString, QStringList> known;
    // Before a locale is loaded "none yet" counts as a language, so the phrases are made anew once
    // there is one.
    const QString now = LocalizationManager::IsLocaleLoaded() ? LocalizationManager::LocaleCode().value() : "none yet";
    if (now != language) {
        language = now;
        phrases = currentPhrases();
        known.clear();
    }
    QStringList& readings = known[shown];
    // A finished entry holds at least two readings, so an empty one was only just made by the line
    // above.
    if (!readings.isEmpty())
        return readings;
    readings += {shown, withEnglishTimes(shown)};
    for (const Phrase& phrase : std::as_const(phrases)) {
        const QRegularExpressionMatch match = phrase.translated.match(shown);
        if (!match.hasMatch())
            continue;
        QString english = phrase.english;
        for (int i = 0; i < 10; ++i)
            english.replace(QString("{%1}").arg(i), withEnglishTimes(match.captured(QString("p%1").arg(i))));
        // The match ignores case, so the screen may show capitals where the English has none.
        readings += {english, english.toUpper()};
    }
    return readings;
}

}  // namespace App::Wording
