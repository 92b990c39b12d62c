import Gallery.Layouts
import UI.Layouts
import Engine.Ui
import Gallery
import UI

Page {
    Card {
        title: "Buttons"
        Line {
            BigButton { key: "action_claim" }
            SecondaryButton { key: "action_open" }
        }
        Line {
            NegativeButton { key: "action_quit_game" }
            ShiningButton { key: "action_collect_all" }
        }
        Line {
            PriceButton { text: "Buy"; components: Sample { kind: Sample.Discount } }
            AdvertButton { components: Sample { kind: Sample.Advert } }
        }
    }
    Card {
        title: "Locked, switched off, loading"
        Line {
            BigButton { key: "action_claim"; locked: true; components: Opener { opens: Opener.Tip } }
            BigButton { key: "action_claim"; interactable: false }
            BigButton { text: "" }
        }
        HorizontalGroup {
            spacing: 48
            align: Group.MiddleCenter
            RoundButton { glyph: "crosshairs-gps" }
            RoundButton { glyph: "plus"; style: Style.BgBarPositive; iconStyle: Style.BgLayer01 }
            RoundButton { glyph: "airplane"; locked: true }
            RoundButton { glyph: "camera"; interactable: false }
        }
    }
    Card {
        title: "Bars"
        Bar { fill: Style.BgBarPositive; amount: 0.7 }
        Bar { fill: Style.BgBarNegative; amount: 0.25 }
        Bar { fill: Style.BgBarInactive; amount: 0.5 }
    }
    Section {
        expandButton: toggle
        expandedImage: down
        collapsedImage: up
        initialSize: "1008x132"
        expandSize: "1008x300"
        components: LayoutElement { preferredHeight: 132 }
        StyledPanel {
            stretch: true
            radius: Radius.Card
            style: Style.BgLayer01
            components: Mask {}
            Button {
                id: toggle
                anchorMin: "0,1"
                anchorMax: "1,1"
                offsetMin: "0,-132"
                offsetMax: "0,0"
                components: HorizontalGroup { padding: 36; align: Group.MiddleLeft }
                ExtendedText { text: "Expander"; style: TextStyle.Heading; components: LayoutElement { flexibleWidth: 1 } }
                StyledIcon { id: down; width: 60; height: 60; glyph: "chevron-down"; style: Style.DarkBox }
                StyledIcon { id: up; width: 60; height: 60; glyph: "chevron-up"; style: Style.DarkBox }
            }
            TranslatableText {
                anchorMin: "0,1"
                anchorMax: "1,1"
                offsetMin: "36,-276"
                offsetMax: "-36,-132"
                key: "trends_info_tooltip"
                style: TextStyle.BodySoft
            }
        }
    }
}
