import Core
import Dashboard
import Engine.Ui
import UI

QuestRewardChest {
    anchorMin: "0.5,0.5"
    anchorMax: "0.5,0.5"
    sizeDelta: "168x264"
    chestImage: picture
    pointsRequired: points
    glow: light
    claimReward: chest

    Node {
        id: light
        x: -6
        y: -12
        width: 180
        height: 180
        StyledPanel {
            stretch: true
            radius: Radius.Round
            style: Style.PremiumBackground03
            borderWidth: 6
            borderStyle: Style.Coins
            components: LoopedBeamTiltAnimation { isRotating: false; isFading: false; isScaling: true; startingScale: 1; scaleDifference: 0.06; scaleDuration: 0.6 }
        }
    }
    Button {
        id: chest
        width: 168
        height: 156
        pressedScale: 0.92
        components: ButtonAudioListener {}
        Image { stretch: true; margin: 9; keepAspect: true; components: RuntimeTextureBundleLoader { id: picture } }
    }
    StyledPanel { x: 60; y: 168; width: 48; height: 48; radius: Radius.Round; style: Style.Card; borderWidth: 9; borderStyle: Style.Coins }
    ExtendedText { id: points; y: 219; width: 168; height: 45; style: TextStyle.Number; align: Label.Center; wrap: false }
}
