import Bank
import Engine.Ui
import UI

// One slot of an offer on a ground of its own.
StyledPanel {
    property alias slot: slot

    radius: Radius.Button
    style: Style.CoinsTint
    catchesPointers: false
    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

    OfferRewardSlot { id: slot; stretch: true; margin: 6; style: TextStyle.BodyBold; align: Label.Center; catchesPointers: false }
}
