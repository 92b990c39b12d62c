import Dashboard
import Engine.Ui
import UI

BannerContent {
    objectName: "banner"
    bannerImage: picture
    bannerTextContainer: box
    bannerText: words
    actionButton: strip
    components: LayoutElement { preferredHeight: 252 }

    Button {
        id: strip
        objectName: "bannerButton"
        stretch: true
        pressedScale: 0.98
        components: ButtonAudioListener {}

        StyledPanel { stretch: true; radius: Radius.Card; style: Style.HeaderLight }
        Panel { stretch: true; radius: Radius.Card; components: RemotePicture { id: picture } }
        // The pictures keep their left side free.
        VerticalGroup {
            id: box
            stretch: true
            margin: 16
            paddingLeft: 30
            paddingRight: 300
            align: Group.MiddleLeft
            TranslatableText { id: words; textMaterial: Style.HaderNormalPrimaryOutlineShadow; textSize: Style.Big }
        }
    }
}
