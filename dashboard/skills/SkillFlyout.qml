import Dashboard.Layouts
import UI.Layouts
import Core
import Dashboard
import Engine.Ui
import UI

SkillFlyout {
    titleText: title
    descriptionText: description
    currentLevelText: now.level
    nextLevelText: next.level
    currentImpactText: now.impact
    nextImpactText: next.impact
    arrow: towards
    nextLevel: next
    skillImage: person
    discountIndicator: glow
    buyButton: buy
    priceText: buy.caption
    components: FlyoutAudioListener {}

    LowSheet {
        panel.offsetMax: "0,1104"

        Image { height: 384; keepAspect: true; components: RuntimeTextureBundleLoader { id: person } }
        TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
        TranslatableText {
            id: description
            style: TextStyle.BodySoft
            align: Label.Center
            verticalAlign: Label.Top
            components: LayoutElement { flexibleHeight: 1 }
        }
        HorizontalGroup {
            spacing: 18
            align: Group.MiddleCenter
            SkillLevelCard { id: now; style: Style.Card }
            StyledIcon { id: towards; width: 72; height: 72; glyph: "arrow-right-bold"; style: Style.Good }
            SkillLevelCard { id: next; style: Style.GoodTint; impact.textColor: Style.Positive }
        }
        PriceButton {
            id: buy
            DiscountGlow { id: glow; margin: -12 }
        }
    }
}
