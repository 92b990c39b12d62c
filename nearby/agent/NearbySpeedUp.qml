import Nearby.Layouts
import Engine.Ui
import Nearby

NearbuyAgentRelocationSpeedUp {
    objectName: "nearbySpeedUp"
    adSpeedUpButton: offers.advert
    coinFinish: offers.finish
    adsSpeedUpText: offers.saving
    coinsFinishText: offers.price
    travelTimeText: offers.time
    components: VerticalGroup { fitHeight: true }

    SpeedUpOffers { id: offers }
}
