#pragma once
#include "core/utils/coordinates.h"

#include <QVector3D>

namespace Services {

// How the map is seen after a change of the camera.
struct MapUpdateParams {
    Models::GPS::Coordinates Coords;  // its centre
    float Zoom = 0;
    QVector3D CameraRotation;  // pitch, yaw and roll in degrees
    bool Is3dEnabled = false;
    bool IsManual = false;  // the change came from a gesture
    bool IsLockedOnPosition = false;

    void SetCoords(const Models::GPS::Coordinates& coords) { Coords = coords; }
};

}  // namespace Services
