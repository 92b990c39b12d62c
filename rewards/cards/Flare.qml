import Engine.Ui
import Rewards

// Rays that turn behind a reward.
Image {
    anchorMin: "0.5,0.5"
    anchorMax: "0.5,0.5"
    sizeDelta: "1500x1500"
    picture: "assets_chests/flare"
    catchesPointers: false
    components: Spinning {}
}
