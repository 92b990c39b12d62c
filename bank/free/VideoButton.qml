import Bank.Layouts
import UI

AdButton {
    property alias buttonName: tap.objectName

    button: tap
    buttonText: tap.caption
    stretch: true

    RowButton { id: tap; interactable: false; style: Style.HeaderLight; caption.textSize: Style.Small }
}
