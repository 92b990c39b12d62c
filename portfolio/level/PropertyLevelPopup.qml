import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

PropertyLevelPopup {
    exitButton: frame.closeButton
    baseInfo: head
    venueName: title
    levelContent: section

    PopupFrame {
        id: frame

        BaseInfo {
            id: head
            venueIcon: icon
            venueAdressText: place
            components: HorizontalGroup { spacing: 30; align: Group.MiddleLeft }

            ListVenueIcon { id: icon }
            VerticalGroup {
                spacing: 6
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                ExtendedText { id: title; style: TextStyle.Title; wrap: false }
                ExtendedText { id: place; style: TextStyle.BodySoft; wrap: false }
            }
        }
        LevelUpSection { id: section }
    }
}
