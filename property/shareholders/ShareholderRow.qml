import UI.Layouts
import Core
import Engine.Ui
import Property
import UI

ShareholderRecord {
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x144"
    avatar: picture
    userName: name
    sharesAmount: shares
    makeOfferButton: offer
    makeOfferButtonIcon: sign
    otherPlayerProfileButton: profile
    imageStyleLayout: ground
    loader: waiting

    StyledPanel { id: ground; stretch: true; margin: 3; radius: Radius.Button }
    Button { id: profile; stretch: true; components: ButtonAudioListener {} }
    FramedAvatar { id: picture; x: 12; y: 12; width: 120; height: 120 }
    EmojiExtendedText { id: name; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "156,0"; offsetMax: "-372,0"; style: TextStyle.BodyBold; wrap: false; catchesPointers: false }
    ExtendedText { id: shares; anchorMin: "1,0"; anchorMax: "1,1"; offsetMin: "-372,0"; offsetMax: "-156,0"; style: TextStyle.BodyBold; align: Label.Right; wrap: false; catchesPointers: false }
    Button {
        id: offer
        anchorMin: "1,0.5"
        anchorMax: "1,0.5"
        offsetMin: "-120,-48"
        offsetMax: "-24,48"
        pressedScale: 0.92
        lockedLook: ControlLook { show: [dull] }
        components: ButtonAudioListener {}
        RaisedPanel { stretch: true; radius: Radius.Round; depth: 6; style: Style.HyperlinkButtonPressedHighlight }
        RaisedPanel { id: dull; stretch: true; radius: Radius.Round; depth: 6; shadow: 0; style: Style.BgBarInactive }
        StyledIcon { id: sign; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "24,27"; offsetMax: "-24,-21"; style: Style.BgLayer01; catchesPointers: false }
        DefaultLoader { id: waiting; active: false }
    }
}
