#include "account/services/player/player_transformations.h"

#include "account/conversions/money_conversions.h"
#include "core/balance/balance_transformations.h"
#include "core/session/conversion.h"

namespace Account {

std::optional<Game::PlayerBalance> ModelTransformations::ToBalance(const std::optional<Server::PlayerBalance>& balance)
{
    // An empty answer reads as a balance of zeros.
    if (!balance || (balance->Cash == 0 && balance->Coins == 0 && balance->Influence == 0))
        return Core::Conversion::failed("It tells no balance");
    return balance;
}

std::optional<Game::PlayerSummary> ModelTransformations::ToSummary(const std::optional<Server::PlayerSummary>& summary)
{
    if (!summary)
        return Core::Conversion::failed("Player Summary content is null!");
    // It tells nothing of the player, whose money is known.
    if (!summary->Balance)
        return Core::Conversion::failed("Player Summary Balance is null!");
    return Game::PlayerSummary{*summary};
}

std::optional<Game::Profile::PlayerProfile>
ModelTransformations::ToProfile(const std::optional<Server::Profile::PlayerProfile>& profile)
{
    if (!profile)
        return Core::Conversion::failed("Player Profile content is null!");
    Game::Profile::PlayerProfile made{*profile};
    made.Avatar = Core::AvatarUrlNormalizer::Normalize(made.Avatar);
    return made;
}

std::optional<Game::Profile::ProfileCompletedState>
ModelTransformations::ToGetProfileCompletedState(const std::optional<Server::Profile::ProfileCompletedState>& state)
{
    if (!state)
        return Core::Conversion::failed("Profile completed state is null");
    return state;
}

std::optional<Game::UpdateCost>
ModelTransformations::ToCost(const std::optional<Server::Profile::Update::UpdateCost>& cost)
{
    if (!cost)
        return Core::Conversion::failed("Content is null");
    return Game::UpdateCost{cost->Updates, cost->CoinsCost};
}

std::optional<Game::Cost> ModelTransformations::ToContextual(const std::optional<Server::Profile::Update::Cost>& cost)
{
    if (!cost)
        return Core::Conversion::failed("Content is null");
    Game::Cost made;
    if (cost->Combined && cost->Combined->ContextualsDict)
        made.Combined.ContextualsDict = *cost->Combined->ContextualsDict;
    return made;
}

std::optional<QList<Game::Skill>>
ModelTransformations::ToSkills(const std::optional<QList<Server::Skills::Skill>>& skills)
{
    if (!skills)
        return Core::Conversion::failed("Skill content is null!");
    QList<Game::Skill> made;
    for (const Server::Skills::Skill& w : *skills)
        made.emplaceBack(w.Name, w.UpgradeCost, w.Level, w.Impact, w.NextLevelImpact, w.ImpactType, toPrice(w.Price));
    return made;
}

std::optional<Game::PostBuySkillResponse>
ModelTransformations::ToBuySkillResponse(const std::optional<Server::Skills::PostBuySkillResponse>& response)
{
    if (!response)
        return Core::Conversion::failed("Post skill buy content is null");
    return response;
}

}  // namespace Account
