#pragma once
#include "game/account/player_profile.h"
#include "game/account/player_skills.h"
#include "game/account/player_summary.h"
#include "server/models/player.h"

namespace Account {

// From the backend's records to those that the game reads. A missing record is logged and gives nothing.
struct ModelTransformations {
    template <class T>
    using Maybe = const std::optional<T>&;

    static std::optional<Game::PlayerSummary> ToSummary(Maybe<Server::PlayerSummary> summary);
    static std::optional<Game::PlayerBalance> ToBalance(Maybe<Server::PlayerBalance> balance);
    static std::optional<Game::Profile::PlayerProfile> ToProfile(Maybe<Server::Profile::PlayerProfile> profile);
    static std::optional<Game::Profile::ProfileCompletedState>
    ToGetProfileCompletedState(Maybe<Server::Profile::ProfileCompletedState> state);
    static std::optional<Game::UpdateCost> ToCost(Maybe<Server::Profile::Update::UpdateCost> cost);
    static std::optional<Game::Cost> ToContextual(Maybe<Server::Profile::Update::Cost> cost);
    static std::optional<QList<Game::Skill>> ToSkills(Maybe<QList<Server::Skills::Skill>> skills);
    static std::optional<Game::PostBuySkillResponse>
    ToBuySkillResponse(Maybe<Server::Skills::PostBuySkillResponse> response);
};

}  // namespace Account
