import Engine.Ui
import Startup
import UI

RemoteConfigAppHealthCheckScreen {
    message: message

    StyledPanel { stretch: true; style: Style.DarkBox }
    VerticalGroup {
        anchorMin: "0,0.3"
        anchorMax: "1,0.7"
        offsetMin: "96,0"
        offsetMax: "-96,0"
        spacing: 48
        align: Group.MiddleCenter
        StyledIcon { glyph: "clock-alert"; style: Style.BundleBadge; components: LayoutElement { preferredHeight: 240 } }
        TranslatableText { id: message; key: "health_check_text"; style: TextStyle.HeadingOnDark; align: Label.Center }
    }
}
