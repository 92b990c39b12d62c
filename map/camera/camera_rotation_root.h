#pragma once
#include "engine/map/camera.h"

namespace Map {

// The rig that holds the camera above the world's origin. It only turns and tilts: a pan moves the map instead.
class CameraRotationRoot {
public:
    struct Config {
        QVector3D rootEulerRotation{90, 0, 0};  // looking straight down
        QVector3D cameraLocalPosition{0, 0, -600};
        float cameraFOV = 40;
    };

    CameraRotationRoot() = default;
    CameraRotationRoot(const CameraRotationRoot&) = delete;
    CameraRotationRoot& operator=(const CameraRotationRoot&) = delete;

    // The camera must not outlive the rig.
    void Init(Engine::Camera& camera, const Config& wanted)
    {
        config = wanted;
        root.setLocalEuler(config.rootEulerRotation);
        camera.transform.setParent(&pitchRotationRoot);
        camera.transform.setLocalPosition(config.cameraLocalPosition);
        camera.transform.setLocalEuler({});
        camera.setFieldOfView(config.cameraFOV);
    }

    // Degrees below the horizon.
    float PitchRotationAngle() const { return pitchRotationRoot.localEuler().x() + config.rootEulerRotation.x(); }
    void SetPitchRotationAngle(float degrees)
    {
        pitchRotationRoot.setLocalEuler({degrees - config.rootEulerRotation.x(), 0, 0});
    }

    // Degrees clockwise from the north, 0 to 360.
    float Yaw() const { return root.localEuler().y(); }
    void SetYaw(float degrees) { root.turnAboutUp(degrees - Yaw()); }
    float Distance() const { return config.cameraLocalPosition.length(); }

private:
    Config config;
    Engine::WorldTransform root;
    Engine::WorldTransform pitchRotationRoot{&root};
};

}  // namespace Map
