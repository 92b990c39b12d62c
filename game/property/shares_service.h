#pragma once
#include "core/services/service.h"
#include "core/session/order.h"
#include "engine/async/task.h"
#include "game/property/portfolio_answers.h"
#include "game/property/printing_card.h"
#include "game/property/shares.h"
#include "server/response/service_response.h"

namespace Game {

// New shares of a venue that is sold out, for coins or for a card. Both changes have refreshed the balance, the profile
// and the portfolio when they return, also after a failure.
class ISharesService : public virtual Core::IService {
public:
    using PrintSharesResponse = Server::HttpResponseWithContent<PrintShares>;
    using PrintAndBuyResponse = Server::HttpResponseWithContent<Portfolio::BuyVenue>;
    using CardsResponse = Server::HttpResponseWithContent<QList<PrintingCard>>;
    using UseCardResponse = Server::HttpResponseWithContent<PrintingCard>;

    virtual Engine::Task<PrintSharesResponse> GetPrintShares(QString venueID, Engine::CancellationToken token) = 0;
    // `seen` as for IPortfolioService::PostBuyPropertyById.
    virtual Engine::Task<PrintAndBuyResponse> PostPrintAndBuyShares(QString venueID, qint64 shares,
                                                                    Core::BackendCalls::Order seen,
                                                                    Engine::CancellationToken token) = 0;
    virtual Engine::Task<CardsResponse> GetPrintingCards(Engine::CancellationToken token) = 0;
    virtual Engine::Task<UseCardResponse> PostUsePrintingCard(QString venueID, QString cardID,
                                                              Engine::CancellationToken token) = 0;
};

}  // namespace Game
