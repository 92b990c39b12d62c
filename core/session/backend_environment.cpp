#include "core/session/backend_environment.h"

#include "engine/device/preferences.h"

namespace Core {

void ScriptDefineInterpreter::Interpret()
{
    STAGING = false;
    Engine::Preferences::instance().setInteger(QString::fromLatin1(STAGING_PREFS_KEY), 0);
}

void BackendEnvironmentInterpreter::Initialize()
{
    const bool staging =
        ScriptDefineInterpreter::STAGING
        && Engine::Preferences::instance().integer(QString::fromLatin1(ScriptDefineInterpreter::STAGING_PREFS_KEY))
               == 1;
    Environment = staging ? BackendEnvironment::Staging : BackendEnvironment::Production;
}

}  // namespace Core
