// Languages, and the texts of each: those of the client's texts folder, and those for the data that the sandbox
// invents.
#include "sandbox/services/services.h"

#include <QCryptographicHash>
#include <QDir>
#include <QFile>

namespace Sandbox {
namespace {

struct Language {
    const char* name;
    const char* code;
    const char* locale;
};
// In the order in which data/texts.json has them.
constexpr Language LANGUAGES[] = {
    {"English", "en", "en-GB"},
    {"Deutsch", "de", "de-DE"},
    {"العربية", "ar", "ar-AE"},
};

// The file's texts win. Without the file there is no such language: texts for the data alone would leave every screen
// empty.
std::optional<OrderedMap<QString>> textsOf(const QString& folder, const QString& code)
{
    const auto language =
        std::ranges::find_if(LANGUAGES, [&](const Language& one) { return code == QLatin1String(one.code); });
    QFile file(QDir(folder).filePath(code + ".json"));
    if (folder.isEmpty() || language == std::end(LANGUAGES) || !file.open(QIODevice::ReadOnly))
        return {};
    auto texts = Engine::readJson<OrderedMap<QString>>(file.readAll()).value;
    if (!texts)
        return {};
    for (const auto& [key, translations] : textData().members()) {
        if (!texts->contains(key))
            texts->insert(key, translations.elements().at(language - LANGUAGES).toText());
    }
    return texts;
}

}  // namespace

void addTranslations(Backend& backend)
{
    ServiceRoutes routes(backend, "TRANSLATIONS_URL");
    routes.get("/languages", [](const Call&) {
        return listOf(LANGUAGES, [](const Language& language) {
            return record({{"name", language.name}, {"code", language.code}, {"localeCode", language.locale}});
        });
    });
    routes.get("/translation-file/{language}", [folder = backend.textFolder](const Call& call) -> Answer {
        const auto texts = textsOf(folder, call.place("language"));
        if (!texts)
            return refusal(404, "LANGUAGE_NOT_FOUND", "There are no texts in this language");
        Answer answer(*texts);
        answer.headers.append({"ETag", QCryptographicHash::hash(answer.body, QCryptographicHash::Md5).toHex()});
        return answer;
    });
}

}  // namespace Sandbox
