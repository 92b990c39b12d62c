import UI.Layouts
import UI

// A venue on the map.
VenueIconSpriteRenderer {
    width: 150
    height: 165
    collectionImage: layers.collection
    categoryImage: layers.category
    starsImage: layers.stars
    levelImage: layers.level
    topLeftImage: layers.topLeft
    levelText: layers.levelText
    noSharesLabel: tag.none
    sharesText: tag.text
    sharesTag: tag
    VenueIconLayers { id: layers }
    SharesTag { id: tag }
}
