import Engine.Ui
import Nearby
import Nearby.Layouts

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
