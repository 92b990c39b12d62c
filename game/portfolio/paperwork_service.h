#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "server/models/paperwork.h"
#include "server/response/service_response.h"

#include <QList>

namespace Game {

using Server::PaperworkInfo;  // the wait that follows a purchase

namespace PaperworkItems {

// The first item of the venue.
inline std::optional<PaperworkInfo> itemOf(const std::optional<QList<PaperworkInfo>>& list, const QString& venueID)
{
    for (const auto& item : list.value_or(QList<PaperworkInfo>())) {
        if (item.VenueID == venueID)
            return item;
    }
    return std::nullopt;
}
}  // namespace PaperworkItems

class IPaperworkService : public virtual Core::IService {
public:
    using ListResponse = Server::HttpResponseWithContent<QList<PaperworkInfo>>;

    // All of the player's paperwork that is running.
    virtual Engine::Task<ListResponse> GetPaperworkList(Engine::CancellationToken ct) = 0;
};

}  // namespace Game
