import UI.Layouts
import Engine.Ui
import Market
import UI

Bidder {
    objectName: "bidderRow"
    height: 144
    pressedScale: 0.98
    background: own
    bidderAvatar: avatar
    biderNameText: name
    amountText: amount
    components: [HorizontalGroup { paddingLeft: 12; paddingRight: 24; spacing: 18; align: Group.MiddleLeft }, ButtonAudioListener {}]

    StyledPanel { id: own; stretch: true; radius: Radius.Button; style: Style.MainHighlight; components: LayoutElement { ignoreLayout: true } }
    FramedAvatar { id: avatar; width: 132; height: 132 }
    EmojiExtendedText { id: name; style: TextStyle.BodyBold; wrap: false; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 } }
    ExtendedText { id: amount; style: TextStyle.Number; wrap: false }
}
