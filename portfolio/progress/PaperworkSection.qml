import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

PaperworkSectionInfo {
    speedUps: adverts
    finishPaperwork: finish
    finishCostInCoins: finish.caption
    durationText: time
    components: VerticalGroup {}

    StyledPanel {
        radius: Radius.Card
        style: Style.Card
        shadow: 18
        shadowDrop: 6
        components: VerticalGroup { padding: 36; spacing: 30 }

        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft

            Image { width: 108; height: 108; keepAspect: true; picture: "ic_text_currencies/paperwork" }
            VerticalGroup {
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText { key: "paperwork_title"; style: TextStyle.Heading; wrap: false }
                TranslatableText { key: "paperwork_info"; style: TextStyle.SmallSoft }
            }
            ExtendedText { id: time; style: TextStyle.Figure; textColor: Style.Dark; wrap: false }
        }
        SpeedUps { id: adverts }
        BigButton { id: finish }
    }
}
