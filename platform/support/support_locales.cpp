/*
 * Turns locale codes into what the support desk understands: an enum value for the language and a
 * locale name for the FAQ. Both functions compare prefixes, so a regional code such as de-AT is
 * found under de. Their lists are separate, and so are their fallbacks: Unknown for the first,
 * en-us for the second.
 */
#include "platform/support/support_locales.h"

#include <utility>

namespace Platform {

SupportLocale getSupportLocale(const QString& localeCode)
{
    using enum SupportLocale;
    static constexpr std::pair<QLatin1String, SupportLocale> LOCALES[] = {
        {QLatin1String("pt"), Portuguese},
        {QLatin1String("bg"), Bulgarian},
        {QLatin1String("cs"), Czech},
        {QLatin1String("da"), Danish},
        {QLatin1String("nl"), Dutch},
        {QLatin1String("en"), English},
        {QLatin1String("fi"), Finnish},
        {QLatin1String("fr"), French},
        {QLatin1String("hu"), Hungarian},
        {QLatin1String("de"), German},
        {QLatin1String("el"), Greek},
        {QLatin1String("id"), Indonesian},
        {QLatin1String("it"), Italian},
        {QLatin1String("ja"), Japanese},
        {QLatin1String("ko"), Korean},
        {QLatin1String("no"), Norwegian},
        {QLatin1String("pl"), Polish},
        {QLatin1String("ro"), Romanian},
        {QLatin1String("ru"), Russian},
        {QLatin1String("es"), Spanish},
        {QLatin1String("zh-cn"), SimplifiedChinese},
        {QLatin1String("zh-tw"), TraditionalChinese},
        {QLatin1String("tr"), Turkish},
        {QLatin1String("vi"), Vietnamese},
        {QLatin1String("sv"), Swedish},
    };
    // No prefix in the table starts another, so the order of the rows does not matter. fr-CA gives
    // French, and ar gives Unknown.
    for (const auto& [prefix, locale] : LOCALES) {
        if (localeCode.startsWith(prefix))
            return locale;
    }
    return Unknown;
}

QString getSupportedFaqLocale(const QString& localeCode)
{
    for (const char* prefix :
         {"de", "en", "es", "fr", "id", "it", "ja", "ko", "nl", "no", "pl", "pt", "ru", "tr", "zh-CN", "zh-TW"}) {
        const QString known = QString::fromLatin1(prefix);
        // English is left to the fallback, so en-GB gives en-us, as does sv, which is not in this
        // list. A match returns the prefix in lower case, not the code: zh-TW gives zh-tw.
        if (known != QLatin1String("en") && localeCode.startsWith(known))
            return known.toLower();
    }
    return QStringLiteral("en-us");
}

}  // namespace Platform
