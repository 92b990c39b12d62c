import Bank.Layouts
import Market.Layouts
import UI.Layouts
import UI

TransactionFlyout {
    components: TransactionFlyoutAudioListener {}
    transactionDatas: [
        TransactionData { type: TransactionData.CASHREFILL; content: CashRefill {} },
        TransactionData { type: TransactionData.INFLUENCECONVERT; content: InfluenceConverter {} }
    ]

    Sheet { panel.anchorMax: "1,0"; panel.offsetMax: "0,1380" }
}
