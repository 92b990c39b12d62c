import Engine.Ui
import UI

// The whole screen, with a hint at the bottom that says what a tap does.
TextObservablePointerDownTrigger {
    property alias hint: hint

    active: false
    stretch: true
    text: hint

    TranslatableText {
        id: hint
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "936x96"
        anchoredPosition: "0,-560"
        style: TextStyle.HeadingOnDark
        textSize: Style.Large
        align: Label.Center
        catchesPointers: false
    }
}
