import Account.Layouts
import UI.Layouts
import Account
import Engine.Ui
import UI

PlayerDataForm {
    property alias listKeepsAbove: country.keepsAbove

    nameField: field
    wordProblemText: problem
    checkLoader: checking
    countryInputField: country
    components: VerticalGroup { spacing: 12 }

    TranslatableText { key: "profile_name_label"; style: TextStyle.SmallSoft }
    TextField {
        id: field
        height: 120
        keyboard: TextField.Name
        label: typed
        focusMark: ring

        StyledPanel { stretch: true; radius: Radius.Button; style: Style.Page }
        StyledPanel { id: ring; stretch: true; radius: Radius.Button; hollow: true; borderWidth: 6; borderStyle: Style.Action }
        EmojiExtendedText { id: typed; stretch: true; margin: 30; style: TextStyle.BodyBold; wrap: false }
        Node {
            id: checking
            active: false
            anchorMin: "1,0"
            anchorMax: "1,1"
            offsetMin: "-120,0"
            offsetMax: "0,0"
            DefaultLoader {}
        }
    }
    TranslatableText { id: problem; active: false; style: TextStyle.BodyNegative }
    Node { height: 1 }
    TranslatableText { key: "profile_country_label"; style: TextStyle.SmallSoft }
    CountryField { id: country }
}
