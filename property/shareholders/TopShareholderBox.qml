import Property.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Property
import UI

// The venue's top shareholder, or what it takes to become one. `look` chooses the artwork.
ShareholdersTiersInfo {
    active: false
    height: 180
    headerText: rank
    infoText: name
    sharesText: shares
    noTopShareholderText: invitation
    badgeImage: badge
    boxImage: box
    tipButton: tip
    avatar: picture
    placeholder: vacant
    tierBadge: taken

    CardGround {}
    Node {
        id: vacant
        stretch: true
        SignDisc { glyph: "crown" }
        VerticalGroup {
            stretch: true
            paddingLeft: 132
            paddingRight: 108
            align: Group.MiddleLeft
            TranslatableText { key: "venue_card_no_top_shareholder"; style: TextStyle.BodyBold; wrap: false }
            TranslatableText { id: invitation; style: TextStyle.SmallSoft }
        }
    }
    Image {
        id: taken
        active: false
        stretch: true
        shape: Image.Sliced
        components: RuntimeTextureBundleLoader { id: box; automaticMultiplier: false }

        FramedAvatar { id: picture; x: 24; y: 18; width: 138; height: 138 }
        Image { x: 126; y: 12; width: 54; height: 70; keepAspect: true; components: RuntimeTextureBundleLoader { id: badge } }
        TranslatableText { id: rank; anchorMin: "0,0.5"; anchorMax: "1,0.5"; offsetMin: "198,12"; offsetMax: "-108,60"; key: "top_shareholder_title"; style: TextStyle.SmallSoft; wrap: false }
        EmojiExtendedText { id: name; anchorMin: "0,0.5"; anchorMax: "1,0.5"; offsetMin: "198,-48"; offsetMax: "-336,12"; style: TextStyle.Heading; wrap: false }
        ExtendedText { id: shares; anchorMin: "1,0.5"; anchorMax: "1,0.5"; offsetMin: "-336,-48"; offsetMax: "-114,12"; style: TextStyle.Heading; align: Label.Right; wrap: false }
    }
    Button {
        id: tip
        active: false
        anchorMin: "1,0.5"
        anchorMax: "1,0.5"
        offsetMin: "-102,-48"
        offsetMax: "-6,48"
        components: ButtonAudioListener {}
        StyledIcon { stretch: true; margin: 21; glyph: "information-outline"; style: Style.BgBarInactive }
    }
}
