import Gallery.Layouts
import UI.Layouts
import UI

TransactionFlyout {
    components: TransactionFlyoutAudioListener {}
    transactionDatas: [
        TransactionData { type: TransactionData.CASHREFILL; content: Transaction { picture: "ic_text_currencies/cash" } },
        TransactionData {
            type: TransactionData.INFLUENCECONVERT
            content: Transaction { picture: "ic_text_currencies/influence" }
        }
    ]
    Sheet { panel.anchorMax: "1,0"; panel.offsetMax: "0,660" }
}
