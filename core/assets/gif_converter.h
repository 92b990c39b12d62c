#pragma once
#include "engine/picture/sprite.h"

#include <memory>
#include <vector>

namespace Core {

// The frames of an animation, each as large as the whole, and how long each waits before it is shown, in seconds.
struct GifData {
    std::vector<Engine::Sprite> Frames;
    std::vector<float> Delays;
};

class GifConverter {
public:
    // What all decoded frames of one animation may take.
    static constexpr qint64 MAX_DECODED_BYTES = 256LL << 20;

    // Animations are decoded once and shared by all who show them. With `forceSwap` the bytes take the place of what is
    // known by that name. None, with an error in the log, when they cannot be read; what is known then stays.
    static std::shared_ptr<const GifData> LoadGifSprite(const QString& name, const QByteArray& bytes, bool forceSwap);
};

}  // namespace Core
