import Engine.Ui
import UI

StyledPanel {
    property alias amount: filled.fillAmount
    property alias fill: filled.style

    height: 30
    radius: Radius.Round
    style: Style.BgLayer03
    StyledPanel { id: filled; stretch: true; radius: Radius.Round; fillMethod: Image.Horizontal; fillOrigin: Image.FromLeft }
}
