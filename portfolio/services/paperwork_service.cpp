#include "portfolio/services/paperwork_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "server/models/paperwork.h"

namespace Services {
namespace {

std::optional<QList<Models::Paperwork::PaperworkInfo>>
ToPaperworkList(const std::optional<QList<Server::Models::Paperwork::PaperworkInfo>>& wire)
{
    if (!wire)
        return Conversion::failed("Cannont convert from Server.Models.Paperwork.PaperworkList server model to "
                                  "game model due to argument being nulll");
    QList<Models::Paperwork::PaperworkInfo> list;
    for (const auto& item : *wire)
        list.append({item.VenueId, item.Since, item.Until, item.Length, item.TimeToEnd, item.FinishCost});
    return list;
}

}  // namespace

PaperworkService::PaperworkService()
    : PAPERWORK_URL(BackendCalls::address(&Config::ServerConnectionConfig::PAPERWORK_URL))
{
}

Engine::Task<IPaperworkService::ListResponse> PaperworkService::GetPaperworkList(Engine::CancellationToken ct)
{
    return BackendCalls::get<ListResponse>(PAPERWORK_URL, ct, ToPaperworkList);
}

}  // namespace Services
