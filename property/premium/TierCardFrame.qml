import Property.Layouts
import Core
import Engine.Ui

// A CardFrame in the colours of a premium tier.
CardFrame {
    property alias topHeader: header
    property alias backgroundGradient: gradient

    // The crown of the artwork stands where the handle would be.
    handle.active: false
    glow.fillMethod: Image.Vertical
    glow.fillAmount: 0
    beamArt: Image { stretch: true; catchesPointers: false; components: RuntimeTextureBundleLoader { id: header } }
    gradientArt: Image { stretch: true; rotation: 180; catchesPointers: false; components: RuntimeTextureBundleLoader { id: gradient } }
}
