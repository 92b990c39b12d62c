import UI.Layouts
import Dashboard
import Engine.Ui
import Platform
import UI

ReferralLinkPopup {
    closePopup: frame.closeButton
    share: send
    copyButton: copy
    reflinkText: link
    loader: loading
    inviteFriendsPlugin: dialog
    components: InviteFriendsPlugin { id: dialog }

    PopupFrame {
        id: frame
        Image { height: 264; picture: "assets_cards/card_coin_04"; keepAspect: true }
        TranslatableText { key: "referral_link_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "referral_link_text"; style: TextStyle.BodySoft; align: Label.Center }
        StyledPanel {
            height: 120
            radius: Radius.Button
            style: Style.Page
            TranslatableText {
                id: link
                stretch: true
                margin: 24
                style: TextStyle.BodyBold
                textColor: Style.Dark
                align: Label.Center
                wrap: false
                components: TextLoadingIndicator { id: loading }
            }
        }
        HorizontalGroup {
            spacing: 24
            expandWidth: true
            SecondaryButton { id: copy; key: "referral_link_copy" }
            BigButton { id: send; key: "referral_link_share" }
        }
    }
}
