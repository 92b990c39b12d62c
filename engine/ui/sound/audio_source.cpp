/*
 * Plays a clip through a sound effect that is created at the first play() and used again
 * afterwards. Whether it plays is kept in a flag of its own, so the answer also holds without a
 * device.
 */
#include "engine/ui/sound/audio_source.h"

#include <QAudioDevice>
#include <QGuiApplication>
#include <QMediaDevices>
#include <QSoundEffect>

namespace Engine {
namespace {

// Asked once, at the first sound. A run without a display has no listener either.
bool canBeHeard()
{
    static const bool heard =
        QGuiApplication::platformName() != QLatin1String("offscreen") && !QMediaDevices::defaultAudioOutput().isNull();
    return heard;
}

}  // namespace

QSoundEffect* AudioSource::effect()
{
    if (!m_effect && !silent && canBeHeard()) {
        m_effect = new QSoundEffect(this);
        connect(m_effect, &QSoundEffect::playingChanged, this, [this] {
            // Only a stop with the clip loaded counts as its end.
            if (!m_effect->isPlaying() && m_effect->status() == QSoundEffect::Ready)
                m_playing = false;
        });
    }
    return m_effect;
}

void AudioSource::setClip(const QUrl& clip)
{
    // The same clip again neither stops nor restarts what plays.
    if (m_clip == clip)
        return;
    stop();
    m_clip = clip;
}

void AudioSource::setLoop(bool loop)
{
    m_loop = loop;
    if (m_effect)
        m_effect->setLoopCount(loop ? int(QSoundEffect::Infinite) : 1);
}

void AudioSource::setVolume(qreal volume)
{
    m_volume = volume;
    if (m_effect)
        m_effect->setVolume(float(volume));
}

void AudioSource::play()
{
    stop();
    if (m_clip.isEmpty())
        return;
    if (QSoundEffect* const sound = effect()) {
        // Clip, volume and loop are all handed over here, since the setters could not pass them on
        // before the effect existed.
        sound->setSource(m_clip);
        sound->setVolume(float(m_volume));
        sound->setLoopCount(m_loop ? int(QSoundEffect::Infinite) : 1);
        sound->play();
    }
    // Also set without an effect; the flag then stays until stop(), a new clip or destruction.
    m_playing = true;
}

void AudioSource::play(const QUrl& clip)
{
    setClip(clip);
    play();
}

void AudioSource::stop()
{
    if (m_effect)
        m_effect->stop();
    m_playing = false;
}

bool AudioSource::isPlaying() const { return m_playing; }

void AudioSource::onDestroyed()
{
    stop();
    Behaviour::onDestroyed();
}

}  // namespace Engine
