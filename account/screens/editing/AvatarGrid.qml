import UI.Layouts
import Account
import Engine.Ui
import UI

AvatarPicker {
    gridParent: grid
    loader: waiting
    loadFailed: failed
    components: [VerticalGroup {}, LayoutElement { minHeight: 216 }, ListLoadingIndicator { id: waiting }]
    tileTemplate: EditAvatar {
        picture: face
        mark: ring
        pressedScale: 0.94
        components: ButtonAudioListener {}

        StyledPanel { stretch: true; radius: Radius.Card; style: Style.Page }
        FramedAvatar { id: face; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; width: 216; height: 216; showFrame: false }
        StyledPanel { id: ring; stretch: true; radius: Radius.Card; hollow: true; borderWidth: 9; borderStyle: Style.Action }
    }

    LoadFailed { id: failed; stretch: false; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1; preferredHeight: 840 } }
    GridGroup { id: grid; cellSize: "216x216"; spacing: "24x24"; expandWidth: true }
}
