/*
 * Declares the service for printing shares, on demand or by card. Its two reads and two changes
 * share just the base address that the constructor sets.
 */
#pragma once
#include "game/property/shares_service.h"

namespace Property {

class SharesService : public Game::ISharesService {
public:
    SharesService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Task<PrintSharesResponse> GetPrintShares(QString venueID, Engine::CancellationToken token) override;
    // The caller's seen becomes part of the order that describes this change, next to the venue
    // and the amount; using a card takes no such argument.
    Engine::Task<PrintAndBuyResponse> PostPrintAndBuyShares(QString venueID, qint64 shares,
                                                            Core::BackendCalls::Order seen,
                                                            Engine::CancellationToken token) override;
    Engine::Task<CardsResponse> GetPrintingCards(Engine::CancellationToken token) override;
    Engine::Task<UseCardResponse> PostUsePrintingCard(QString venueID, QString cardID,
                                                      Engine::CancellationToken token) override;

private:
    QString SHARES_URL;
};

}  // namespace Property
