/*
 * Keeps one current promo in an observable property and hands it out through Offer(), beside an
 * optional end time for that promo. The player's id, level and level fraction are kept with it,
 * and private handlers take coin changes, skill names and new credentials.
 */
#pragma once
#include "core/session/game_session.h"
#include "game/bank/promo_service.h"

namespace Bank {

class PromoService : public Game::IPromoService, public Engine::Owner {
public:
    static constexpr double RETRY_TIMER_INTERVAL_SECONDS = 10;

    ~PromoService() override;

    void HookIntoEvents(Core::ServiceRegistry& game) override;

    Engine::Stream<Promo> Offer() const override { return offer; }
    std::optional<Engine::DateTime> OfferEnd() const override;
    Promo GetPromoAvailableToSpawn() override;
    void ReloadCurrentOffer() override;
    void MarkOfferAsSeen(const Game::PromoOffer& seen) override;
    Promos GetSpecialOffers() override;

private:
    Promo getHighestPriorityPromo();
    void coinsBalanceDidChange(qint64 diff);
    void boughtSkill(const QString& name);
    void onCredentialsChanged(const Core::GameSession::CredentialsEventArgs& credentials);

    Engine::Property<Promo> offer{Promo()};
    std::optional<Engine::DateTime> toldEnd;  // of that offer
    QString playerId;
    // Empty is distinct from 0, so test it before reading the number.
    std::optional<qint32> playerLevel;
    std::optional<float> playerLevelFraction;
};

}  // namespace Bank
