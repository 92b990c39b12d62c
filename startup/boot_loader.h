#pragma once
#include "engine/object/layout_part.h"

namespace Startup {

// A light that runs along its bar.
class BundleLoadingContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, runner)
public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;

private:
    float time = 0;
};

// Shows that something goes on while the first artwork loads.
class BootLoader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Startup::BundleLoadingContent, loaderPrefab)
public:
    using Engine::Behaviour::Behaviour;
    void InitializeLoader() { loaderPrefab->setActive(true); }
    void DisableLoader() { loaderPrefab->destroy(); }
};

}  // namespace Startup
