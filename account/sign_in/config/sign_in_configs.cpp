#include "account/sign_in/config/sign_in_configs.h"

#include "engine/text/enum_names.h"

#include <map>

namespace Config {

void GoogleSignInConfig::Check() const
{
    if (CLIENT_ID.trimmed().isEmpty())
        qCritical("NULL CLIENT_ID specified in config!");
}

void AppleSignInConfig::Check() const
{
    if (RAW_DATA.trimmed().isEmpty())
        report(QStringLiteral("empty string defined in RAW_DATA"));
}

void SignInProvidersConfig::Check() const
{
    if (providers.isEmpty())
        qCritical("No providers defined in config!");
    std::map<SignInProvider, int> counts;
    for (const Provider& provider : providers)
        ++counts[provider.ProviderType];
    for (const auto& [type, count] : counts) {
        if (count > 1)
            qCritical("Duplicate entry for %s in config: %d entries in config", qPrintable(Engine::enumName(type)),
                      count);
    }
}

}  // namespace Config
