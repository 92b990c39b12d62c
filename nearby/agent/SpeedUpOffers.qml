import Nearby.Layouts
import UI.Layouts
import Engine.Ui
import UI

// The card of both speed-up panels: the time left, and the two ways to shorten it.
StyledPanel {
    property alias time: left
    property alias saving: saved
    property alias advert: video
    property alias finish: pay
    property alias price: pay.caption

    radius: Radius.Sheet
    style: Style.BgLayer01
    shadow: 36
    shadowDrop: 8
    components: VerticalGroup { padding: 42; spacing: 30 }

    HorizontalGroup {
        spacing: 30
        align: Group.MiddleLeft
        AgentBadge { width: 132; height: 132 }
        VerticalGroup {
            components: LayoutElement { flexibleWidth: 1 }
            TranslatableText { key: "agent_speed_up_title"; style: TextStyle.BodySoft; wrap: false }
            ExtendedText { id: left; style: TextStyle.Figure; tabularDigits: true; wrap: false }
        }
    }
    StyledPanel { height: 3; style: Style.LabelBackground }
    HorizontalGroup {
        spacing: 24
        align: Group.MiddleLeft
        TranslatableText {
            key: "agent_speed_up_finish"
            style: TextStyle.BodyBold
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
        }
        BigButton { id: pay; width: 360 }
    }
    HorizontalGroup {
        spacing: 24
        align: Group.MiddleLeft
        VerticalGroup {
            spacing: 6
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
            TranslatableText { key: "agent_speed_up_advert"; style: TextStyle.BodyBold }
            TranslatableText { id: saved; style: TextStyle.BodySoft; wrap: false }
        }
        AdvertButton { id: video; objectName: "watchAdvert"; width: 360 }
    }
}
