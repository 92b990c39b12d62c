import Engine.Ui
import UI

// The stage of a reward. It hides the game but for the top bar, which stays dimly in sight: rewards fly there.
CanvasGroup {
    property alias bar: bar

    stretch: true

    StyledPanel { id: bar; stretch: true; style: Style.PopupDarkBackground }
    StyledPanel { anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "0,-168"; offsetMax: "0,-108"; style: Style.DarkBox; colorTop: "transparent" }
    StyledPanel { anchorMin: "0,0"; anchorMax: "1,1"; offsetMax: "0,-167"; style: Style.DarkBox; colorBottom: "darkgray" }
}
