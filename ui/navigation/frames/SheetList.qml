import UI

// A list in a sheet: pulled down at its top, it pulls the sheet.
CustomScrollRect {
    horizontal: false
    components: [FlyoutViewer {}, DragHandler {}, FlyoutDragger {}, FlyoutMover {}]
}
