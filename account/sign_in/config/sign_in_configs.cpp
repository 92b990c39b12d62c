#include "account/sign_in/config/sign_in_configs.h"

#include "engine/text/enum_names.h"
#include "engine/text/logging.h"

#include <map>

namespace Account {

void GoogleSignInConfig::Check() const
{
    if (CLIENT_ID.trimmed().isEmpty())
        Engine::Log::error("NULL CLIENT_ID specified in config!");
}

void AppleSignInConfig::Check() const
{
    if (RAW_DATA.trimmed().isEmpty())
        report(QStringLiteral("empty string defined in RAW_DATA"));
}

void SignInProvidersConfig::Check() const
{
    if (providers.isEmpty())
        Engine::Log::error("No providers defined in config!");
    std::map<Core::SignInProvider, int> counts;
    for (const Provider& provider : providers)
        ++counts[provider.ProviderType];
    for (const auto& [type, count] : counts) {
        if (count > 1)
            Engine::Log::error("Duplicate entry for {0} in config: {1} entries in config", Engine::enumName(type),
                               count);
    }
}

}  // namespace Account
