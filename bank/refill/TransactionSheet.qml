import Bank.Layouts
import UI
import UI.Layouts

TransactionFlyout {
    components: TransactionFlyoutAudioListener {}
    transactionDatas: [
        TransactionData { type: TransactionData.CASHREFILL; content: CashRefill {} }
    ]

    Sheet { panel.anchorMax: "1,0"; panel.offsetMax: "0,1380" }
}
