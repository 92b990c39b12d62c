import Engine.Ui
import UI

// The tip of its finger is its position.
Node {
    anchorMin: "0.5,0.5"
    anchorMax: "0.5,0.5"
    sizeDelta: "24x24"
    components: CanvasGroup { catchPointers: false }

    StyledPanel {
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "132x132"
        radius: Radius.Round
        hollow: true
        borderWidth: 12
        borderStyle: Style.Coins
        components: HighlightMarkerIconAnimation { scalingDuration: 0.6; opacityDuration: 0.6; downOpacity: 0.7; upOpacity: 1 }
    }
    StyledIcon { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "168x168"; anchoredPosition: "21,-75"; glyph: "cursor-pointer"; style: Style.DarkBox }
    StyledIcon { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "168x168"; anchoredPosition: "15,-69"; glyph: "cursor-pointer"; style: Style.Coins }
}
