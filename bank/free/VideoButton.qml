import Bank
import Bank.Layouts
import UI

CoinsAdButton {
    button: tap
    label: tap.caption
    stretch: true

    RowButton { id: tap; interactable: false; style: Style.HeaderLight }
}
