import UI.Layouts
import UI

// A premium venue or area on the map.
PremiumVenueIconSpriteRenderer {
    width: 150
    height: 165
    collectionImage: inside.loader
    flagIcon: marker.loader
    categoryIcon: symbol.loader
    vignetteImage: vignette.loader
    frameImage: frame.loader
    noSharesLabel: tag.none
    sharesLabel: tag.some
    sharesText: tag.text
    IconLayer { id: inside; stretch: true }
    IconLayer { id: marker; stretch: true }
    IconLayer { id: symbol; anchorMin: "0.27,0.31"; anchorMax: "0.73,0.73"; margin: 0 }
    IconLayer { id: vignette; stretch: true }
    IconLayer { id: frame; stretch: true }
    SharesTag { id: tag }
}
