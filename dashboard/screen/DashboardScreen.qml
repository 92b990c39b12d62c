import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

DashboardScreenCanvas {
    topBarDrawer: bar.drawer
    tabsGroup: tabs

    StyledPanel {
        stretch: true
        style: Style.Page

        StyledPanel {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-240"
            offsetMax: "0,0"
            style: Style.Header
            radiusBottomLeft: Radius.Sheet
            radiusBottomRight: Radius.Sheet
        }
        Node {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-156"

            TabPages {
                id: tabs
                tabsList: [
                    TabEntry {
                        tabButton: IconTabButton { objectName: "profileTab"; glyph: "home" }
                        content: HomeTab {}
                    },
                    TabEntry {
                        tabButton: IconTabButton { objectName: "skillsTab"; glyph: "school" }
                        content: SkillsTab {}
                    },
                    TabEntry {
                        tabButton: IconTabButton { objectName: "achievementsTab"; glyph: "trophy" }
                        content: AchievementsTab {}
                    },
                    TabEntry {
                        tabButton: ActivityTabButton { objectName: "activitiesTab" }
                        content: ActivityTab {}
                    },
                    TabEntry {
                        tabButton: IconTabButton { objectName: "settingsTab"; glyph: "settings" }
                        content: SettingsTab {}
                    }
                ]
            }
        }
    }
    TopBar { id: bar }
}
