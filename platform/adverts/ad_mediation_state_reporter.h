#pragma once
#include "engine/object/behaviour.h"
#include "platform/adverts/ad_mediation_service.h"

namespace Platform {

// Tells the adverts when the program is paused.
class AdMediationStateReporter : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
public:
    using Engine::Behaviour::Behaviour;

protected:
    void onPauseChanged(bool paused) override { AdMediationService::SetPaused(paused); }
};

}  // namespace Platform
