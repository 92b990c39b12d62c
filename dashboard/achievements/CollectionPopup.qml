import Dashboard.Layouts
import UI.Layouts
import Core
import Dashboard
import Engine.Ui
import UI

CollectionPopup {
    collectionNameText: name
    progressText: progress.value
    nextLevelText: missing.value
    collectionBoostText: bonus.value
    nextLevelBoostText: nextBonus.value
    collectionTexture: picture
    collectionImage: marker
    closeButton: frame.closeButton
    background: frame.card

    PopupFrame {
        id: frame

        Image { height: 510; keepAspect: true; components: RuntimeTextureBundleLoader { id: picture } }
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleCenter
            Image { width: 96; height: 96; keepAspect: true; components: RuntimeTextureBundleLoader { id: marker } }
            TranslatableText { id: name; style: TextStyle.Title }
        }
        StyledPanel {
            radius: Radius.Card
            style: Style.Page
            components: VerticalGroup { padding: 36; spacing: 24 }
            CollectionFact { id: progress; key: "collection_popup_progress" }
            CollectionFact { id: missing; key: "collection_popup_missing" }
        }
        StyledPanel {
            radius: Radius.Card
            style: Style.GoodTint
            components: VerticalGroup { padding: 36; spacing: 24 }
            CollectionFact { id: bonus; key: "collection_popup_bonus"; value.textColor: Style.Positive }
            CollectionFact { id: nextBonus; key: "collection_popup_next_bonus"; value.textColor: Style.Positive }
        }
    }
}
