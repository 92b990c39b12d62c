import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

SupportFlyout {
    historyButton: history
    ticketsParent: tickets
    emptyNote: nothing
    ticketTemplate: SupportTicketRow {}
    components: FlyoutAudioListener {}

    LowSheet {
        panel.offsetMax: "0,1400"

        TranslatableText { key: "support_flyout_title"; style: TextStyle.Title }
        SheetList {
            content: tickets
            components: LayoutElement { flexibleHeight: 1 }
            NothingHere { id: nothing; glyph: "headset"; titleKey: "support_empty_title"; textKey: "support_empty_text" }
            VerticalGroup { id: tickets; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; fitHeight: true; paddingTop: 18; spacing: 24 }
        }
        SecondaryButton { id: history; key: "support_history" }
    }
}
