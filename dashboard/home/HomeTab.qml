import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import Portfolio
import UI

ProfileContent {
    stretch: true
    scrollConflictManager: page.conflict
    profileImage: avatar
    profileName: name
    countryText: country
    empireValueText: empireValue
    portfolioAmountText: owned
    takeCash: collect
    leftToTaken: rent
    profileOpen: portrait
    portfolioSkill: more

    components: [
        PropertiesController { propertiesButton: grow },
        PromoController {
            specialOfferButton: promotion
            promoButton: promotionPlace
            propertiesButton: grow
            icon: promotionIcon
            timerLabel: promotionTime
        }
    ]

    CardColumn {
        id: page
        objectName: "homePage"

        StyledPanel {
            radius: Radius.Card
            style: Style.Card
            components: HorizontalGroup { padding: 30; paddingRight: 36; spacing: 36; align: Group.MiddleLeft }

            Button {
                id: portrait
                width: 264
                height: 264
                pressedScale: 0.95
                components: [LongPress {}, ButtonAudioListener {}]
                FramedAvatar { id: avatar; stretch: true; levelSize: Style.BiggerNormal }
            }
            VerticalGroup {
                spacing: 6
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

                HorizontalGroup {
                    spacing: 18
                    align: Group.MiddleLeft
                    EmojiExtendedText { id: name; style: TextStyle.Heading; wrap: false }
                    ExtendedText { id: country; style: TextStyle.BodySoft; wrap: false; components: LayoutElement { minWidth: 72 } }
                }
                Node { height: 18 }
                TranslatableText { key: "dashboard_empire_value"; style: TextStyle.SmallSoft }
                ExtendedText { id: empireValue; height: 78; style: TextStyle.Figure; wrap: false }
            }
        }

        StyledPanel {
            radius: Radius.Card
            style: Style.CoinsTint
            components: HorizontalGroup { padding: 36; spacing: 30; align: Group.MiddleLeft }

            Image { width: 108; height: 144; picture: "assets_cards/card_cash_01"; keepAspect: true }
            VerticalGroup {
                spacing: 6
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                TranslatableText { key: "portfolio_rent_to_collect_label"; style: TextStyle.SmallSoft }
                ExtendedText { id: rent; height: 66; style: TextStyle.Heading; wrap: false }
            }
            BigButton { id: collect; width: 384; components: RentButton { caption: collect.caption } }
        }

        Node {
            height: 216

            StyledPanel {
                anchorMin: "0,0"
                anchorMax: "0.5,1"
                offsetMin: "0,0"
                offsetMax: "-12,0"
                radius: Radius.Card
                style: Style.Card
                components: HorizontalGroup { padding: 36; spacing: 12; align: Group.MiddleLeft }

                VerticalGroup {
                    spacing: 6
                    align: Group.MiddleLeft
                    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                    TranslatableText { key: "dashboard_properties"; style: TextStyle.SmallSoft }
                    ExtendedText { id: owned; height: 78; style: TextStyle.Figure; wrap: false }
                }
                RoundButton { id: more; glyph: "plus"; style: Style.Action; iconStyle: Style.Card }
            }
            Node {
                anchorMin: "0.5,0"
                anchorMax: "1,1"
                offsetMin: "12,0"
                offsetMax: "0,0"

                HomeTile {
                    id: grow
                    style: Style.InfluenceTint
                    Image { width: 108; height: 144; picture: "assets_cards/card_skill_zantho"; keepAspect: true }
                    TranslatableText {
                        key: "dashboard_more_properties"
                        style: TextStyle.BodyBold
                        components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                    }
                }
                Node {
                    id: promotionPlace
                    stretch: true

                    HomeTile {
                        id: promotion
                        style: Style.PromotionTint
                        Image { width: 132; height: 132; keepAspect: true; components: RemotePicture { id: promotionIcon } }
                        VerticalGroup {
                            spacing: 6
                            align: Group.MiddleLeft
                            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                            TranslatableText { key: "dashboard_special_offer"; style: TextStyle.BodyBold }
                            ExtendedText { id: promotionTime; height: 48; style: TextStyle.Number; textColor: Style.Promo; wrap: false }
                        }
                    }
                }
            }
        }

        AnnouncementStrip {}

        QuestContent {
            content: questBox
            titleText: questBox.title
            questMenuButton: questBox.action
            questMenuBackground: questBox.ground
            components: LayoutElement { preferredHeight: 300 }

            HomeInvitation {
                id: questBox
                picture: "assets_challenges/challenge_locked_chest"
                tint: Style.CoinsTint
                titleKey: "begginer_task_title"
                textKey: "dashboard_quests_text"
                actionKey: "action_open"
            }
        }

        EmployeesInfoContent {
            manageButton: team.action
            manageBackgroundButton: team.ground
            components: LayoutElement { preferredHeight: 300 }

            HomeInvitation {
                id: team
                picture: "assets_wlcbck/img_manager"
                tint: Style.HeaderTint
                titleKey: "dashboard_employees_title"
                textKey: "dashboard_employees_text"
                actionKey: "dashboard_employees_button"
            }
        }

        BannerStrip {}
    }
}
