#pragma once
#include "game/account/discount_price.h"
#include "server/models/player.h"

namespace Game {

struct Skill : IDiscountable {
    Skill() = default;
    // Effects are written out here: "3" for an amount, "25 %" for anything else.
    Skill(const QString& name, qint64 upgradeCost, qint32 level, double impact, double nextLevelImpact,
          const QString& impactType, std::optional<Discount::Price> price);

    bool IsDiscount() const override { return Price && !Price->Discounts.isEmpty(); }

    QString Name;  // also what a purchase names
    qint64 UpgradeCost = 0;
    qint32 Level = 0;
    QString Impact;
    QString NextLevelImpact;
    QString ImpactType;
    std::optional<Discount::Price> Price;
};

using Server::Skills::PostBuySkillResponse;

}  // namespace Game
