import UI.Layouts
import Engine.Ui
import Startup
import UI

ServerErrorPopup {
    closeButton: frame.closeButton
    links: links

    PopupFrame {
        id: frame
        PopupMessage {
            glyph: "server-off"
            tint: Style.BgBarNegative
            titleKey: "error_server_title"
            textKey: "error_server_text"
        }
        SocialMediaItemsList {
            id: links
            components: [HorizontalGroup { spacing: 36; align: Group.MiddleCenter }, LayoutElement { preferredHeight: 120 }]
            socialMediaIcons: [
                SocialMediaIcon { key: "community"; glyph: "forum" },
                SocialMediaIcon { key: "news"; glyph: "newspaper" },
                SocialMediaIcon { key: "photos"; glyph: "camera" },
                SocialMediaIcon { key: "videos"; glyph: "play-circle" }
            ]
            itemPrefab: SocialMediaItem {
                button: button
                icon: icon
                width: 120
                height: 120
                Button {
                    id: button
                    stretch: true
                    StyledPanel { stretch: true; radius: Radius.Round; style: Style.DarkBox }
                    StyledIcon { id: icon; margin: 30; style: Style.BgLayer01 }
                }
            }
        }
    }
}
