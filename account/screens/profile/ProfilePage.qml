import Account.Layouts
import UI.Layouts
import Account
import Engine.Ui
import Platform
import UI

// What both profile screens show.
StyledPanel {
    property alias titleKey: title.key
    property alias showsLevelProgress: levelProgress.active
    property alias showsThresholds: collections.showsThresholds
    property alias player: player
    property alias worth: worth
    property alias portfolio: portfolio
    property alias achievements: achievements
    property alias collections: collections
    property alias exit: exit
    property alias column: column
    property alias loadFailed: failed

    stretch: true
    style: Style.Page
    components: ProfilePlayerInfo {
        id: player
        playerAvatar: banner.avatar
        playerName: banner.nameText
        playerCountry: banner.countryText
        editPlayer: nameSection
        customizeAvatar: avatarSection
    }

    CustomScrollRect {
        id: page
        objectName: "profilePage"
        stretch: true
        horizontal: false
        content: column
        components: InputFieldMover { rectTransformToShow: nameForm; emptyBottomSpace: keyboardRoom; scrollRect: page }

        VerticalGroup {
            id: column
            anchorMin: "0,1"
            anchorMax: "1,1"
            pivot: "0.5,1"
            fitHeight: true

            PlayerBanner {
                id: banner
                RoundButton { id: exit; glyph: "arrow-left" }
                TranslatableText { id: title; style: TextStyle.Title; textColor: Style.LightNeutral; wrap: false }
            }
            VerticalGroup {
                padding: 36
                paddingBottom: 228
                spacing: 24

                ProfileEditPlayer {
                    id: nameSection
                    active: false
                    content: nameCard.column
                    expandButton: nameCard.tap
                    expandedImage: nameCard.opens
                    collapsedImage: nameCard.closes
                    form: nameForm
                    confirmButton: save
                    priceText: price
                    components: LayoutElement { preferredHeight: 144 }

                    FoldingCard {
                        id: nameCard
                        glyph: "pencil"
                        titleKey: "profile_name_and_country"
                        tap.objectName: "editPlayerHead"
                        NameAndCountry { id: nameForm }
                        TranslatableText { id: price; height: 60; style: TextStyle.BodyBold; align: Label.Center }
                        BigButton { id: save; key: "profile_save" }
                    }
                }
                ProfileCustomizeAvatar {
                    id: avatarSection
                    active: false
                    content: avatarCard.column
                    expandButton: avatarCard.tap
                    expandedImage: avatarCard.opens
                    collapsedImage: avatarCard.closes
                    picker: avatars
                    components: LayoutElement { preferredHeight: 144 }

                    FoldingCard {
                        id: avatarCard
                        glyph: "account-circle"
                        titleKey: "profile_avatar"
                        tap.objectName: "customizeAvatarHead"
                        AvatarGrid { id: avatars }
                    }
                }
                StyledPanel {
                    radius: Radius.Card
                    style: Style.Card
                    components: [
                        VerticalGroup { padding: 36; spacing: 6 },
                        PropertiesValue { id: worth; slider: bar; propertyValue: value; nextLevelPercentage: percent; nextLevelLeftValueText: missing }
                    ]

                    TranslatableText { key: "dashboard_empire_value"; style: TextStyle.SmallSoft }
                    ExtendedText { id: value; height: 78; style: TextStyle.Figure; wrap: false; components: TextLoadingIndicator {} }
                    VerticalGroup {
                        id: levelProgress
                        paddingTop: 12
                        spacing: 12

                        ProgressBar { id: bar }
                        HorizontalGroup {
                            height: 48
                            align: Group.MiddleLeft
                            TranslatableText { id: missing; style: TextStyle.SmallSoft; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
                            ExtendedText { id: percent; style: TextStyle.Number; wrap: false }
                        }
                    }
                }
                StyledPanel {
                    radius: Radius.Card
                    style: Style.Card
                    components: [
                        HorizontalGroup { padding: 36; spacing: 24; align: Group.MiddleLeft },
                        ProfilePortfolioInfo { id: portfolio; properties: owned; shares: held; openPortfolioButton: openList }
                    ]

                    VerticalGroup {
                        spacing: 6
                        components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                        TranslatableText { key: "dashboard_properties"; style: TextStyle.SmallSoft }
                        ExtendedText { id: owned; height: 78; style: TextStyle.Figure; wrap: false; components: TextLoadingIndicator {} }
                    }
                    VerticalGroup {
                        spacing: 6
                        components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                        TranslatableText { key: "profile_shares"; style: TextStyle.SmallSoft }
                        ExtendedText { id: held; height: 78; style: TextStyle.Figure; wrap: false; components: TextLoadingIndicator {} }
                    }
                    SecondaryButton { id: openList; width: 336; key: "profile_portfolio" }
                }
                LoadFailed { id: failed; stretch: false; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1; preferredHeight: 840 } }
                ProfileAchievementInfo {
                    id: achievements
                    content: achievementsCard.column
                    expandButton: achievementsCard.tap
                    expandedImage: achievementsCard.opens
                    collapsedImage: achievementsCard.closes
                    achievementsAcquiredText: achievementsCard.info
                    achievementElement: AchievementRow {}
                    components: LayoutElement { preferredHeight: 144 }

                    FoldingCard { id: achievementsCard; glyph: "trophy"; titleKey: "profile_achievements"; tap.objectName: "achievementsHead" }
                }
                CollectionsCard { id: collections }
            }
            Node { components: LayoutElement { id: keyboardRoom; preferredHeight: 0 } }
        }
    }
}
