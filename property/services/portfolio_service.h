/*
 * Gives the game its access to the player's properties: it reads the list, the shares, the levels
 * and the cards of venues, and posts purchases, sales, upgrades and level-ups to the backend. Four
 * mirrors hold what has been loaded: the property list, the daily rent estimations, the state
 * views and the rules. Each mirror is built with the call that loads it, so a load of the list
 * goes through the public GetPortfolio, while the estimations and the rules come from private
 * fetches. The list's records have places for an estimation and a state view, which arrive in
 * separate answers and are joined to it by venue id.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/property/portfolio_service.h"

namespace Property {

class PortfolioService : public Game::IPortfolioService, public Engine::Owner {
public:
    // The most venue ids that one request carries.
    static constexpr qsizetype BATCH_SIZE = 100;

    // The mirrors get their loaders from the member initializers below, so a constructor needs to
    // name them only to replace those loaders.
    PortfolioService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Stream<std::optional<Properties>> PortfolioModel() const override;
    // Hands out the replay member itself as a stream, so subscribers share one source of venue
    // ids.
    Engine::Stream<QString> LastUpdatedVenueID() const override { return lastUpdatedVenueId; }

    Engine::Task<PortfolioResponse> GetPortfolio(Engine::CancellationToken token) override;
    Engine::Task<> UpdatePortfolio(Engine::CancellationToken token) override;
    Engine::Task<PortfolioResponse> GetPlayerPortfolio(QString playerID, Engine::CancellationToken token) override;
    Engine::Task<DetailsResponse> GetVenueDetailsById(QString venueId, Game::PurchaseContext context,
                                                      Engine::CancellationToken token) override;
    Engine::Task<SharesResponse> GetShare(QString venueId, Engine::CancellationToken token) override;
    // Takes a list of any length, while one request carries at most BATCH_SIZE ids: 250 ids need
    // at least three requests.
    Engine::Task<SharesResponse> GetShares(QStringList venueIds, Engine::CancellationToken token) override;
    Engine::Task<LevelResponse> GetPropertyLevel(QString venueId, Engine::CancellationToken token) override;
    Engine::Task<LevelsResponse> GetPropertyLevels(QStringList venueIds, Engine::CancellationToken token) override;
    Engine::Task<StateViewsResponse> GetPropertiesStateView(QStringList venueIds,
                                                            Engine::CancellationToken token) override;
    // The overload without ids is the one that the stateViews mirror loads with.
    Engine::Task<StateViewsResponse> GetPropertiesStateView(Engine::CancellationToken token) override;
    Engine::Task<ShareholdersResponse> GetPropertyShareholders(QString venueID,
                                                               Engine::CancellationToken token) override;
    Engine::Task<CardResponse> GetPortfolioPropertyCard(QString venueID, Engine::CancellationToken token) override;
    Engine::Task<TiersResponse> GetShareholderTiersForVenue(QString venueID, Engine::CancellationToken token) override;
    // The mirror is returned as a stream, so callers follow the rules as they are loaded and don't
    // fetch them themselves.
    Engine::Stream<Game::Portfolio::PortfolioConfig> Rules() const override { return rules; }
    Engine::Task<BuyResponse> PostBuyPropertyById(QString venueId, qint64 sharesForCash, qint64 sharesForCoins,
                                                  Game::PurchaseContext context, Core::BackendCalls::Order seen,
                                                  Engine::CancellationToken token) override;
    Engine::Task<SellResponse> SellSharesVenue(QString venueId, qint64 shares, Core::BackendCalls::Order seen,
                                               Engine::CancellationToken token) override;
    Engine::Task<BuyUpgradeResponse> PostBuyPropertyUpgrade(QString venueID, qint32 upgradeID,
                                                            Engine::CancellationToken token) override;
    // The length travels as text, not as a time span, and ModelTransformations::ToLevelUp likewise
    // leaves the length in the answer unparsed. Either end of the step may be left out.
    Engine::Task<LevelUpResponse> PostLevelUp(QString venueID, std::optional<qint64> from, std::optional<qint64> to,
                                              Engine::DateTime started, QString length,
                                              Engine::CancellationToken token) override;
    Engine::Task<FinishLevelUpResponse> PutLevelUp(QString venueID, Engine::CancellationToken token) override;
    Engine::Task<PaperworkResponse> PostCompletePaperwork(QString venueID, Engine::CancellationToken token) override;
    Engine::Task<DoubleRentTokenResponse> GetDoubleRentToken(Engine::CancellationToken token) override;
    Engine::Task<DoubleRentResponse> PostDoubleRentToken(QString rewardToken, Engine::CancellationToken token) override;

private:
    using RulesResponse = Server::HttpResponseWithContent<Game::Portfolio::PortfolioConfig>;
    // Takes no token, so no caller can cancel the load of rules that others may be waiting for.
    Engine::Task<RulesResponse> fetchRules();
    using EstimationsByVenue = Engine::OrderedMap<Game::Portfolio::RentEstimation>;
    using EstimationsResponse = Server::HttpResponseWithContent<EstimationsByVenue>;
    Engine::Task<PortfolioResponse> fetchList(Engine::CancellationToken token);
    // Works on a copy and is const: the list passed in stays as it was, and the joined list is the
    // return value.
    Properties complete(const Properties& properties) const;
    Engine::Task<EstimationsResponse> getDailyRentEstimations(Engine::CancellationToken token);
    QString venueUrl(const QString& venueId) const;
    QString ownedPropertyUrl(const QString& venueId) const;

    QString PORTFOLIO_URL;
    QString DOUBLE_RENT_URL;
    // Each load of the list asks for the other parts, too, and waits for them a little.
    Core::BackendCalls::Mirror<Properties> list{&IPortfolioService::GetPortfolio,
                                                Game::Holds::Shares | Game::Holds::Rent};
    // The empty token separates this load from the caller that caused it. The lambda holds this,
    // so the service has to stay at its address for as long as the mirror can load; the same goes
    // for stateViews and rules.
    Core::BackendCalls::Mirror<EstimationsByVenue> estimations{[this] { return getDailyRentEstimations({}); }};
    Core::BackendCalls::Mirror<StateViewsByVenue> stateViews{
        [this] { return GetPropertiesStateView(Engine::CancellationToken()); }};
    int loads = 0;
    Engine::Replay<QString> lastUpdatedVenueId;
    Core::BackendCalls::Mirror<Game::Portfolio::PortfolioConfig> rules{[this] { return fetchRules(); }};
};

}  // namespace Property
