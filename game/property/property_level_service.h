#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/property/property_level.h"
#include "server/response/service_response.h"

namespace Game {

// A venue's level, its running construction and what the next level brings.
class IPropertyLevelService : public virtual Core::IService {
public:
    using LevelResponse = Server::HttpResponseWithContent<PropertyLevelInfo>;

    virtual Engine::Task<LevelResponse> GetPropertyLevel(QString venueID, Engine::CancellationToken token) = 0;
};

}  // namespace Game
