/*
 * Plays interface sounds and background music through two separate sources, each behind a switch
 * that is stored in the settings.
 */
#include "ui/audio/audio_controller.h"

#include "core/settings/settings_service.h"

using Core::SettingsKey;

namespace UI {

void AudioController::onCreated()
{
    Behaviour::onCreated();
    // Only the instance goes on to read the settings and start music.
    if (!becomeInstance())
        return;
    // Without stored values, effects start on and music off.
    SetSfxOn(SettingsKey::IS_SFX_ON.GetValue(true));
    SetMusicOn(SettingsKey::IS_MUSIC_ON.GetValue(false));
}

void AudioController::SetMusicOn(bool on)
{
    isMusicOn = on;
    SettingsKey::IS_MUSIC_ON.SetValue(on);
    // Must follow the assignment: PlayMusic reads the switch and either starts or stops the track.
    PlayMusic(backgroundSound);
}

void AudioController::SetSfxOn(bool on)
{
    isSfxOn = on;
    SettingsKey::IS_SFX_ON.SetValue(on);
}

void AudioController::PlayMusic(const QUrl& clip)
{
    if (!isMusicOn) {
        backgroundSource->stop();
        return;
    }
    backgroundSource->setLoop(true);
    backgroundSource->play(clip);
}

void AudioController::PlayClip(const QUrl& clip)
{
    // Switching effects off doesn't stop a clip that is already playing.
    if (isSfxOn)
        interfaceSource->play(clip);
}

}  // namespace UI
