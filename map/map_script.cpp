#include "map/map_script.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/script/script_facts.h"
#include "engine/text/enum_names.h"
#include "game/map/map_service.h"
#include "map/ar/ar_scene.h"
#include "map/ar/support_checker.h"
#include "map/markers/building_marker.h"
#include "map/opening/begin_sequence.h"
#include "ui/navigation/screens_controller.h"

namespace Map {

using Engine::Scene;
using Engine::ScriptFacts;

namespace {

Game::IMapService* shownMap()
{
    auto* const map = Core::GameSession::Game ? Core::GameSession::Game->FindService<Game::IMapService>() : nullptr;
    return map && map->OnMapUpdated().value() ? map : nullptr;
}

// expect map LATITUDE LONGITUDE: its centre lies there, within a few steps.
// expect map zoom 17.5, expect map yaw 30, expect map locked, expect map free, expect map model
ScriptFacts::Answer isMapAs(const QStringList& words)
{
    constexpr double NEAR_METRES = 5, NEAR_ZOOM = 0.05, NEAR_DEGREES = 2;
    const Game::IMapService* const map = shownMap();
    if (!map)
        return {false, QStringLiteral("there is no map")};
    const Game::MapUpdateParams view = *map->OnMapUpdated().value();
    const QString what = words.value(0);
    const double number = words.value(1).toDouble();
    bool holds = false;
    if (what == u"zoom")
        holds = std::abs(view.Zoom - number) < NEAR_ZOOM;
    else if (what == u"yaw")
        holds = std::abs(std::remainder(view.CameraRotation.y() - number, 360)) < NEAR_DEGREES;
    else if (what == u"locked" || what == u"free")
        holds = view.IsLockedOnPosition == (what == u"locked");
    else if (what == u"model")
        holds = std::ranges::any_of(map->GetMarkers<BuildingMarker>(), &BuildingMarker::IsModelShown);
    else
        holds = Core::distanceCoordinates(view.Coords, {what.toDouble(), number}) < NEAR_METRES;
    return {holds, QString::asprintf("the map is at %.5f %.5f, zoom %.2f, yaw %.0f, %s", view.Coords.Latitude,
                                     view.Coords.Longitude, double(view.Zoom), double(view.CameraRotation.y()),
                                     view.IsLockedOnPosition ? "locked" : "free")};
}

// wait marker NAME: the map has one of that name, or for the venue of that name; on the screen or not.
Marker* markerNamed(const QString& name)
{
    const Game::IMapService* const map = shownMap();
    for (Marker* const marker : map ? map->GetMarkers<Marker>() : std::vector<Marker*>()) {
        if (marker->name() == name || marker->property("text") == name)
            return marker;
    }
    return nullptr;
}

ScriptFacts::Answer hasMarker(const QStringList& words)
{
    QStringList names;
    if (const Game::IMapService* const map = shownMap()) {
        for (const Marker* const marker : map->GetMarkers<Marker>())
            names += marker->name() + u' ' + marker->property("text").toString();
    }
    return {markerNamed(words.value(0)) != nullptr, QStringLiteral("markers: ") + names.join(QStringLiteral(", "))};
}

// open marker NAME: what a tap on it does, wherever it stands.
QString openMarker(const QStringList& words)
{
    const Marker* const marker = markerNamed(words.value(0));
    if (!marker)
        return hasMarker(words).found;
    const Game::MapMarkerPtr model = marker->Payload().Marker;
    model->OnClick();
    return {};
}

bool isOpeningOver()
{
    const auto* const sequence = Scene::instance().find<BeginSequence>();
    return sequence && !sequence->IsRunning();
}

Engine::Task<> closeOpeningPopups()
{
    while (UI::ScreensController::Instance() && !isOpeningOver()) {
        if (const UI::PopupReference popup = UI::ScreensController::Instance()->CurrentPopupReference())
            popup->Close();
        co_await Engine::nextFrame();
    }
}

// device heading YAW PITCH
QString orderHeading(const QStringList& words)
{
    auto* const scene = Scene::instance().find<VenueMarkerSpawner>();
    if (!scene || words.size() != 2)
        return QStringLiteral("in the AR view, say yaw and pitch in degrees");
    scene->SetHeading(words[0].toFloat(), words[1].toFloat());
    return {};
}

// device ar NeedsInstall
QString orderArState(const QStringList& words)
{
    const auto state = Engine::enumValue<State>(words.value(0));
    if (!state)
        return QStringLiteral("say Unsupported, NeedsInstall or Ready");
    Engine::AugmentedReality::state() = *state;
    return {};
}

}  // namespace

void addMapToScripts()
{
    ScriptFacts& script = ScriptFacts::instance();
    script.addFact(QStringLiteral("map"), &isMapAs);
    script.addFact(QStringLiteral("marker"), &hasMarker);
    script.addOrder(QStringLiteral("open marker"), &openMarker);
    // `open map undisturbed`, then `wait greeted`: closes each popup that greets the player on the map, as soon as it
    // comes.
    script.addOrder(QStringLiteral("open map undisturbed"), [](const QStringList&) {
        closeOpeningPopups();
        return QString();
    });
    script.addFact(QStringLiteral("greeted"), [](const QStringList&) {
        return ScriptFacts::Answer{isOpeningOver(), QStringLiteral("the opening popups go on")};
    });
    script.addOrder(QStringLiteral("device heading"), &orderHeading);
    script.addOrder(QStringLiteral("device ar"), &orderArState);
}

}  // namespace Map
