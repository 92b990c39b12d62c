import Dashboard.Layouts
import UI.Layouts
import Core
import Dashboard
import Engine.Ui
import UI

SettingsContent {
    stretch: true
    scrollConflictManager: page.conflict
    versionLabel: version
    musicToggle: music.setting
    sfxToggle: sounds.setting
    notificationToggle: messages.setting
    languageButton: language
    languageImage: flag
    faqButton: faq
    feedbackButton: feedback
    tosButton: terms
    credsButton: credits
    supportButton: support
    deleteButton: deletion
    signOutButton: signOut
    signInButton: signIn
    playerAvatar: avatar
    playerAvatarDelete: leavingAvatar
    socialMedia: links

    CardColumn {
        id: page
        objectName: "settingsPage"

        StyledPanel {
            radius: Radius.Card
            style: Style.Card
            components: HorizontalGroup { padding: 24; paddingRight: 36; spacing: 24; align: Group.MiddleLeft }

            FramedAvatar { id: avatar }
            TranslatableText { key: "settings_account"; style: TextStyle.Heading; components: LayoutElement { flexibleWidth: 1 } }
            BigButton { id: signIn; active: false; width: 360; key: "settings_sign_in" }
            SecondaryButton { id: signOut; active: false; width: 360; key: "settings_sign_out" }
        }
        SettingsCard {
            SettingsSwitch { id: music; objectName: "musicToggle"; key: "settings_music"; glyphOn: "music-note"; glyphOff: "music-note-off" }
            SettingsSwitch { id: sounds; objectName: "sfxToggle"; key: "settings_sounds"; glyphOn: "volume-high"; glyphOff: "volume-off" }
            SettingsSwitch { id: messages; objectName: "notificationToggle"; key: "settings_notifications"; glyphOn: "bell"; glyphOff: "bell-off" }
            SettingsRow {
                id: language
                key: "settings_language"
                glyph: "translate"
                Image { width: 84; height: 72; keepAspect: true; components: RuntimeTextureBundleLoader { id: flag } }
            }
        }
        SettingsCard {
            SettingsRow { id: faq; key: "settings_faq"; glyph: "help-circle" }
            SettingsRow { id: support; key: "settings_support"; glyph: "headset" }
            SettingsRow { id: feedback; key: "settings_feedback"; glyph: "email" }
            SettingsRow { id: terms; key: "terms_read_terms"; glyph: "file-document" }
            SettingsRow { id: credits; key: "settings_credits"; glyph: "heart" }
        }
        SettingsCard {
            SettingsRow {
                id: deletion
                key: "settings_delete_account"
                glyph: "delete"
                sign.style: Style.Bad
                caption.textColor: Style.Negative
                FramedAvatar { id: leavingAvatar; width: 108; height: 108; showFrame: false }
            }
        }
        SocialMediaItemsList {
            id: links
            components: HorizontalGroup { spacing: 36; align: Group.MiddleCenter }
            socialMediaIcons: [
                SocialMediaIcon { key: "news"; glyph: "newspaper" },
                SocialMediaIcon { key: "community"; glyph: "forum" },
                SocialMediaIcon { key: "videos"; glyph: "play-circle" }
            ]
            itemPrefab: SocialMediaItem {
                width: 120
                height: 120
                button: link
                icon: sign
                RoundButton {
                    id: link
                    StyledIcon { id: sign; stretch: true; margin: 30; style: Style.HeaderLight; catchesPointers: false }
                }
            }
        }
        TranslatableText { id: version; style: TextStyle.SmallSoft; align: Label.Center }
    }
}
