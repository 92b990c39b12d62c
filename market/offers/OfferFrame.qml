import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

// The common look of the offer popups. What is written in it stands below the shares, once the popup is set up.
OfferHeader {
    property alias title: title
    property alias playerText: deed
    property alias sharesCaption: caption
    default property alias rows: more.data

    stretch: true
    closeButton: frame.closeButton
    playerAvatar: avatar
    playerName: party
    venueIconImage: hexagon
    venueName: name
    venueAddress: place
    offerValue: worth
    venueShares: count
    taxText: tax
    levelWarning: lostLevel
    loader: waiting
    terms: filled

    children: PopupFrame {
        id: frame
        keyboardLift.spare: venue
        keyboardLift.room: 240  // the message and the button
        TranslatableText { id: title; key: "recieved_offer_popup_title"; style: TextStyle.Title; align: Label.Center; wrap: false }
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft
            FramedAvatar { id: avatar }
            VerticalGroup {
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                EmojiExtendedText { id: party; style: TextStyle.Heading; wrap: false }
                TranslatableText { id: deed; key: "recieved_offer_player_info"; style: TextStyle.BodySoft }
            }
        }
        StyledPanel {
            id: venue
            radius: Radius.Card
            style: Style.BgLayer03
            components: HorizontalGroup { padding: 24; spacing: 30; align: Group.MiddleLeft }
            ListVenueIcon { id: hexagon }
            VerticalGroup {
                spacing: 6
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                ExtendedText { id: name; style: TextStyle.Heading; wrap: false }
                ExtendedText { id: place; style: TextStyle.SmallSoft; wrap: false }
            }
        }
        Node { id: waiting; height: 480; components: ListLoadingIndicator {} }
        VerticalGroup {
            id: filled
            active: false
            spacing: 30
            HorizontalGroup {
                spacing: 18
                align: Group.MiddleLeft
                TranslatableText { id: caption; key: "recieved_offer_sell_info"; style: TextStyle.BodySoft; wrap: false }
                ExtendedText { id: count; style: TextStyle.Heading; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
                TranslatableText { id: worth; key: "offer_value_label_key"; style: TextStyle.Body; align: Label.Right; wrap: false }
            }
            LostLevelWarning { id: lostLevel; active: false }
            VerticalGroup { id: more; spacing: 30 }
            TranslatableText { id: tax; active: false; key: "sellproperty_taxation_label"; style: TextStyle.SmallSoft; align: Label.Center }
        }
    }
}
