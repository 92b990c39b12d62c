#pragma once
#include "game/property/shares_service.h"

namespace Services {

class SharesService : public ISharesService {
public:
    SharesService();
    void HookIntoEvents(Game&) override {}

    Engine::Task<PrintSharesResponse> GetPrintShares(QString venueID, Engine::CancellationToken token) override;
    Engine::Task<PrintAndBuyResponse> PostPrintAndBuyShares(QString venueID, qint64 shares,
                                                            Engine::CancellationToken token) override;
    Engine::Task<CardsResponse> GetPrintingCards(Engine::CancellationToken token) override;
    Engine::Task<UseCardResponse> PostUsePrintingCard(QString venueID, QString cardID,
                                                      Engine::CancellationToken token) override;

private:
    QString SHARES_URL;
};

}  // namespace Services
