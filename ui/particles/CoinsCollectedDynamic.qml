import Engine.Ui
import UI

// Flies from what was collected to the amount in the top bar.
ParticleSystem {
    id: burst
    sizeDelta: "66x66"
    picture: "ic_text_currencies/coins"
    catchesPointers: false
    burst: 12
    rateOverTime: 0.5
    duration: 5
    startLifetime: 8
    startSpeed: 0
    variation: 0.6
    spin: 10
    fading: 0.1
    components: ParticleBurst { system: burst }
}
