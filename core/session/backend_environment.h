#pragma once

namespace Core {

enum class BackendEnvironment { Production = 0, Staging = 1 };

// The build's own switches.
struct ScriptDefineInterpreter {
    static inline bool STAGING = false;
    static constexpr const char* STAGING_PREFS_KEY = "IS_STAGING";
    // The shipped build has no staging switch.
    static void Interpret();
};

// Which backend the client talks to. The staging backend has credentials, configuration copies and remote keys of its
// own.
struct BackendEnvironmentInterpreter {
    static inline BackendEnvironment Environment = BackendEnvironment::Production;
    static void Initialize();
    static bool IsStaging() { return Environment == BackendEnvironment::Staging; }
};

}  // namespace Core
