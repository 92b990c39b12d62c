#pragma once
#include "core/assets/gif_converter.h"
#include "engine/object/behaviour.h"

namespace Core {

// Plays an animation on the Image that it is a component of; on a WorldSprite for the map. Whoever has the frames gives
// them by Initialize; GifBundleLoader takes them from a bundle.
class GifImage : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

    // Plays at once.
    void Initialize(std::shared_ptr<const GifData> gifData);
    // All three show the object. One shot ends on the last frame.
    void Play() { start(false); }
    void PlayOneShot() { start(true); }
    void Pause();
    // Hides the object; the next play begins at the first frame.
    void Stop();
    bool IsPlaying() const { return isPlaying; }

protected:
    void onFrame(float frameTime) override;

private:
    void start(bool oneShot);
    void showFrame();

    std::shared_ptr<const GifData> gif;
    bool isPlaying = false;
    bool isOneShot = false;
    std::size_t index = 0;  // of the next frame
    float timer = 0;        // seconds since the last change
};

}  // namespace Core
