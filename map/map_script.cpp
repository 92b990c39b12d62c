#include "map/map_script.h"

#include "core/utils/coordinates.h"
#include "engine/map/map_view.h"
#include "engine/object/scene.h"
#include "engine/script/script_facts.h"

namespace {

// expect map LATITUDE LONGITUDE: its centre lies there, within a few steps.
Engine::ScriptFacts::Answer isMapAt(const QStringList& words)
{
    constexpr double NEAR_METRES = 5;
    const auto* const map = Engine::Scene::instance().find<Engine::MapView>();
    if (!map || !map->isInitialized())
        return {false, QStringLiteral("there is no map")};
    const Models::GPS::Coordinates centre(map->centre()), wanted(words.value(0).toDouble(), words.value(1).toDouble());
    return {Utils::Extensions::CoordinatesExtensions::DistanceCoordinates(centre, wanted) < NEAR_METRES,
            QString::asprintf("the map is at %.5f %.5f", centre.Latitude, centre.Longitude)};
}

}  // namespace

void addMapToScripts() { Engine::ScriptFacts::instance().addFact(QStringLiteral("map"), &isMapAt); }
