import Dashboard
import Engine.Ui
import UI

// A row of the settings that a tap switches on and off.
Toggle {
    property alias setting: setting
    property alias key: caption.key
    property alias glyphOn: signOn.glyph
    property alias glyphOff: signOff.glyph

    height: 120
    checkedMark: lit
    knob: knob
    components: [
        SettingsToggle { id: setting; imageOn: signOn; imageOff: signOff },
        HorizontalGroup { spacing: 30; align: Group.MiddleLeft }
    ]

    StyledIcon { id: signOn; width: 72; height: 60; style: Style.HeaderLight }
    StyledIcon { id: signOff; active: false; width: 72; height: 60; style: Style.BgBarInactive }
    TranslatableText { id: caption; style: TextStyle.Body; components: LayoutElement { flexibleWidth: 1 } }
    StyledPanel {
        width: 132
        height: 76
        radius: Radius.Round
        style: Style.Line
        StyledPanel { id: lit; stretch: true; radius: Radius.Round; style: Style.Good }
        StyledPanel { id: knob; x: 8; y: 8; width: 60; height: 60; radius: Radius.Round; style: Style.Card; shadow: 10; shadowDrop: 4 }
    }
}
