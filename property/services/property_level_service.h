/*
 * Declares the service that reads a venue's level; its one piece of state is the base address, set
 * on construction.
 */
#pragma once
#include "game/property/property_level_service.h"

namespace Property {

class PropertyLevelService : public Game::IPropertyLevelService {
public:
    PropertyLevelService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Task<LevelResponse> GetPropertyLevel(QString venueID, Engine::CancellationToken token) override;

private:
    QString PROPERTY_LEVEL_URL;
};

}  // namespace Property
