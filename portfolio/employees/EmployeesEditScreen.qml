import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

EmployeesEditScreenCanvas {
    jobsParent: rows
    employeesInfo: info
    closeScreenButton: back
    loader: waiting
    loadFailed: failed
    employeeElement: EmployeeRow {}

    StyledPanel {
        stretch: true
        style: Style.Page
        components: VerticalGroup {}

        StyledPanel {
            style: Style.Header
            radiusBottomLeft: Radius.Sheet
            radiusBottomRight: Radius.Sheet
            components: VerticalGroup { padding: 48; paddingTop: 60; spacing: 36 }

            HorizontalGroup {
                spacing: 36
                align: Group.MiddleLeft

                RoundButton { id: back; glyph: "arrow-left" }
                TranslatableText { key: "employees_screen_title"; style: TextStyle.HeadingOnDark; textSize: Style.Large; wrap: false }
            }
            TranslatableText { key: "employees_screen_info"; style: TextStyle.BodyOnDark }
            EmployeesInfo {
                id: info
                impactCalculationSlider: bar
                currentHoursCalculationsText: hours
                components: VerticalGroup { spacing: 18 }

                HorizontalGroup {
                    align: Group.MiddleLeft

                    TranslatableText {
                        key: "offline_income"
                        style: TextStyle.HeadingOnDark
                        wrap: false
                        components: LayoutElement { flexibleWidth: 1 }
                    }
                    TranslatableText { id: hours; style: TextStyle.Figure; textColor: Style.LightNeutral; wrap: false }
                }
                ProgressBar { id: bar; height: 36 }
            }
        }
        CustomScrollRect {
            horizontal: false
            content: rows
            components: [LayoutElement { flexibleHeight: 1 }, ListLoadingIndicator { id: waiting }]

            VerticalGroup {
                id: rows
                anchorMin: "0,1"
                anchorMax: "1,1"
                pivot: "0.5,1"
                fitHeight: true
                padding: 36
                paddingBottom: 204
                spacing: 24
            }
            LoadFailed { id: failed }
        }
    }
}
