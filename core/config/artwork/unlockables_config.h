/*
 * Lists pictures by ID for what a level unlocks. The list keeps the config's order and is not
 * checked for repeated IDs, so a lookup has to decide which one counts.
 */
#pragma once
#include "engine/config/config_file.h"

#include <QList>

namespace Core {

// Pictures of what a new level unlocks.
class UnlockablesConfig : public Engine::ConfigFile {
public:
    struct UnlockSprite {
        QString bundlePath;  // an asset path
        QString ID;
        static void Fields(auto& model, auto& field)
        {
            field("bundlePath", model.bundlePath);
            field("ID", model.ID);
        }
    };
    QList<UnlockSprite> bundles;

    const QList<UnlockSprite>& Bundles() const { return bundles; }
    void Check() const override;

    static void Fields(auto& model, auto& field) { field("bundles", model.bundles); }
};

}  // namespace Core
