import Property.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Property
import UI

// How many shares to buy or print, what they cost and what they bring.
BuyInfo {
    active: false
    expandButton: frame.tap
    expandedImage: frame.arrow
    collapsedImage: frame.arrowUp
    body: frame.column
    buyPrintLabel: badge
    buyPrintLabelText: frame.title
    sharesSlider: choice.slider
    sharesText: choice.amount
    sharesPriceOrPrintAmount: price
    notDiscountedPrice: regular
    notDiscountedPriceForPrint: regularForPrint
    otherCosts: others
    coinsCost: coins
    contractsCost: contracts
    additionalInfluenceFee: fee
    infoTooltip: feeRow
    infoToolTipBtn: why
    printFeeTitle: printRow
    printFee: printing
    buyProfitOrPrintPriceText: yieldCaption
    dailyProfitOrPrintPrice: yieldAmount
    categoryBoost: category
    tierBoost: tier
    buyButton: buy
    buyButtonImage: buy.face
    buyButtonText: buy.caption
    comingSoonLayer: soon
    freeCardPlace: cards

    SectionFrame {
        id: frame
        glyph: "cart"
        tap.objectName: "buyHead"
        title.style: TextStyle.Heading
        disc.style: Style.BgLayer01
        disc.iconStyle: Style.BgLayer01
        disc.components: RuntimeTextureBundleLoader { id: badge }

        VerticalGroup {
            spacing: 24

            SharesSlider { id: choice }
            CardBox {
                HorizontalGroup {
                    spacing: 18
                    align: Group.MiddleCenter
                    TranslatableText { id: price; style: TextStyle.Figure; wrap: false }
                    ExtendedText { id: regular; style: TextStyle.BodySoft; textMaterial: Style.BodyStrikethrough; wrap: false }
                }
                HorizontalGroup {
                    id: others
                    spacing: 24
                    align: Group.MiddleCenter
                    ExtendedText { id: coins; style: TextStyle.Heading; wrap: false }
                    ExtendedText { id: contracts; style: TextStyle.Heading; wrap: false }
                }
                HorizontalGroup {
                    id: feeRow
                    spacing: 12
                    align: Group.MiddleCenter
                    TranslatableText { id: fee; style: TextStyle.BodyBold; wrap: false }
                    Button { id: why; width: 48; height: 48; StyledIcon { stretch: true; glyph: "information-outline"; style: Style.BgBarInactive } }
                }
                HorizontalGroup {
                    spacing: 18
                    align: Group.MiddleLeft
                    Caption { id: yieldCaption }
                    ExtendedText { id: regularForPrint; style: TextStyle.BodySoft; textMaterial: Style.BodyStrikethrough; wrap: false }
                    ExtendedText { id: yieldAmount; style: TextStyle.Heading; align: Label.Right; wrap: false; components: [LayoutElement { minWidth: 96 }, TextLoadingIndicator {}] }
                }
                HorizontalGroup {
                    id: printRow
                    spacing: 18
                    align: Group.MiddleLeft
                    Caption { key: "venue_card_printing_fee" }
                    ExtendedText { id: printing; style: TextStyle.Heading; wrap: false }
                }
                TranslatableText { id: category; style: TextStyle.Small; textColor: Style.Positive }
                TranslatableText { id: tier; style: TextStyle.Small; textColor: Style.Positive }
            }
            BigButton { id: buy; key: "buy_shares_label" }
            VerticalGroup { id: cards; active: false }
        }
    }
    StyledPanel {
        id: soon
        active: false
        stretch: true
        radius: Radius.Card
        style: Style.PopupDarkBackground
        TranslatableText { stretch: true; key: "venue_card_coming_soon"; style: TextStyle.HeadingOnDark; align: Label.Center }
    }
}
