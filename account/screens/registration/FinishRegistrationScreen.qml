import Account.Layouts
import UI.Layouts
import Account
import Engine.Ui
import Platform
import UI

FinishRegistrationScreenCanvas {
    playerInfo: info
    confirmEditPlayerButton: nameDone
    confirmAvatarButton: avatarDone
    endRegistrationButton: allDone

    FinishRegistrationProfilePlayerInfo {
        id: info
        stretch: true
        playerAvatar: banner.avatar
        playerName: banner.nameText
        playerCountry: banner.countryText
        editPlayer: nameSection
        form: nameForm
        customizeAvatar: avatarSection
        picker: avatars

        StyledPanel { stretch: true; style: Style.Page }
        CustomScrollRect {
            id: page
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
                    TranslatableText { key: "registration_title"; style: TextStyle.Title; textColor: Style.LightNeutral; wrap: false }
                }
                VerticalGroup {
                    padding: 36
                    paddingBottom: 228
                    spacing: 24

                    TranslatableText { key: "registration_text"; style: TextStyle.BodySoft; align: Label.Center }
                    ProfileSection {
                        id: nameSection
                        content: nameCard.column
                        expandButton: nameCard.tap
                        expandedImage: nameCard.opens
                        collapsedImage: nameCard.closes
                        components: LayoutElement { preferredHeight: 144 }
                        FoldingCard {
                            id: nameCard
                            glyph: "pencil"
                            titleKey: "profile_name_and_country"
                            tap.objectName: "editPlayerHead"
                            NameAndCountry { id: nameForm; listKeepsAbove: nameDone }
                        }
                    }
                    ProfileSection {
                        id: avatarSection
                        content: avatarCard.column
                        expandButton: avatarCard.tap
                        expandedImage: avatarCard.opens
                        collapsedImage: avatarCard.closes
                        components: LayoutElement { preferredHeight: 144 }
                        FoldingCard {
                            id: avatarCard
                            glyph: "account-circle"
                            titleKey: "profile_avatar"
                            tap.objectName: "customizeAvatarHead"
                            AvatarGrid { id: avatars }
                        }
                    }
                }
                Node { components: LayoutElement { id: keyboardRoom; preferredHeight: 0 } }
            }
        }
        Node {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "48,60"
            offsetMax: "-48,192"

            BigButton { id: nameDone; stretch: true; key: "registration_next" }
            BigButton { id: avatarDone; stretch: true; key: "registration_next" }
            BigButton { id: allDone; stretch: true; key: "registration_finish" }
        }
    }
}
