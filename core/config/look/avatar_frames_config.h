/*
 * Maps ranges of player levels to frame sprites, together with a bundle name and a default frame
 * path. Fields on both types names the stored members, and Check looks for ranges without a
 * sprite.
 */
#pragma once
#include "engine/config/config_file.h"

#include <QList>

namespace Core {

// The frame around a player's picture from one level to another, both included.
struct FrameLevel {
    // Both levels start at 0, so an entry with neither set covers level 0 alone.
    qint32 minLevel = 0;
    qint32 maxLevel = 0;
    QString frameBundlePath;  // the sprite's name
    static void Fields(auto& model, auto& field)
    {
        field("minLevel", model.minLevel);
        field("maxLevel", model.maxLevel);
        field("frameBundlePath", model.frameBundlePath);
    }
};

class AvatarFramesConfig : public Engine::ConfigFile {
public:
    QList<FrameLevel> avatarFrames;
    QString FRAMES_ASSET_BUNDLE_NAME = QStringLiteral("assets_frames");
    QString DEFAULT_FRAME_PATH = QStringLiteral("frame_lv000");

    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("avatarFrames", model.avatarFrames);
        field("FRAMES_ASSET_BUNDLE_NAME", model.FRAMES_ASSET_BUNDLE_NAME);
        field("DEFAULT_FRAME_PATH", model.DEFAULT_FRAME_PATH);
    }
};

}  // namespace Core
