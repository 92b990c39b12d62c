import UI.Layouts
import Core
import Dashboard
import Engine.Ui
import UI

QuestsChallengesListItem {
    backgroundImage: tile
    goToBtn: go
    claimBtn: claim
    finishedCheckMark: tick
    alphaMask: veil
    description: what
    pointRewards: points
    components: LayoutElement { preferredHeight: 168 }

    Image { stretch: true; shape: Image.Sliced; components: RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false } }
    StyledPanel {
        x: 24
        y: 24
        width: 120
        height: 120
        radius: Radius.Button
        style: Style.CoinsTint
        StyledIcon { x: 30; y: 9; width: 60; height: 60; glyph: "star"; style: Style.Coins }
        ExtendedText { id: points; y: 66; width: 120; height: 45; style: TextStyle.Number; align: Label.Center; wrap: false }
    }
    TranslatableText { id: what; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "174,12"; offsetMax: "-300,-12"; style: TextStyle.BodyBold }
    SecondaryButton { id: go; anchorMin: "1,0.5"; anchorMax: "1,0.5"; sizeDelta: "252x108"; anchoredPosition: "-150,0"; key: "quest_go_button" }
    BigButton { id: claim; anchorMin: "1,0.5"; anchorMax: "1,0.5"; sizeDelta: "252x108"; anchoredPosition: "-150,0"; key: "action_claim" }
    CanvasGroup {
        id: veil
        stretch: true
        alpha: 0.55
        StyledPanel { stretch: true; radius: Radius.Card; style: Style.Page }
    }
    StyledPanel {
        id: tick
        anchorMin: "1,0.5"
        anchorMax: "1,0.5"
        sizeDelta: "84x84"
        anchoredPosition: "-150,0"
        radius: Radius.Round
        style: Style.Good
        StyledIcon { stretch: true; margin: 15; glyph: "check"; style: Style.Card }
    }
}
