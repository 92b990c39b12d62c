import Engine.Ui
import UI

StyledPanel {
    property alias amount: filled.fillAmount
    property alias fill: filled.style

    height: 30
    radius: 15
    style: Style.BgLayer03
    StyledPanel { id: filled; stretch: true; radius: 15; fillMethod: Image.Horizontal; fillOrigin: Image.FromLeft }
}
