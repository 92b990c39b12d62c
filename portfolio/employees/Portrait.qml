import Core
import Engine.Ui
import Portfolio

EmployeePortrait {
    loader: person
    backgroundLoader: room

    Image { stretch: true; keepAspect: true; catchesPointers: false; components: RuntimeTextureBundleLoader { id: room } }
    Image { stretch: true; keepAspect: true; catchesPointers: false; components: RuntimeTextureBundleLoader { id: person } }
}
