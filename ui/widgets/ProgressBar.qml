import Engine.Ui
import UI

// Shows how far something has come: a Slider from 0 to 1 that only code moves. Taps go to what lies behind it.
Slider {
    property alias style: filled.style
    property alias restStyle: rest.style

    height: 24
    interactable: false
    fill: filled
    components: CanvasGroup { catchPointers: false }

    StyledPanel { id: rest; stretch: true; radius: Radius.Round; style: Style.Line }
    StyledPanel { id: filled; stretch: true; radius: Radius.Round; style: Style.Good }
}
