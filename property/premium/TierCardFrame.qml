import Core
import Engine.Ui
import Property.Layouts

// A CardFrame in the colours of a premium tier.
CardFrame {
    property alias topHeader: header
    property alias backgroundGradient: gradient

    glow.colorTop: "transparent"
    beamArt: Image { stretch: true; catchesPointers: false; components: RuntimeTextureBundleLoader { id: header } }
    gradientArt: Image { stretch: true; rotation: 180; catchesPointers: false; components: RuntimeTextureBundleLoader { id: gradient } }
}
