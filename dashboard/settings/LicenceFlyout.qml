import UI.Layouts
import Dashboard
import Engine.Ui
import UI

LicenceFlyout {
    title: name
    list: pool
    components: FlyoutAudioListener {}
    paragraph: ExtendedText { anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; verticalAlign: Label.Top }

    LowSheet {
        panel.offsetMax: "0,1560"

        ExtendedText { id: name; style: TextStyle.Title }
        SheetList {
            objectName: "licenceText"
            content: rows
            components: [LayoutElement { flexibleHeight: 1 }, CustomObjectPoolD { id: pool }]
            Node { id: rows; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1" }
        }
    }
}
