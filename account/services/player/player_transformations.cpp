#include "account/services/player/player_transformations.h"

#include "account/conversions/money_conversions.h"
#include "core/balance/balance_transformations.h"
#include "core/session/conversion.h"

namespace Services::Player {

namespace Wire = Server::Models;

std::optional<Models::Summary::PlayerBalance>
ModelTransformations::ToBalance(const std::optional<Wire::Summary::PlayerBalance>& balance)
{
    // An empty answer reads as a balance of zeros.
    if (!balance || (balance->Cash == 0 && balance->Coins == 0 && balance->Influence == 0))
        return Conversion::failed("It tells no balance");
    return balance;
}

std::optional<Models::Summary::PlayerSummary>
ModelTransformations::ToSummary(const std::optional<Wire::Summary::PlayerSummary>& summary)
{
    if (!summary)
        return Conversion::failed("Player Summary content is null!");
    // It tells nothing of the player, whose money is known.
    if (!summary->Balance)
        return Conversion::failed("Player Summary Balance is null!");
    return Models::Summary::PlayerSummary{*summary};
}

std::optional<Models::Profile::PlayerProfile>
ModelTransformations::ToProfile(const std::optional<Wire::Profile::PlayerProfile>& profile)
{
    if (!profile)
        return Conversion::failed("Player Profile content is null!");
    Models::Profile::PlayerProfile made{*profile};
    made.Avatar = AvatarUrlNormalizer::Normalize(made.Avatar);
    return made;
}

std::optional<Models::Profile::ProfileCompletedState>
ModelTransformations::ToGetProfileCompletedState(const std::optional<Wire::Profile::ProfileCompletedState>& state)
{
    if (!state)
        return Conversion::failed("Profile completed state is null");
    return state;
}

std::optional<Models::Profile::Update::UpdateCost>
ModelTransformations::ToCost(const std::optional<Wire::Profile::Update::UpdateCost>& cost)
{
    if (!cost)
        return Conversion::failed("Content is null");
    return Models::Profile::Update::UpdateCost{cost->Updates, cost->CoinsCost};
}

std::optional<Models::Profile::Update::Cost>
ModelTransformations::ToContextual(const std::optional<Wire::Profile::Update::Cost>& cost)
{
    if (!cost)
        return Conversion::failed("Content is null");
    Models::Profile::Update::Cost made;
    if (cost->Combined && cost->Combined->ContextualsDict)
        made.Combined.ContextualsDict = *cost->Combined->ContextualsDict;
    return made;
}

std::optional<QList<Models::Skills::Skill>>
ModelTransformations::ToSkills(const std::optional<QList<Wire::Skills::Skill>>& skills)
{
    if (!skills)
        return Conversion::failed("Skill content is null!");
    QList<Models::Skills::Skill> made;
    for (const Wire::Skills::Skill& w : *skills)
        made.emplaceBack(w.Name, w.UpgradeCost, w.Level, w.Impact, w.NextLevelImpact, w.ImpactType,
                         MoneyConversions::ToPrice(w.Price));
    return made;
}

std::optional<Models::Skills::PostBuySkillResponse>
ModelTransformations::ToBuySkillResponse(const std::optional<Wire::Skills::PostBuySkillResponse>& response)
{
    if (!response)
        return Conversion::failed("Post skill buy content is null");
    return response;
}

}  // namespace Services::Player
