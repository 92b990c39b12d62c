import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

BoostFlyout {
    slider: days
    plusSlider: plus
    minusSlider: minus
    boostButton: buy
    boostPrice: buy.caption
    adForBoost: advert
    durationTexts: [free.label, one.label, two.label, three.label, four.label, five.label, six.label, seven.label]
    components: [
        FlyoutAudioListener {},
        BoostLevel {
            boostSlider: days
            boostLevels: [free.mark, one.mark, two.mark, three.mark, four.mark, five.mark, six.mark, seven.mark]
        }
    ]

    LowSheet {
        panel.offsetMax: "0,1200"

        Image { height: 300; picture: "assets_challenges/quest_use_boost"; keepAspect: true }
        TranslatableText { key: "boost_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText {
            key: "boost_text"
            style: TextStyle.BodySoft
            align: Label.Center
            verticalAlign: Label.Top
            components: LayoutElement { flexibleHeight: 1 }
        }
        StyledPanel {
            radius: Radius.Card
            style: Style.Card
            components: VerticalGroup { padding: 24; spacing: 6 }

            HorizontalGroup {
                BoostStep { id: free; mark.style: Style.PromotionTint }
                BoostStep { id: one }
                BoostStep { id: two }
                BoostStep { id: three }
                BoostStep { id: four }
                BoostStep { id: five }
                BoostStep { id: six }
                BoostStep { id: seven }
            }
            HorizontalGroup {
                paddingLeft: 22
                paddingRight: 22
                SliderBar { id: days }
            }
        }
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleCenter
            RoundButton { id: minus; glyph: "minus" }
            AdvertButton { id: advert; components: LayoutElement { flexibleWidth: 1 } }
            BigButton { id: buy; caption.style: TextStyle.ButtonAsWritten; components: LayoutElement { flexibleWidth: 1 } }
            RoundButton { id: plus; glyph: "plus" }
        }
    }
}
