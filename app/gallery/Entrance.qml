import Gallery
import UI

EntranceScreen {
    StyledPanel { stretch: true; style: Style.DarkBox }
}
