import Engine.Ui
import Market
import UI

OfferTerms {
    offerPrice: price
    timerText: time
    components: HorizontalGroup { padding: 30; paddingLeft: 36; paddingRight: 36; spacing: 24 }

    StyledPanel { stretch: true; radius: Radius.Card; style: Style.MainHighlight; components: LayoutElement { ignoreLayout: true } }
    VerticalGroup {
        components: LayoutElement { preferredWidth: 0; flexibleWidth: 3 }
        TranslatableText { key: "offer_their_price"; style: TextStyle.SmallSoft; wrap: false }
        ExtendedText { id: price; style: TextStyle.Figure; wrap: false }
    }
    VerticalGroup {
        spacing: 12
        components: LayoutElement { preferredWidth: 0; flexibleWidth: 2 }
        TranslatableText { key: "offer_ends_in"; style: TextStyle.SmallSoft; align: Label.Right; wrap: false }
        ExtendedText { id: time; style: TextStyle.BodyBold; align: Label.Right; wrap: false; tabularDigits: true }
    }
}
