/*
 * Steps through shared frames on the Image of the same object. Initialize takes the frames and
 * starts a loop; onFrame then adds up time and changes the picture once the delay has passed.
 * Starting leaves index and timer alone, so play goes on where Pause left it.
 */
#include "core/assets/gif_image.h"

#include "engine/ui/look/image.h"

namespace Core {

void GifImage::Initialize(std::shared_ptr<const GifData> gifData)
{
    gif = std::move(gifData);
    // After a swap, index 7 stays if there are 10 frames and becomes 0 if there are 5.
    if (!gif || index >= gif->Frames.size())
        index = 0;
    // An image without a picture is a blank rectangle.
    if (const auto* const image = get<Engine::Image>(); gif && image && image->sprite().isNull())
        showFrame();
    Play();
}

void GifImage::start(bool oneShot)
{
    isPlaying = true;
    isOneShot = oneShot;
    setTicking(true);
    object()->setActive(true);
}

void GifImage::Pause()
{
    isPlaying = false;
    setTicking(false);
    object()->setActive(true);
}

void GifImage::Stop()
{
    isPlaying = false;
    setTicking(false);
    index = 0;
    timer = 0;
    object()->setActive(false);
}

void GifImage::showFrame()
{
    if (auto* const image = get<Engine::Image>())
        image->setSprite(gif->Frames[index]);
}

void GifImage::onFrame(float frameTime)
{
    Engine::Behaviour::onFrame(frameTime);
    if (!isPlaying || !gif || gif->Frames.empty())
        return;
    timer += frameTime;
    // With a delay of 0.1 and calls 0.04 apart, the third call, at 0.12, changes the picture; the
    // surplus of 0.02 is dropped.
    if (gif->Delays[index] >= timer)
        return;
    showFrame();
    timer = 0;
    index = (index + 1) % gif->Frames.size();
    // Index 0 means here that the last frame has just been shown.
    if (isOneShot && index == 0)
        Pause();
}

}  // namespace Core
