import Engine.Ui
import UI

// Springs up where something was tapped.
ParticleSystem {
    id: burst
    sizeDelta: "60x60"
    picture: "ic_text_currencies/cash"
    catchesPointers: false
    burst: 14
    rateOverTime: 0.3
    duration: 1.5
    startLifetime: 5
    startSpeed: 110
    spread: 200
    gravity: 40
    spin: 40
    components: ParticleBurst { system: burst }
}
