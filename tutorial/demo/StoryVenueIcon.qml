import Tutorial
import UI.Layouts

TutorialMapMarker {
    collectionImage: layers.collection
    categoryImage: layers.category
    starsImage: layers.stars
    levelImage: layers.level
    levelText: layers.levelText
    VenueIconLayers { id: layers }
}
