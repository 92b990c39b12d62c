import Nearby.Layouts
import UI.Layouts
import Engine.Ui
import Nearby
import UI

NearVenuesListFlyout {
    sortingButton: buttons.sort
    filteringButton: buttons.filter
    functionalButtons: buttons
    agentToggle: header
    playerAvatar: header.avatar
    relocateButton: header.relocate
    objectPool: pool
    emptyListInfo: empty
    loadFailed: failed
    locationDialogs: dialogs
    venueItemPrefab: VenueToBuyRow {}
    components: ContentFlyoutAudioListener {}

    Sheet {
        NearbyHeader {
            id: header
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "36,-324"
            offsetMax: "-36,0"
        }
        Node {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-348"

            SheetList {
                objectName: "nearbyList"
                anchorMin: "0,0"
                anchorMax: "1,1"
                offsetMin: "36,0"
                offsetMax: "-36,0"
                content: rows
                components: [CustomObjectPoolD { id: pool }, ListLoadingIndicator {}]
                Node { id: rows; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1" }
            }
            NothingHere { id: empty; paddingBottom: 480; glyph: "magnify"; titleKey: "nearby_list_empty_title"; textKey: "nearby_list_empty" }
            LoadFailed { id: failed; paddingBottom: 480 }
            NearbySpeedUp { anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; offsetMin: "36,-600"; offsetMax: "-36,-12" }
            FlyoutListButtons { id: buttons }
            LocationDialogs { id: dialogs }
        }
    }
}
