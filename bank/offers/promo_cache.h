#pragma once
#include "game/bank/promo_offer.h"

namespace Bank {

struct ActivePromoData {
    QString UUID;
    QString ProductId;
    Engine::DateTime ActiveTillDateTime;

    static void Fields(auto& model, auto& field)
    {
        field("UUID", model.UUID);
        field("ProductId", model.ProductId);
        field("ActiveTillDateTime", model.ActiveTillDateTime);
    }
};

// Keeps a promotion from coming again too soon.
struct LockedPromoData {
    enum class State { Expired = 0, Pending = 1, Bought = 2 };

    QString UUID;
    QString ProductId;
    Engine::DateTime LockedDateTime;
    State Status = State::Expired;
    bool IsForBanner = false;

    friend bool operator==(const LockedPromoData&, const LockedPromoData&) = default;

    static void Fields(auto& model, auto& field)
    {
        field("UUID", model.UUID);
        field("ProductId", model.ProductId);
        field("LockedDateTime", model.LockedDateTime);
        field("Status", model.Status);
        field("IsForBanner", model.IsForBanner);
    }
};

// What is remembered about promotions. The active one, the locks and what was seen are stored; what may trigger the
// next one lasts for this run only.
class PromoCache {
public:
    // Nothing, with an error in the log, before the settings are there.
    static PromoCache* Instance();
    // The next use reads the settings again.
    static void Forget();

    const std::optional<Bank::ActivePromoData>& ActivePromoData() const { return activePromo; }
    // Starts its time, unless it runs already. None ends the active one without a lock.
    void ActivatePromo(const std::optional<Game::PromoOffer>& offer);
    // Locks the active one from the end of its time on.
    void ExpireActivePromoData();

    const QList<LockedPromoData>& LockedPromosData() const { return lockedPromo; }
    void AddLockedPromoData(const LockedPromoData& lock);
    void RemoveLockedPromoData(const LockedPromoData& lock);

    void MarkOfferAsSeen(const Game::PromoOffer& offer);
    bool HasSeenOffer(const Game::PromoOffer& offer) const;
    void UnseeOffer(const Game::PromoOffer& offer);

    // Keeps the largest single gain and the largest single loss.
    void CoinsBalanceDidChange(qint64 diff);
    // Whether there was a gain of so much, or for a negative amount such a loss. It counts once.
    bool CheckCoinsChangeAndReset(qint64 change);
    void BoughtSkill(const QString& name);
    bool CheckSkillAndRemove(const QString& name);

private:
    void saveActivePromoData() const;
    void saveLockedPromosData() const;

    std::optional<Bank::ActivePromoData> activePromo;
    QList<LockedPromoData> lockedPromo;
    qint64 coinsGain = 0;
    qint64 coinsLoss = 0;
    QStringList skillsBought;
};

}  // namespace Bank
