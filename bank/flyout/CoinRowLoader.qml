import Bank
import Engine.Ui

BundleGroupLoader {
    active: false
    anchorMin: "0.5,0.5"
    anchorMax: "0.5,0.5"
    sizeDelta: "96x96"
    components: LayoutElement { ignoreLayout: true }

    Image { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "84x84"; anchoredPosition: "-162,0"; picture: "ic_text_currencies/coins" }
    Image { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "84x84"; anchoredPosition: "-54,0"; picture: "ic_text_currencies/coins" }
    Image { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "84x84"; anchoredPosition: "54,0"; picture: "ic_text_currencies/coins" }
    Image { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "84x84"; anchoredPosition: "162,0"; picture: "ic_text_currencies/coins" }
}
