import Core
import Engine.Ui

// One picture of an icon, hidden until it has a sprite.
Image {
    property alias loader: loader

    active: false
    keepAspect: true
    catchesPointers: false
    components: RuntimeTextureBundleLoader { id: loader }
}
