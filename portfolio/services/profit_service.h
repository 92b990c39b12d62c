/*
 * Holds what the client knows about rent in four mirrors and hands each out as a stream. A mirror
 * is built from the question that fetches its value anew and from the kinds of change that concern
 * it. The requests of the class fill the mirrors, so a screen that only follows a stream also sees
 * what another one has asked for. Beside them stands the time of a doubled collection whose
 * outcome is open.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/portfolio/profit_service.h"

namespace Portfolio {

class ProfitService : public Game::IProfitService, public Engine::Owner {
public:
    ProfitService();
    void HookIntoEvents(Core::ServiceRegistry& game) override;

    Engine::Stream<QList<Game::Profit::Employee>> EmployeesModel() const override { return employees; }
    Engine::Stream<Game::Profit::RentAvailableToCollect> AvailableRentToCollect() const override { return rent; }
    Engine::Stream<Offer> Recovery() const override { return recovery; }
    Engine::Stream<Game::Profit::RentCollectionDate> NextCollection() const override { return nextCollection; }

    Engine::Task<RentResponse> GetRent(Engine::CancellationToken ct) override;
    Engine::Task<CollectResponse> PostRentCollect(Engine::CancellationToken ct) override;
    Engine::Task<ExtensionsResponse> GetRentExtensions(Engine::CancellationToken ct) override;
    Engine::Task<CashRecoveryResponse> GetCashRecovery(Engine::CancellationToken ct) override;
    Engine::Task<RecoverResponse> PostCashRecovery(qint64 cash, qint64 coins, Engine::CancellationToken ct) override;
    Engine::Task<CollectionDateResponse> GetRentCollectionDate(QString playerID, Engine::CancellationToken ct) override;
    Engine::Task<BuyEstimationResponse> GetBuyEstimation(QString venueID, Engine::CancellationToken ct) override;
    Engine::Task<EstimateResponse> GetDailyEstimations(QString venueID, Engine::CancellationToken ct) override;

private:
    QString PROFIT_URL;
    Core::BackendCalls::Mirror<QList<Game::Profit::Employee>> employees{&IProfitService::GetRentExtensions,
                                                                        Game::Holds::Rent};
    // The only mirror that is tied to shares as well as to rent, because a change of shares also
    // changes what there is to collect.
    Core::BackendCalls::Mirror<Game::Profit::RentAvailableToCollect> rent{&IProfitService::GetRent,
                                                                          Game::Holds::Rent | Game::Holds::Shares};
    Engine::Task<> reloadNextCollection();
    Engine::Task<> settleDoubledRent();

    // A lambda, because GetRentCollectionDate also needs a player ID and so does not have the form
    // of the other mirrors' questions.
    Core::BackendCalls::Mirror<Game::Profit::RentCollectionDate> nextCollection{
        [this] { return reloadNextCollection(); }, Game::Holds::Rent};
    Core::BackendCalls::Mirror<Offer> recovery{&IProfitService::GetCashRecovery, Game::Holds::Rent};
    // 0 means that nothing is open. It is also 0 while PostRentCollect waits for the answer to a
    // doubled collection.
    qint64 doubledRentSentAt = 0;  // in ticks, when its answer was lost
};

}  // namespace Portfolio
