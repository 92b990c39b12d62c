/*
 * Holds the configured limit for nickname length and reports a value outside the permitted bounds;
 * the value itself is left unchanged.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Core {

class ProfileConfig : public Engine::ConfigFile {
public:
    // Bounds of the setting, not of names.
    static constexpr qint32 MIN_NICKNAME_LENGTH = 32;
    static constexpr qint32 MAX_NICKNAME_LENGTH = 256;

    qint32 nicknameMaxLength = 100;

    void Check() const override
    {
        // Both bounds are allowed: 32 and 256 pass, while 31 and 257 are reported.
        if (nicknameMaxLength < MIN_NICKNAME_LENGTH || nicknameMaxLength > MAX_NICKNAME_LENGTH) {
            report(QStringLiteral("nickname max length out of range (%1, range: %2 - %3)")
                       .arg(nicknameMaxLength)
                       .arg(MIN_NICKNAME_LENGTH)
                       .arg(MAX_NICKNAME_LENGTH));
        }
    }

    static void Fields(auto& model, auto& field) { field("nicknameMaxLength", model.nicknameMaxLength); }
};

}  // namespace Core
