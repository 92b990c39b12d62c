import Engine.Ui
import UI

// Shows the log over everything while a test build plays against the staging backend. It belongs to the scene of the
// screens.
UILoggerSpawner {
    stretch: true
    logger: UILogger {
        stretch: true
        shakeToggle: shake
        canvasUI: sheet
        logText: lines
        ShakeToggle { id: shake }

        Canvas {
            id: sheet
            order: 1000
            anchorMin: "0,0"
            anchorMax: "1,0.4"
            components: Mask {}
            StyledPanel { stretch: true; style: Style.DarkBox; alpha: 0.9; catchesPointers: false }
            ExtendedText {
                id: lines
                stretch: true
                margin: 24
                style: TextStyle.SmallOnDark
                textSize: Style.Mini
                verticalAlign: Label.Bottom
                catchesPointers: false
            }
        }
    }
}
