#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/portfolio/paperwork_info.h"
#include "server/response/service_response.h"

#include <QList>

namespace Services {

namespace Paperwork {

// The first item of the venue.
inline std::optional<Models::Paperwork::PaperworkInfo>
itemOf(const std::optional<QList<Models::Paperwork::PaperworkInfo>>& list, const QString& venueID)
{
    for (const auto& item : list.value_or(QList<Models::Paperwork::PaperworkInfo>())) {
        if (item.VenueID == venueID)
            return item;
    }
    return std::nullopt;
}
}  // namespace Paperwork

class IPaperworkService : public virtual IService {
public:
    using ListResponse = HttpResponseWithContent<QList<Models::Paperwork::PaperworkInfo>>;

    // All of the player's paperwork that is running.
    virtual Engine::Task<ListResponse> GetPaperworkList(Engine::CancellationToken ct) = 0;
};

}  // namespace Services
