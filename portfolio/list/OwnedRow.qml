import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

PortfolioElementWithEstimation {
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x222"
    button: tap
    background: face.ground
    markerIcon: face.icon
    premiumVenueIcon: face.premiumIcon
    propertyName: face.title
    cityCountryText: face.place
    valuesOfShares: worth
    shares: owned
    sharesLeftToBuy: forSale
    profit: daily
    incomeContent: income
    inProgressContent: progress
    majorShareholder: major
    topShareholder: top

    Button {
        id: tap
        objectName: "propertyRow"
        stretch: true
        pressedScale: 0.98
        components: ButtonAudioListener {}

        RowFace {
            id: face

            Node {
                id: income
                stretch: true

                VerticalGroup {
                    anchorMin: "1,1"
                    anchorMax: "1,1"
                    offsetMin: "-276,-96"
                    offsetMax: "0,0"

                    ExtendedText { id: worth; style: TextStyle.Heading; textSize: Style.BiggerNormal; align: Label.Right; wrap: false }
                    TranslatableText { id: daily; style: TextStyle.Small; textColor: Style.Positive; align: Label.Right; wrap: false }
                }
                HorizontalGroup {
                    anchorMin: "0,0"
                    anchorMax: "1,0"
                    offsetMin: "0,0"
                    offsetMax: "0,60"
                    spacing: 12
                    align: Group.MiddleLeft

                    ExtendedText { id: owned; style: TextStyle.BodySoft; wrap: false }
                    Image { id: major; width: 46; height: 60; keepAspect: true; picture: "assets_ui/st_badge" }
                    Image { id: top; width: 46; height: 60; keepAspect: true; picture: "assets_ui/st_badge-1" }
                    TranslatableText {
                        key: "portfolio_for_sale"
                        style: TextStyle.SmallSoft
                        align: Label.Right
                        wrap: false
                        components: LayoutElement { flexibleWidth: 1 }
                    }
                    ExtendedText { id: forSale; style: TextStyle.BodyBold; wrap: false }
                }
            }
            InProgressContent {
                id: progress
                active: false
                stretch: true
                progressedContent: running
                completeLevelUp: built
                timerText: time
                noProfitText: meanwhile
                finishNowButton: finish
                completeLevelUpButton: complete

                TranslatableText {
                    id: meanwhile
                    anchorMin: "0,0"
                    anchorMax: "1,0"
                    offsetMin: "0,0"
                    offsetMax: "-300,60"
                    style: TextStyle.BodyBold
                    wrap: false
                }
                Node {
                    id: running
                    anchorMin: "1,0"
                    anchorMax: "1,1"
                    offsetMin: "-276,0"
                    offsetMax: "0,0"

                    ExtendedText {
                        id: time
                        anchorMin: "0,1"
                        anchorMax: "1,1"
                        offsetMin: "0,-54"
                        offsetMax: "0,0"
                        style: TextStyle.Heading
                        textSize: Style.BiggerNormal
                        align: Label.Center
                        wrap: false
                    }
                    SecondaryButton {
                        id: finish
                        anchorMin: "0,0"
                        anchorMax: "1,0"
                        pivot: "0.5,0"
                        anchoredPosition: "0,0"
                        height: 102
                        key: "portfolio_speed_up_button"
                        caption.textSize: Style.Normal
                        caption.offsetMin: "12,12"
                        caption.offsetMax: "-12,0"
                    }
                }
                Node {
                    id: built
                    active: false
                    anchorMin: "1,0.5"
                    anchorMax: "1,0.5"
                    offsetMin: "-276,-60"
                    offsetMax: "0,60"

                    ShiningButton {
                        id: complete
                        stretch: true
                        key: "portfolio_complete_button"
                        caption.textSize: Style.Normal
                        caption.offsetMin: "12,12"
                        caption.offsetMax: "-12,0"
                    }
                }
            }
        }
    }
}
