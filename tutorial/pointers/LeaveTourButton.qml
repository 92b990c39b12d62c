import Tutorial.Layouts
import Engine.Ui

// Sits on the upper edge of a GuideCard, where it hides nothing that the guide speaks of.
SkipButton {
    offsetMin: "-348,-24"
    offsetMax: "-36,72"
    components: LayoutElement { ignoreLayout: true }
}
