import Map.Layouts
import Engine.Ui
import Tutorial

OfflineTutorialScreenCanvas {
    // Keeps fingers off the map: the story needs its landmark in the middle.
    Panel { stretch: true; alpha: 0 }
    CreditLine { anchoredPosition: "0,26" }
}
