import Engine.Ui
import UI

// Dims the game far more than a popup's frame does: rewards stand on it without a card of their own.
CanvasGroup {
    stretch: true

    StyledPanel { stretch: true; style: Style.PopupDarkBackground }
    StyledPanel { stretch: true; style: Style.PopupDarkBackground }
}
