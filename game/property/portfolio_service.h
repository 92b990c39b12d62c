#pragma once
#include "core/services/service.h"
#include "core/session/order.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "engine/text/ordered_map.h"
#include "game/property/portfolio_answers.h"
#include "game/property/portfolio_card.h"
#include "game/property/property.h"
#include "game/property/purchase_context.h"
#include "game/property/shares.h"
#include "game/property/venue_details.h"
#include "server/response/service_response.h"

#include <QStringList>

namespace Game {

// One for each call; every failure carries the backend's error.
enum class PostDoubleRentError { UnSpecified = 0, Unspecified = UnSpecified };

// The player's properties, and what anybody may know of a venue's shares.
//
// A result without errors may lack its content: look before you use it. Lists of ids may have any length. A change runs
// to its end once it was sent, and has refreshed the balance and the portfolio when it returns.
class IPortfolioService : public virtual Core::IService {
public:
    using Properties = QList<Portfolio::Property>;
    using SharesByVenue = Engine::OrderedMap<Share>;
    using StateViewsByVenue = Engine::OrderedMap<PropertyStateView>;

    using PortfolioResponse = Server::HttpResponseWithContent<Properties>;
    using DetailsResponse = Server::HttpResponseWithContent<Portfolio::VenueDetails>;
    using SharesResponse = Server::HttpResponseWithContent<SharesByVenue>;
    using LevelResponse = Server::HttpResponseWithContent<Portfolio::LevelValuation>;
    using LevelsResponse = Server::HttpResponseWithContent<QList<Portfolio::LevelValuation>>;
    using StateViewsResponse = Server::HttpResponseWithContent<StateViewsByVenue>;
    using ShareholdersResponse = Server::HttpResponseWithContent<QList<Portfolio::ShareHolder>>;
    using CardResponse = Server::HttpResponseWithContent<GetPortfolioCard>;
    using TiersResponse = Server::HttpResponseWithContent<ShareholdersTiers>;
    using BuyResponse = Server::HttpResponseWithContent<Portfolio::BuyVenue>;
    using SellResponse = Server::HttpResponseWithContent<Sell>;
    using BuyUpgradeResponse = Server::HttpResponseWithContent<Portfolio::BuyUpgrade>;
    using LevelUpResponse = Server::HttpResponseWithContent<Game::PostLevelUp::LevelUp>;
    using FinishLevelUpResponse = Server::HttpResponse<>;
    using PaperworkResponse = Server::HttpResponse<>;
    using DoubleRentTokenResponse = Server::HttpResponseWithContent<Portfolio::DoubleRent>;
    using DoubleRentResponse = Server::HttpResponseWithContent<Portfolio::PostDoubleRent, PostDoubleRentError>;

    // The last portfolio at once, then each that is fetched; a failure takes nothing away. Absent only while that of a
    // player who has just signed in is still to come: keep what you show.
    virtual Engine::Stream<std::optional<Properties>> PortfolioModel() const = 0;
    // The venue of the last purchase or finished construction, and of every later one.
    virtual Engine::Stream<QString> LastUpdatedVenueID() const = 0;

    virtual Engine::Task<PortfolioResponse> GetPortfolio(Engine::CancellationToken token) = 0;
    virtual Engine::Task<> UpdatePortfolio(Engine::CancellationToken token) = 0;
    // Anybody's, without estimations; not published.
    virtual Engine::Task<PortfolioResponse> GetPlayerPortfolio(QString playerID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<DetailsResponse> GetVenueDetailsById(QString venueId, PurchaseContext context,
                                                              Engine::CancellationToken token) = 0;
    virtual Engine::Task<SharesResponse> GetShare(QString venueId, Engine::CancellationToken token) = 0;
    virtual Engine::Task<SharesResponse> GetShares(QStringList venueIds, Engine::CancellationToken token) = 0;
    virtual Engine::Task<LevelResponse> GetPropertyLevel(QString venueId, Engine::CancellationToken token) = 0;
    virtual Engine::Task<LevelsResponse> GetPropertyLevels(QStringList venueIds, Engine::CancellationToken token) = 0;
    virtual Engine::Task<StateViewsResponse> GetPropertiesStateView(QStringList venueIds,
                                                                    Engine::CancellationToken token) = 0;
    // Of all the player's properties.
    virtual Engine::Task<StateViewsResponse> GetPropertiesStateView(Engine::CancellationToken token) = 0;
    virtual Engine::Task<ShareholdersResponse> GetPropertyShareholders(QString venueID,
                                                                       Engine::CancellationToken token) = 0;
    virtual Engine::Task<CardResponse> GetPortfolioPropertyCard(QString venueID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<TiersResponse> GetShareholderTiersForVenue(QString venueID,
                                                                    Engine::CancellationToken token) = 0;
    // It holds for the session.
    virtual Engine::Stream<Portfolio::PortfolioConfig> Rules() const = 0;

    // `seen` is what else the player saw when he pressed, as the price and how many were left: pressed again meanwhile,
    // the same is ordered once.
    virtual Engine::Task<BuyResponse> PostBuyPropertyById(QString venueId, qint64 sharesForCash, qint64 sharesForCoins,
                                                          PurchaseContext context, Core::BackendCalls::Order seen,
                                                          Engine::CancellationToken token) = 0;
    // To the bank. The only change that refreshes nothing when it is refused.
    virtual Engine::Task<SellResponse> SellSharesVenue(QString venueId, qint64 shares, Core::BackendCalls::Order seen,
                                                       Engine::CancellationToken token) = 0;
    virtual Engine::Task<BuyUpgradeResponse> PostBuyPropertyUpgrade(QString venueID, qint32 upgradeID,
                                                                    Engine::CancellationToken token) = 0;
    // Starts the construction of the next level. The backend chooses levels and times itself: only the venue is sent.
    virtual Engine::Task<LevelUpResponse> PostLevelUp(QString venueID, std::optional<qint64> from,
                                                      std::optional<qint64> to, Engine::DateTime started,
                                                      QString length, Engine::CancellationToken token) = 0;
    // Finishes it, for coins while it still runs.
    virtual Engine::Task<FinishLevelUpResponse> PutLevelUp(QString venueID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<PaperworkResponse> PostCompletePaperwork(QString venueID, Engine::CancellationToken token) = 0;

    // The reward of an advert; neither call refreshes anything.
    virtual Engine::Task<DoubleRentTokenResponse> GetDoubleRentToken(Engine::CancellationToken token) = 0;
    virtual Engine::Task<DoubleRentResponse> PostDoubleRentToken(QString rewardToken,
                                                                 Engine::CancellationToken token) = 0;
};

}  // namespace Game
