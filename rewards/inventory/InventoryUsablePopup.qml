import UI.Layouts
import Core
import Engine.Ui
import Rewards
import UI

InventoryUsablePopup {
    objectName: "cardUsePanel"
    cardPicture: picture
    claimableText: text
    freeClaimButton: claim
    components: LayoutElement { preferredHeight: 168; flexibleWidth: 1 }

    StyledPanel {
        stretch: true
        radius: Radius.Card
        style: Style.PremiumBackground
        borderWidth: 4
        borderStyle: Style.PremiumBackground03
        components: HorizontalGroup { paddingLeft: 24; paddingRight: 24; spacing: 24; align: Group.MiddleLeft }

        Image { width: 90; height: 120; catchesPointers: false; components: RuntimeTextureBundleLoader { id: picture } }
        TranslatableText {
            id: text
            style: TextStyle.BodyBold
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
        }
        ShiningButton { id: claim; width: 330; key: "inventory_use_free" }
    }
}
