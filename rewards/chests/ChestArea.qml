import Rewards.Layouts
import Core
import Engine.Ui
import Rewards

// Its popup hands it `background` (a Backdrop that begins with alpha 0) and `bottomTextTrigger` (a TapArea).
ChestAnimation {
    stretch: true
    chestTextureBundleLoader: loader
    shadow: shade
    flare: rays

    Flare { id: rays; active: false; alpha: 0; sizeDelta: "1800x1800" }
    Image { id: shade; active: false; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; alpha: 0; picture: "assets_chests/chest_shadow"; catchesPointers: false }
    Image {
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        keepAspect: true
        catchesPointers: false
        components: RuntimeTextureBundleLoader { id: loader }
    }
}
