#pragma once
#include "core/services/service.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "engine/text/big_integer.h"
#include "game/market/offer.h"
#include "server/response/service_response.h"

namespace Game {

// Offers for shares, made by the player and to the player. After an answer to one, a new list follows on Offers().
class IOffersService : public virtual Core::IService {
public:
    using OfferList = QList<Game::Offers::Offer>;
    using SeenDate = Engine::Property<Engine::DateTime>;
    using OffersResponse = Server::HttpResponseWithContent<OfferList>;
    using MakeResponse = Server::HttpResponseWithContent<Game::Offers::Offer>;
    using AcceptResponse = Server::HttpResponse<>;
    using RejectResponse = Server::HttpResponse<>;
    using CounterResponse = Server::HttpResponseWithContent<Game::Offers::Offer>;

    // Every list that was fetched without an error, the last one at once. Absent for an answer without a list.
    virtual Engine::Stream<std::optional<OfferList>> Offers() const = 0;
    // Offers that are active beyond it count as new; the minimum while none was seen. Every value is saved.
    virtual SeenDate& LastSeenDate() = 0;
    virtual void SetLastSeenDate(std::shared_ptr<SeenDate> property) = 0;

    // With the levels of their venues, where these can be had.
    virtual Engine::Task<OffersResponse> GetOffers(Engine::CancellationToken token) = 0;
    virtual Engine::Task<MakeResponse> MakeOffer(QString sellerId, QString venueId, qint64 sharesAmount,
                                                 Engine::BigInteger price, Engine::CancellationToken token) = 0;
    virtual Engine::Task<AcceptResponse> AcceptOffer(QString offerId, Engine::CancellationToken token) = 0;
    virtual Engine::Task<RejectResponse> RejectOffer(QString offerId, Engine::CancellationToken token) = 0;
    virtual Engine::Task<CounterResponse> CounterOffer(QString offerId, Engine::BigInteger counterPrice,
                                                       Engine::CancellationToken token) = 0;
    // What offers cost, and who may make them. They hold for the session.
    virtual Engine::Stream<Game::Offers::PropertyOffers> Rules() const = 0;
};

}  // namespace Game
