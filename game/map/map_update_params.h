#pragma once
#include "core/utils/coordinates.h"

#include <QVector3D>

namespace Game {

// How the map is seen after a change of the camera.
struct MapUpdateParams {
    Core::Coordinates Coords;  // its centre
    float Zoom = 0;
    QVector3D CameraRotation;  // pitch, yaw and roll in degrees
    bool Is3dEnabled = false;
    bool IsManual = false;  // the change came from a gesture
    bool IsLockedOnPosition = false;

    void SetCoords(const Core::Coordinates& coords) { Coords = coords; }
};

}  // namespace Game
