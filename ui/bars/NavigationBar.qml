import Engine.Ui
import UI

NavigationBar {
    buyButton: buy.place
    portfolioButton: portfolio.place
    mapButton: map.place
    dashboardButton: dashboard.place
    bankButton: bank.place
    components: [CanvasGroup {}, FadingTransition {}]

    RaisedPanel {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "0,0"
        offsetMax: "0,160"
        radiusTopLeft: Radius.Sheet
        radiusTopRight: Radius.Sheet
        radius: 0
        depth: 0
        style: Style.HyperlinkButtonPressedHighlight
        shadow: 36
        shadowDrop: -6
        components: HorizontalGroup { paddingLeft: 18; paddingRight: 18; expandWidth: true; expandHeight: true }

        NavigationPlace { id: buy; objectName: "buyButton"; iconOn: "store"; iconOff: "store" }
        NavigationPlace {
            id: portfolio
            objectName: "portfolioButton"
            iconOn: "briefcase"
            iconOff: "briefcase"
        }
        NavigationPlace { id: map; objectName: "mapButton"; iconOn: "map"; iconOff: "map" }
        NavigationPlace {
            id: dashboard
            objectName: "dashboardButton"
            iconOn: "view-dashboard"
            iconOff: "view-dashboard"
        }
        NavigationPlace {
            id: bank
            objectName: "bankButton"
            iconOn: "bank"
            iconOff: "bank"
        }
    }
}
