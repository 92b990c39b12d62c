/*
 * Reports each frame whose sprite name is empty, giving its two levels; an empty list reports
 * nothing.
 */
#include "core/config/look/avatar_frames_config.h"

namespace Core {

void AvatarFramesConfig::Check() const
{
    for (const FrameLevel& frame : avatarFrames) {
        if (frame.frameBundlePath.isEmpty())
            report(QStringLiteral("no string specified for levels: %1 and %2").arg(frame.minLevel).arg(frame.maxLevel));
    }
}

}  // namespace Core
