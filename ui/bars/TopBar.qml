import Engine.Ui
import UI

// Cash, influence and coins along the upper end of a screen. `drawer` is its TopBarDrawer.
Canvas {
    property alias drawer: values
    property alias cashButton: cash
    property alias influenceButton: influence
    property alias coinsButton: coins

    anchorMin: "0,1"
    anchorMax: "1,1"
    offsetMin: "0,-132"
    offsetMax: "0,-36"
    components: [
        TopBarDrawer { id: values; cashButton: cash; coinsButton: coins; influenceButton: influence },
        TopBarAudioListener {}
    ]

    TopBarValue { id: cash; picture: "ic_text_currencies/cash" }
    TopBarValue { id: influence; picture: "ic_text_currencies/influence" }
    TopBarValue { id: coins; picture: "ic_text_currencies/coins" }
}
