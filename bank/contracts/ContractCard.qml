import Bank.Layouts
import UI.Layouts
import Bank
import Engine.Ui
import UI

ContractBundleItem {
    costText: buy.caption
    amountText: amount
    picture: download
    card: ground
    buyButton: buy

    ShopCard { id: ground }
    Image {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "24,204"
        offsetMax: "-24,-24"
        keepAspect: true
        catchesPointers: false
        components: RemotePicture { id: download }
    }
    ExtendedText {
        id: amount
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "12,132"
        offsetMax: "-12,198"
        style: TextStyle.Heading
        align: Label.Center
        catchesPointers: false
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "18,18"
        offsetMax: "-18,126"
        BigButton { id: buy; stretch: true; style: Style.HeaderLight }
    }
}
