import UI.Layouts
import UI

// A venue in a list or on a card.
VenueIcon {
    width: 150
    height: 165
    collectionImage: layers.collection
    categoryImage: layers.category
    starsImage: layers.stars
    levelImage: layers.level
    topLeftImage: layers.topLeft
    levelText: layers.levelText
    VenueIconLayers { id: layers }
}
