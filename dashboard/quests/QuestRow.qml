import Core
import Dashboard
import Engine.Ui
import UI

QuestItem {
    image: icon
    nameText: name
    isDoneToggle: done
    button: row
    components: LayoutElement { preferredHeight: 144 }

    Button {
        id: row
        stretch: true
        pressedScale: 0.98
        components: ButtonAudioListener {}

        StyledPanel { stretch: true; radius: Radius.Card; style: Style.Card }
        Image { x: 24; y: 18; width: 108; height: 108; keepAspect: true; components: RuntimeTextureBundleLoader { id: icon } }
        TranslatableText { id: name; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "162,0"; offsetMax: "-144,0"; style: TextStyle.BodyBold }
        Toggle {
            id: done
            anchorMin: "1,0.5"
            anchorMax: "1,0.5"
            sizeDelta: "78x78"
            anchoredPosition: "-72,0"
            interactable: false
            checkedMark: tick
            uncheckedMark: arrow
            components: CanvasGroup { catchPointers: false }

            StyledIcon { id: arrow; stretch: true; glyph: "chevron-right"; style: Style.SoftInk }
            StyledPanel {
                id: tick
                stretch: true
                radius: Radius.Round
                style: Style.Good
                StyledIcon { stretch: true; margin: 15; glyph: "check"; style: Style.Card }
            }
        }
    }
}
