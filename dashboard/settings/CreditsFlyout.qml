import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

CreditsFlyout {
    components: FlyoutAudioListener {}

    LowSheet {
        panel.offsetMax: "0,1020"

        TranslatableText { key: "settings_credits"; style: TextStyle.Title }
        SheetList {
            content: cards
            components: LayoutElement { flexibleHeight: 1 }

            VerticalGroup {
                id: cards
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                fitHeight: true
                paddingTop: 18
                spacing: 24

                CreditsCard { titleKey: "credits_map_title"; textKey: "credits_map_text" }
                CreditsCard { titleKey: "credits_type_title"; textKey: "credits_type_text" }
                CreditsCard { titleKey: "credits_software_title"; textKey: "credits_software_text" }
            }
        }
    }
}
