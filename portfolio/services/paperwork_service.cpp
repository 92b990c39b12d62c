/*
 * Fetches the list of paperwork from the backend, at an address that is fixed at construction.
 * Nothing is kept in this class, so each call makes a request of its own.
 */
#include "portfolio/services/paperwork_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "server/models/paperwork.h"

namespace Portfolio {
namespace {

// A missing body counts as a failed conversion and not as an empty list, so that the two can be
// told apart.
std::optional<QList<Game::PaperworkInfo>> ToPaperworkList(const std::optional<QList<Server::PaperworkInfo>>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Cannont convert from Server.Models.Paperwork.PaperworkList server model to "
                                        "game model due to argument being nulll");
    return wire;
}

}  // namespace

PaperworkService::PaperworkService()
    : PAPERWORK_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PAPERWORK_URL))
{
}

Engine::Task<Game::IPaperworkService::ListResponse> PaperworkService::GetPaperworkList(Engine::CancellationToken ct)
{
    return Core::BackendCalls::get<ListResponse>(PAPERWORK_URL, ct, ToPaperworkList);
}

}  // namespace Portfolio
