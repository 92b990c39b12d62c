#pragma once
#include "core/services/service.h"
#include "game/map/map_update_params.h"
#include "game/map/marker_view.h"

#include <optional>
#include <vector>

namespace Game {

// The one road to the map: its camera, its markers, the pins of player and agent, and the agent's route. Before the
// first Initialize the streams can be listened to; everything else logs "Map not initialized!" and does nothing.
class IMapService : public virtual Core::IService {
public:
    using Coordinates = Core::Coordinates;
    using MarkerKind = bool (*)(const IMapMarker&);

    // Makes the map, once; later calls show it again where it was.
    virtual void Initialize(const Coordinates& coordinates) = 0;
    // The pins follow the position and the agent until the bag is cleared.
    virtual void SetupPositionMarkersUpdating(Engine::Bag& disposables) = 0;
    // Hides the map.
    virtual void Destroy() = 0;

    // --- The camera flies to where it is sent. A lock holds from zoom 17.5 on.
    virtual void SetLocationZoomRotation(const std::optional<Coordinates>& coords, float zoom,
                                         const QVector3D& rotation, bool shouldLockOnLocation) = 0;
    // Keeps the lock as it is.
    virtual void CenterOnProperty(const Coordinates& coordinates, bool shouldResetRotation) = 0;
    virtual void CenterAndLockOnPoint(const Coordinates& coordinates, bool shouldResetRotation) = 0;
    // Both move the agent service's focus, and the camera follows until its lock is lost.
    virtual void CenterOnPlayer(bool shouldResetRotation) = 0;
    virtual void CenterOnAgent(bool shouldResetRotation) = 0;
    virtual void SetLockOnCurrentPosition(bool isLock) = 0;
    virtual void SwitchTo2DMode() = 0;
    virtual void ResetRotation() = 0;

    // --- Markers. Spawning replaces all markers whose model is a T.
    template <class T>
    std::vector<IMarker*> SpawnMarkers(const std::vector<std::shared_ptr<T>>& markers)
    {
        return replaceMarkers(&isKind<T>, {markers.begin(), markers.end()});
    }
    template <class T>
    void ClearMarkers()
    {
        replaceMarkers(&isKind<T>, {});
    }
    // Those whose view is a T.
    template <class T>
    std::vector<T*> GetMarkers() const
    {
        std::vector<T*> found;
        for (IMarker* const marker : activeMarkers()) {
            if (T* const view = dynamic_cast<T*>(marker))
                found.push_back(view);
        }
        return found;
    }
    virtual void ClearAllMarkers() = 0;
    virtual bool AreMarkersClickable() const = 0;
    virtual void SetMarkersClickable(bool areClickable) = 0;

    virtual void SetAgentPath(const Coordinates& origin, const Coordinates& destination) = 0;
    virtual void HideAgentPath() = 0;

    // --- Each of these has value(), and tells it at once to who subscribes; nothing while there is none.
    virtual const Engine::Remembering<std::optional<MapUpdateParams>>& OnMapUpdated() const = 0;
    virtual const Engine::Remembering<std::optional<Coordinates>>& PlayerCoords() const = 0;
    virtual const Engine::Remembering<std::optional<Coordinates>>& AgentCoords() const = 0;
    virtual const Engine::Remembering<IPositionMarker*>& PlayerPositionMarker() const = 0;
    virtual const Engine::Remembering<IPositionMarker*>& AgentPositionMarker() const = 0;

    virtual Engine::Stream<bool> OnMapCenteredOnPlayer() const = 0;
    virtual Engine::Stream<Coordinates> OnMapTapped() const = 0;

protected:
    virtual std::vector<IMarker*> replaceMarkers(MarkerKind kind, const std::vector<MapMarkerPtr>& markers) = 0;
    virtual std::vector<IMarker*> activeMarkers() const = 0;

private:
    template <class T>
    static bool isKind(const IMapMarker& marker)
    {
        return dynamic_cast<const T*>(&marker) != nullptr;
    }
};

}  // namespace Game
