import Engine.Ui
import UI

// A row of the settings that leads elsewhere. What is written in it stands before its arrow.
Button {
    property alias key: caption.key
    property alias caption: caption
    property alias glyph: sign.glyph
    property alias sign: sign
    default property alias extras: room.data

    height: 120
    pressedScale: 0.98
    disabledLook: ControlLook { opacity: 0.4 }
    components: [ButtonAudioListener {}, HorizontalGroup { spacing: 30; align: Group.MiddleLeft }]

    StyledIcon { id: sign; width: 72; height: 60; style: Style.HeaderLight }
    TranslatableText { id: caption; style: TextStyle.Body; components: LayoutElement { flexibleWidth: 1 } }
    HorizontalGroup { id: room; align: Group.MiddleRight }
    StyledIcon { width: 60; height: 60; glyph: "chevron-right"; style: Style.BgBarInactive }
}
