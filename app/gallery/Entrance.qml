import Gallery
import UI
import UI.Layouts

EntranceScreen {
    StyledPanel { stretch: true; style: Style.DarkBox }
}
