/*
 * Validates the default values of the remote configuration: each text must be readable as its
 * declared type. ToBool is also the reader of flags for CollectRentConfig, so both accept the same
 * words.
 */
#include "core/config/remote/remote_config_defaults.h"

#include "engine/text/culture.h"
#include "engine/text/enum_names.h"

namespace Core {

std::optional<bool> RemoteConfigValue::ToBool(const QString& text)
{
    const QString word = text.trimmed();
    if (word.compare(QLatin1String("true"), Qt::CaseInsensitive) == 0)
        return true;
    if (word.compare(QLatin1String("false"), Qt::CaseInsensitive) == 0)
        return false;
    return std::nullopt;
}

bool RemoteConfigValue::IsValueValid() const
{
    // Null is refused for STRING too, whereas an empty but non-null text passes there.
    if (Value.isNull())
        return false;
    switch (Type) {
    case ValueType::BOOL:
        return ToBool(Value).has_value();
    case ValueType::INT: {
        const std::optional<qint64> number = Engine::Culture::toInt64(Value);
        // Requires the number to survive narrowing to 32 bits: 2147483647 passes, while 2147483648
        // becomes -2147483648 and is refused.
        return number && *number == qint32(*number);
    }
    case ValueType::FLOAT:
        return Engine::Culture::current().toDouble(Value).has_value();
    case ValueType::STRING:
        return true;
    }
    // Reached when Type holds a number outside the enum.
    return false;
}

void RemoteConfigDefaults::Check() const
{
    if (Values.isEmpty())
        return report(QStringLiteral("No remote config values defined in config!"));
    QStringList names;
    for (const RemoteConfigValue& value : Values)
        names += value.Name;
    reportDuplicates(names);
    for (const RemoteConfigValue& value : Values) {
        if (!value.IsValueValid()) {
            report(QStringLiteral("there is invalid remote config value %1 of type %2: %3")
                       .arg(value.Name, Engine::enumName(value.Type), value.Value));
        }
    }
}

}  // namespace Core
