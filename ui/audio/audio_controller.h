#pragma once
#include "core/templates/singleton.h"
#include "engine/object/layout_part.h"
#include "engine/ui/sound/audio_source.h"

namespace UI {

// The one player of sounds and music, with the player's two switches, which it remembers.
class AudioController : public Engine::Behaviour, public Core::Singleton<AudioController> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::AudioSource, interfaceSource)
    LAYOUT_PART(Engine::AudioSource, backgroundSource)
    Q_PROPERTY(QUrl backgroundSound MEMBER backgroundSound FINAL)

public:
    using Behaviour::Behaviour;

    bool IsMusicOn() const { return isMusicOn; }
    void SetMusicOn(bool on);
    bool IsSfxOn() const { return isSfxOn; }
    void SetSfxOn(bool on);

    // From its beginning, again and again.
    void PlayMusic(const QUrl& clip);
    // It cuts off the one before.
    void PlayClip(const QUrl& clip);

protected:
    void onCreated() override;

private:
    QUrl backgroundSound;
    bool isSfxOn = true;
    bool isMusicOn = false;
};

}  // namespace UI
