import Account
import Core
import Engine.Ui
import UI

ProfileCollectionInfo {
    content: grid
    emptyNote: nothing
    loader: waiting
    components: [VerticalGroup { padding: 36; spacing: 24 }, LayoutElement { minHeight: 264 }, ListLoadingIndicator { id: waiting }]
    collectionElement: CollectionElement {
        objectName: "collectionTile"
        collectionSprite: picture
        collectionName: name
        collectionAmount: amount
        boostRentAmount: bonus
        pressedScale: 0.95
        components: ButtonAudioListener {}

        StyledPanel {
            stretch: true
            radius: Radius.Button
            style: Style.Page
            components: VerticalGroup { padding: 18; spacing: 6; align: Group.MiddleCenter }

            Image { width: 144; height: 144; keepAspect: true; components: RuntimeTextureBundleLoader { id: picture } }
            TranslatableText { id: name; style: TextStyle.SmallSoft; align: Label.Center; wrap: false }
            ExtendedText { id: amount; style: TextStyle.Number; align: Label.Center; wrap: false }
            ExtendedText { id: bonus; style: TextStyle.BodyPositive; align: Label.Center; wrap: false }
        }
    }

    StyledPanel { stretch: true; radius: Radius.Card; style: Style.Card; components: LayoutElement { ignoreLayout: true } }
    HorizontalGroup {
        spacing: 24
        align: Group.MiddleLeft
        StyledIcon { width: 72; height: 66; glyph: "view-grid"; style: Style.HeaderLight }
        TranslatableText { key: "profile_collections"; style: TextStyle.Heading; wrap: false }
    }
    TranslatableText { id: nothing; active: false; key: "profile_collections_empty"; style: TextStyle.BodySoft }
    GridGroup { id: grid; cellSize: "296x330"; spacing: "24x30"; constraint: GridGroup.FixedColumnCount; constraintCount: 3; expandWidth: true }
}
