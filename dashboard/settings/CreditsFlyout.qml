import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

CreditsFlyout {
    licences: names
    components: FlyoutAudioListener {}
    licenceButton: LicenceButton {
        height: 108
        textLabel: name
        pressedScale: 0.98
        components: [ButtonAudioListener {}, HorizontalGroup { spacing: 24; align: Group.MiddleLeft }]

        ExtendedText { id: name; style: TextStyle.Body; components: LayoutElement { flexibleWidth: 1 } }
        StyledIcon { width: 60; height: 60; glyph: "chevron-right"; style: Style.BgBarInactive }
    }

    LowSheet {
        panel.offsetMax: "0,1320"

        TranslatableText { key: "settings_credits"; style: TextStyle.Title }
        SheetList {
            objectName: "creditsList"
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
                CreditsCard { titleKey: "credits_licences_title"; textKey: "credits_licences_text" }
                SettingsCard { id: names }
            }
        }
    }
}
