import Map.Layouts
import Engine.Ui
import Startup
import UI

// The first scene: the boot object under the splash, which stays until the screens are there.
Canvas {
    order: -100
    components: WholeWindow {}

    ObjectPools {}
    Bootstrap {
        stretch: true
        screensControllerScenePath: "Startup/Layouts/ScreensScene.qml"
        bootLoader: loader
        splashCanvas: splash
        relaunchNotice: notice
        components: GameInitializer {}

        Splash { id: splash }
        BootLoader {
            id: loader
            loaderPrefab: progress
            stretch: true
            BundleLoadingContent {
                id: progress
                active: false
                runner: splash.runner
            }
        }
        StyledPanel {
            id: notice
            active: false
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            sizeDelta: "900x240"
            anchoredPosition: "0,420"
            radius: Radius.Sheet
            style: Style.BgLayer01
            TranslatableText {
                stretch: true
                margin: 48
                key: "relaunch_text"
                style: TextStyle.Body
                align: Label.Center
                verticalAlign: Label.Middle
            }
        }
    }
}
