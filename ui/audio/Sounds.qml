import Engine.Ui
import UI

// The player of sounds and music. It belongs to the scene of the screens.
AudioController {
    interfaceSource: sounds
    backgroundSource: music
    backgroundSound: "qrc:/Sound/music.wav"
    AudioSource { id: sounds }
    AudioSource { id: music; volume: 0.5 }
}
