import Bank.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

SelectLanguageFlyout {
    container: languages
    loadFailed: failed
    components: FlyoutAudioListener {}
    buttonTemplate: SelectLanguageButton {
        height: 144
        textLabel: name
        background: current
        pressedScale: 0.98
        components: ButtonAudioListener {}

        StyledPanel { stretch: true; radius: Radius.Card; style: Style.Card }
        StyledPanel {
            id: current
            stretch: true
            radius: Radius.Card
            style: Style.GoodTint
            borderWidth: 6
            borderStyle: Style.Good
            StyledIcon { anchorMin: "1,0.5"; anchorMax: "1,0.5"; offsetMin: "-108,-33"; offsetMax: "-42,33"; glyph: "check"; style: Style.Good }
        }
        ExtendedText { id: name; stretch: true; margin: 36; style: TextStyle.Heading; align: Label.Center; wrap: false }
    }

    LowSheet {
        panel.offsetMax: "0,780"

        TranslatableText { key: "settings_language"; style: TextStyle.Title }
        SheetList {
            content: languages
            components: LayoutElement { flexibleHeight: 1 }
            VerticalGroup { id: languages; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; fitHeight: true; paddingTop: 18; spacing: 24; SectionFailed { id: failed } }
        }
    }
}
