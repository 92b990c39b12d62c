#pragma once
#include "engine/object/behaviour.h"

#include <QUrl>

class QSoundEffect;

namespace Engine {

// Plays one sound at a time: a new one cuts the old one off. Sounds are WAV files, in the program or on disk.
// Without a sound device it is silent and everything else goes on.
class AudioSource : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QUrl clip READ clip WRITE setClip FINAL)
    Q_PROPERTY(bool loop READ isLooping WRITE setLoop FINAL)
    Q_PROPERTY(qreal volume READ volume WRITE setVolume FINAL)

public:
    using Behaviour::Behaviour;

    // For a run that nobody listens to: no sound device is looked for.
    static inline bool silent = false;

    QUrl clip() const { return m_clip; }
    // Stops what plays.
    void setClip(const QUrl& clip);
    bool isLooping() const { return m_loop; }
    void setLoop(bool loop);
    qreal volume() const { return m_volume; }
    void setVolume(qreal volume);

    // From the beginning.
    void play();
    void play(const QUrl& clip);
    void stop();
    // Told to play, and neither stopped nor over. Without a device nothing is over by itself.
    bool isPlaying() const;

protected:
    void onDestroyed() override;

private:
    QSoundEffect* effect();

    QSoundEffect* m_effect = nullptr;
    QUrl m_clip;
    qreal m_volume = 1;
    bool m_loop = false;
    bool m_playing = false;
};

}  // namespace Engine
