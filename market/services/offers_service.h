/*
 * Holds two mirrors, one of the open offers and one of the rules for making them, each with its
 * own way to fetch. Offers and Rules stream them to readers, while the calls that answer an offer
 * share one path that also refreshes the list. The last seen date is a shared property that can be
 * swapped, and its changes are written to the settings.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/market/offers_service.h"

namespace Core {
class ISettingsService;
}

namespace Market {

class OffersService : public Game::IOffersService, public Engine::Owner {
public:
    OffersService();

    Engine::Stream<std::optional<OfferList>> Offers() const override { return offers; }
    // The reference belongs to the property held now; after SetLastSeenDate, one taken earlier
    // points to the former property.
    SeenDate& LastSeenDate() override { return *lastSeenDate; }
    void SetLastSeenDate(std::shared_ptr<SeenDate> property) override;
    Engine::Task<OffersResponse> GetOffers(Engine::CancellationToken token) override;
    Engine::Task<MakeResponse> MakeOffer(QString sellerId, QString venueId, qint64 sharesAmount,
                                         Engine::BigInteger price, Engine::CancellationToken token) override;
    Engine::Task<AcceptResponse> AcceptOffer(QString offerId, Engine::CancellationToken token) override;
    Engine::Task<RejectResponse> RejectOffer(QString offerId, Engine::CancellationToken token) override;
    Engine::Task<CounterResponse> CounterOffer(QString offerId, Engine::BigInteger counterPrice,
                                               Engine::CancellationToken token) override;
    Engine::Stream<Game::Offers::PropertyOffers> Rules() const override { return rules; }
    void HookIntoEvents(Core::ServiceRegistry& game) override;

private:
    using RulesResponse = Server::HttpResponseWithContent<Game::Offers::PropertyOffers>;
    Engine::Task<RulesResponse> fetchRules();
    // Only fetches and completes a list; storing it and comparing it with the old one is left to
    // GetOffers.
    Engine::Task<OffersResponse> fetchOffers(Engine::CancellationToken token);
    Engine::Task<OfferList> addLevels(OfferList list, QStringList venueIds);
    static Engine::Task<> tellLater(Engine::Task<OfferList> withLevels, std::function<void(const OfferList&)> tell);
    QString addressOf(const QString& offerId, const char* answer) const;
    // A new list follows every answer; nobody waits for it.
    template <class Response>
    Engine::Task<Response> thenRefresh(QString offerId, Engine::Task<Response> answer);

    QString OFFERS_URL;
    // Not owned, and null until HookIntoEvents has run.
    Core::ISettingsService* settings = nullptr;
    Core::BackendCalls::Mirror<std::optional<OfferList>> offers{&IOffersService::GetOffers, Game::Holds::Offers};
    Core::BackendCalls::Mirror<Game::Offers::PropertyOffers> rules{[this] { return fetchRules(); },
                                                                   Game::Holds::Offers};
    // Filled at the first fetch of the rules and kept as a member, so the subscription outlasts
    // that call.
    Engine::Slot followedRules;
    // Starts with a default date, so that LastSeenDate has something to refer to before
    // HookIntoEvents.
    std::shared_ptr<SeenDate> lastSeenDate = std::make_shared<SeenDate>(Engine::DateTime());
    Engine::Slot writeBack;
};

}  // namespace Market
