import Bank.Layouts
import UI.Layouts
import Bank
import Engine.Ui
import UI

BankFlyout {
    offersGroup: offers
    lootboxesGroup: lootboxes
    bundleGroup: coins
    starterPackGroup: packs
    storeNotice: notice
    closeBtn: close
    components: ContentFlyoutAudioListener {}

    Sheet {
        SheetList {
            objectName: "shelves"
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-132"
            content: shelves

            Shelves {
                id: shelves
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                fitHeight: true
                padding: 36
                paddingTop: 0
                paddingBottom: 240
                spacing: 36

                StyledPanel {
                    id: notice
                    radius: Radius.Card
                    style: Style.HeaderTint
                    components: HorizontalGroup { padding: 36; spacing: 30; align: Group.MiddleLeft }
                    StyledIcon { glyph: "store"; style: Style.HeaderLight; components: LayoutElement { minWidth: 96; minHeight: 96 } }
                    TranslatableText { key: "bank_store_not_ready"; style: TextStyle.Body; components: LayoutElement { flexibleWidth: 1 } }
                }
                StarterPacks { id: packs; active: false }
                CoinBundles { id: coins; active: false }
                PersonalOffers { id: offers; active: false }
                BankLootboxes { id: lootboxes; active: false }
                VerticalGroup {
                    objectName: "freeRewards"
                    spacing: 24
                    SectionHeading { key: "bank_free_title" }
                    FreeCoinsRow { objectName: "freeCoins" }
                    FreeInfluenceRow { objectName: "freeInfluence" }
                    InvitationRow {}
                }
                VerticalGroup {
                    spacing: 24
                    SectionHeading { key: "bank_exchange_title" }
                    CashRefillRow {}
                    InfluenceExchangeRow {}
                }
                ContractBundles { objectName: "contracts" }
            }
        }
        HorizontalGroup {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "48,-120"
            offsetMax: "-36,-12"
            align: Group.MiddleLeft
            spacing: 24
            TranslatableText { key: "bank_title"; style: TextStyle.Title; components: LayoutElement { flexibleWidth: 1 } }
            RoundButton { id: close; width: 108; height: 108; glyph: "close" }
        }
    }
}
