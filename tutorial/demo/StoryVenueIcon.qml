import UI.Layouts
import Tutorial

TutorialMapMarker {
    collectionImage: layers.collection
    categoryImage: layers.category
    starsImage: layers.stars
    levelImage: layers.level
    levelText: layers.levelText
    VenueIconLayers { id: layers }
}
