import UI.Layouts
import UI

// A premium venue or area in a list or on a card.
PremiumVenueIcon {
    width: 150
    height: 165
    collectionImage: inside.loader
    categoryImage: symbol.loader
    vignetteImage: vignette.loader
    frameImage: frame.loader
    IconLayer { id: inside; stretch: true }
    IconLayer { id: symbol; anchorMin: "0.27,0.31"; anchorMax: "0.73,0.73"; margin: 0 }
    IconLayer { id: vignette; stretch: true }
    IconLayer { id: frame; stretch: true }
}
