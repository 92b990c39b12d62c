import UI.Layouts
import Engine.Ui
import Platform
import Startup
import UI

// What lives beside all screens: the navigator, sounds, and what follows the program being left and paused.
Node {
    stretch: true
    components: [AdMediationStateReporter {}, AppFocusController {}, UISequence {}, UnkeptAccount {}]
    Sounds {}
    ScreensController { stretch: true }
    ScreenEdges {}
    OnScreenLog {}
}
