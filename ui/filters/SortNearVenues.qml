import UI.Layouts
import UI

SortNearVenuesPopup {
    closePopupButton: frame.closeButton
    clearSortsButton: frame.clearButton
    group: frame.group
    sortAscendingName: frame.nameUp
    sortDescendingName: frame.nameDown
    sortAscendingBySharesAmount: frame.sharesUp
    sortDescendingBySharesAmount: frame.sharesDown
    sortAscendingByValue: frame.valueUp
    sortDescendingByValue: frame.valueDown

    SortFrame { id: frame }
}
