// Languages, and the texts of each from the folder that the server was given.
#include "services.h"

#include <QCryptographicHash>
#include <QDir>

namespace Sandbox {
namespace {

struct Language {
    const char* name;
    const char* code;
    const char* locale;
};
constexpr Language LANGUAGES[] = {
    {"English", "en", "en-GB"},
    {"العربية", "ar", "ar-AE"},
    {"Deutsch", "de", "de-DE"},
};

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
        for (const Language& language : LANGUAGES) {
            if (call.place("language") != QLatin1String(language.code))
                continue;
            QFile file(QDir(folder).filePath(QString("%1.json").arg(QLatin1String(language.code))));
            if (folder.isEmpty() || !file.open(QIODevice::ReadOnly))
                break;
            Answer answer = Answer::bytes(file.readAll(), "application/json");
            answer.headers.append({"ETag", QCryptographicHash::hash(answer.body, QCryptographicHash::Md5).toHex()});
            return answer;
        }
        return refusal(404, "LANGUAGE_NOT_FOUND", "There are no texts in this language");
    });
}

}  // namespace Sandbox
