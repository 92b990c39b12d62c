import Gallery.Layouts
import UI.Layouts
import Gallery

Page {
    Card {
        title: "Venues in lists"
        IconGrid { icon: ListVenueIcon {} }
    }
    Card {
        title: "Premium venues and areas"
        IconGrid { icon: ListPremiumIcon {} }
    }
    Card {
        title: "On the map"
        IconGrid { most: 5; spacing: "36x72"; paddingBottom: 48; icon: MapVenueIcon {} }
        IconGrid { spacing: "36x72"; paddingBottom: 48; icon: MapPremiumIcon {} }
    }
}
