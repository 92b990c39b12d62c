/*
 * Builds a Skill for display, turning its current and next effects into text by the same rule, so
 * the numbers themselves are not kept.
 */
#include "game/account/player_skills.h"

#include "engine/text/culture.h"
#include "engine/text/rounding.h"

namespace Game {
namespace {

QString writtenOut(double impact, const QString& type)
{
    if (type == QLatin1String("amount"))
        return QString::number(Engine::toInt32(impact));
    // Scaled before rounding: 0.25 becomes 25 and then "25 %", while rounding first would leave 0.
    const qint64 percentage = Engine::toInt64(Engine::roundHalfAway(impact * 100));
    return Engine::Culture().grouped(percentage) + QStringLiteral(" %");
}

}  // namespace

Skill::Skill(const QString& name, qint64 upgradeCost, qint32 level, double impact, double nextLevelImpact,
             const QString& impactType, std::optional<Discount::Price> price)
    : Name(name),
      UpgradeCost(upgradeCost),
      Level(level),
      Impact(writtenOut(impact, impactType)),
      NextLevelImpact(writtenOut(nextLevelImpact, impactType)),
      ImpactType(impactType),
      Price(std::move(price))
{
}

}  // namespace Game
