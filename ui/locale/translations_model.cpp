/*
 * Merges the tables of texts into one dictionary, preparing each text on the way in, so that a
 * lookup is a plain read by key.
 */
#include "ui/locale/translations_model.h"

#include "engine/async/main_loop.h"
#include "engine/text/logging.h"

#include <QRegularExpression>

namespace UI {

namespace {

// With the signs that belong to its number; "{0}/{1}" is one.
QString withPlacesApart(QString text)
{
    // Takes "+${0}" or "{0} %" whole, with its sign, currency and percent. U+2068 and U+2069
    // around the match isolate its direction from that of the text.
    static const QRegularExpression place(QStringLiteral("([+−-]?[$§¤]?\\{\\w+\\}(?:/\\{\\w+\\})?(?:[ \u00a0]?%)?)"));
    return text.isRightToLeft() ? text.replace(place, QStringLiteral("\u2068\\1\u2069")) : text;
}

}  // namespace

void TranslationsModel::Update(const std::optional<Table>& fromService, const std::optional<Table>& fallback,
                               const Table& replacements)
{
    if (!fromService && !fallback) {
        throw Engine::Error(QStringLiteral(
            "Both translations from service and fallback have been NULL, there are no translations to update!"));
    }
    // The fallback goes first, so that a service text with the same key replaces it; in the other
    // order shipped texts would overwrite downloaded ones.
    for (const std::optional<Table>* table : {&fallback, &fromService}) {
        if (!*table)
            continue;
        for (const auto& [key, translation] : **table) {
            // Skipping keeps the text that the fallback or an earlier update gave; storing the
            // empty one would make the key count as missing.
            if (translation.isEmpty())
                continue;  // not translated yet
            QString text = translation;
            for (const auto& [substring, value] : replacements) {
                // QString::replace with an empty substring would insert the value between all
                // characters.
                if (!substring.isEmpty())
                    text.replace(substring, value);
            }
            _stringsDict.insert(key, withPlacesApart(text));
        }
    }
}

QString TranslationsModel::GetTranslation(const QString& key) const
{
    const QString text = _stringsDict.value(key);
    if (!text.isEmpty())
        return text;
    Engine::Log::error("Failed to get the translation for key: {0}", key);
    return QStringLiteral("");
}

}  // namespace UI
