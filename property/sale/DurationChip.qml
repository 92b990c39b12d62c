import Engine.Ui
import UI

// One of the durations of an auction.
Toggle {
    height: 96
    pressedScale: 0.96
    checkedMark: chosen
    components: LayoutElement { preferredWidth: 1; flexibleWidth: 1 }

    StyledPanel { stretch: true; radius: Radius.Button; style: Style.BgLayer03 }
    StyledPanel { id: chosen; stretch: true; radius: Radius.Button; style: Style.MainHighlight; borderWidth: 6; borderStyle: Style.BgBarPositive }
    ExtendedText { stretch: true; style: TextStyle.BodyBold; align: Label.Center; wrap: false }
}
