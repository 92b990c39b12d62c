/*
 * Turns the indicator list into a lookup by type and reports gaps in it.
 */
#include "core/config/look/indicator_config.h"

#include "engine/text/enum_names.h"

namespace Core {

QMap<LoadingIndicatorType, QString> IndicatorConfig::Gifs() const
{
    QMap<LoadingIndicatorType, QString> byType;
    // If a type occurs twice, insert replaces the value, so the later entry wins.
    for (const Indicator& indicator : gifs)
        byType.insert(indicator.Type, indicator.GifTemplate);
    return byType;
}

void IndicatorConfig::Check() const
{
    // With no entries at all, the separate reports for each missing type are skipped.
    if (gifs.isEmpty())
        return report(QStringLiteral("no gifs defined in config!"));
    QStringList types;
    for (qsizetype i = 0; i < gifs.size(); ++i) {
        types += Engine::enumName(gifs[i].Type);
        if (gifs[i].GifTemplate.isEmpty())
            report(QStringLiteral("null gif template at index %1").arg(i));
    }
    reportDuplicates(types);
    // A new LoadingIndicatorType has to be added to this list to be required.
    for (LoadingIndicatorType type : {LoadingIndicatorType::Default, LoadingIndicatorType::List}) {
        if (!types.contains(Engine::enumName(type)))
            report(QStringLiteral("Missed loading indicator with identifier: %1").arg(Engine::enumName(type)));
    }
}

}  // namespace Core
