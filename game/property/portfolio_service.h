#pragma once
#include "core/services/service.h"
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

namespace Services {

// One for each call; every failure carries the backend's error.
namespace Portfolio {
enum class PostDoubleRentError { UnSpecified = 0, Unspecified = UnSpecified };
}  // namespace Portfolio

// The player's properties, and what anybody may know of a venue's shares.
//
// A result without errors may lack its content: look before you use it. Lists of ids may have any length. A change runs
// to its end once it was sent, and has refreshed the balance and the portfolio when it returns.
class IPortfolioService : public virtual IService {
public:
    using Properties = QList<Models::Portfolio::Property>;
    using SharesByVenue = Engine::OrderedMap<Models::Shares::Share>;
    using StateViewsByVenue = Engine::OrderedMap<Models::Portfolio::PropertyStateView::PropertyStateView>;

    using PortfolioResponse = HttpResponseWithContent<Properties>;
    using DetailsResponse = HttpResponseWithContent<Models::Portfolio::VenueDetails>;
    using SharesResponse = HttpResponseWithContent<SharesByVenue>;
    using LevelResponse = HttpResponseWithContent<Models::Portfolio::LevelValuation>;
    using LevelsResponse = HttpResponseWithContent<QList<Models::Portfolio::LevelValuation>>;
    using StateViewsResponse = HttpResponseWithContent<StateViewsByVenue>;
    using ShareholdersResponse = HttpResponseWithContent<QList<Models::Portfolio::ShareHolder>>;
    using CardResponse = HttpResponseWithContent<Models::Portfolio::GetPortfolioCard::GetPortfolioCard>;
    using TiersResponse = HttpResponseWithContent<Models::Portfolio::ShareholdersTiers::ShareholdersTiers>;
    using BuyResponse = HttpResponseWithContent<Models::Portfolio::BuyVenue>;
    using SellResponse = HttpResponseWithContent<Models::Portfolio::Sell::Sell>;
    using BuyUpgradeResponse = HttpResponseWithContent<Models::Portfolio::BuyUpgrade>;
    using LevelUpResponse = HttpResponseWithContent<Models::Portfolio::PostLevelUp::LevelUp>;
    using FinishLevelUpResponse = HttpResponse<>;
    using PaperworkResponse = HttpResponse<>;
    using DoubleRentTokenResponse = HttpResponseWithContent<Models::Portfolio::DoubleRent>;
    using DoubleRentResponse =
        HttpResponseWithContent<Models::Portfolio::PostDoubleRent, Portfolio::PostDoubleRentError>;

    // The outcome of the last GetPortfolio and of every later one. Absent after a failure: keep what you show.
    virtual Engine::Stream<std::optional<Properties>> PortfolioModel() const = 0;
    // The venue of the last purchase or finished construction, and of every later one.
    virtual Engine::Stream<QString> LastUpdatedVenueID() const = 0;

    virtual Engine::Task<PortfolioResponse> GetPortfolio(Engine::CancellationToken token) = 0;
    virtual Engine::Task<> UpdatePortfolio(Engine::CancellationToken token) = 0;
    // Anybody's, without estimations; not published.
    virtual Engine::Task<PortfolioResponse> GetPlayerPortfolio(QString playerID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<DetailsResponse> GetVenueDetailsById(QString venueId,
                                                              UI::New::Property::PurchaseContext context,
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
    virtual Engine::Stream<Models::Portfolio::PortfolioConfig> Rules() const = 0;

    virtual Engine::Task<BuyResponse> PostBuyPropertyById(QString venueId, qint64 sharesForCash, qint64 sharesForCoins,
                                                          UI::New::Property::PurchaseContext context,
                                                          Engine::CancellationToken token) = 0;
    // To the bank. The only change that refreshes nothing when it is refused.
    virtual Engine::Task<SellResponse> SellSharesVenue(QString venueId, qint64 shares,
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

}  // namespace Services
