import UI.Layouts
import Engine.Ui
import UI

Button {
    property alias caption: caption

    objectName: "skipButton"
    anchorMin: "1,1"
    anchorMax: "1,1"
    offsetMin: "-348,-132"
    offsetMax: "-36,-36"
    pressedScale: 0.95
    components: ButtonAudioListener {}

    StyledPanel { stretch: true; radius: Radius.Round; style: Style.DarkBox; borderWidth: 3; borderStyle: Style.Card }
    TranslatableText { id: caption; stretch: true; margin: 18; key: "tutorial_leave"; style: TextStyle.BodyOnDark; align: Label.Center; wrap: false }
}
