#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/property/property_level.h"
#include "server/response/service_response.h"

namespace Services {

// A venue's level, its running construction and what the next level brings.
class IPropertyLevelService : public virtual IService {
public:
    using LevelResponse = HttpResponseWithContent<Models::PropertyLevel::PropertyLevelInfo>;

    virtual Engine::Task<LevelResponse> GetPropertyLevel(QString venueID, Engine::CancellationToken token) = 0;
};

}  // namespace Services
