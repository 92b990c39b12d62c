import Bank.Layouts
import Bank
import UI

CoinsAdButton {
    property alias buttonName: tap.objectName

    button: tap
    label: tap.caption
    stretch: true

    RowButton { id: tap; interactable: false; style: Style.HeaderLight; caption.textSize: Style.Small }
}
