#pragma once
#include "game/property/property_level_service.h"

namespace Services {

class PropertyLevelService : public IPropertyLevelService {
public:
    PropertyLevelService();
    void HookIntoEvents(Game&) override {}

    Engine::Task<LevelResponse> GetPropertyLevel(QString venueID, Engine::CancellationToken token) override;

private:
    QString PROPERTY_LEVEL_URL;
};

}  // namespace Services
