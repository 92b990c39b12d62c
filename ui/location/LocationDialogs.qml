import UI.Layouts
import UI

// Why there is no position. Fills its host, and stops no finger beside the card that it shows.
LocationDialogsView {
    stretch: true
    gpsPermissionPostponed: postponed
    gpsPermissionDenied: denied
    gpsDisabledDialog: disabled
    gpsLocationNullError: searching
    gpsPermissionUnknownError: unknown

    LocationDialog {
        id: postponed
        glyph: "map-marker-radius"
        titleKey: "location_postponed_title"
        buttonName: "enableGpsButton"
        wayOut: GPSDialog.AskAgain
    }
    LocationDialog {
        id: denied
        glyph: "map-marker-off"
        titleKey: "location_denied_title"
        buttonKey: "location_settings_button"
        buttonName: "settingsButton"
        wayOut: GPSDialog.OpenSettings
    }
    LocationDialog {
        id: disabled
        glyph: "crosshairs"
        titleKey: "location_disabled_title"
        buttonKey: "location_settings_button"
        buttonName: "enableGPSButton"
        wayOut: GPSDialog.OpenSettings
    }
    LocationDialog {
        id: searching
        glyph: "crosshairs-gps"
        titleKey: "location_null_title"
    }
    LocationDialog {
        id: unknown
        glyph: "map-marker-circle"
        titleKey: "location_unknown_title"
        buttonKey: "location_retry_button"
        buttonName: "enableGpsButton"
        wayOut: GPSDialog.AskAgain
    }
}
