/*
 * Declares the interface through which the player's personalized offers are fetched, and the class
 * that does it over HTTP. The result is a task whose response carries Nominations as its content.
 */
#pragma once
#include "bank/offers/personalized_offer.h"
#include "core/services/service.h"
#include "engine/async/task.h"
#include "server/response/service_response.h"

namespace Bank {

// The virtual base leaves a class that combines several such interfaces with a single IService.
class IPersonalizedOffersService : public virtual Core::IService {
public:
    using NominationsResponse = Server::HttpResponseWithContent<Nominations>;

    // The player's offers, without those that the client has no template for.
    virtual Engine::Task<NominationsResponse> GetNominations(Engine::CancellationToken token) = 0;
};

class PersonalizedOffersService : public IPersonalizedOffersService {
public:
    PersonalizedOffersService();

    Engine::Task<NominationsResponse> GetNominations(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    // Set in the constructor; GetNominations appends its path and query to it.
    QString PERSONALIZED_OFFERS_URL;
};

}  // namespace Bank
