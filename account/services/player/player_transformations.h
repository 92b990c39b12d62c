#pragma once
#include "game/account/player_profile.h"
#include "game/account/player_skills.h"
#include "game/account/player_summary.h"
#include "server/models/player.h"

namespace Services::Player {

// From the backend's records to those that the game reads. A missing record is logged and gives nothing.
struct ModelTransformations {
    template <class T>
    using Maybe = const std::optional<T>&;

    static std::optional<Models::Summary::PlayerSummary>
    ToSummary(Maybe<Server::Models::Summary::PlayerSummary> summary);
    static std::optional<Models::Summary::PlayerBalance>
    ToBalance(Maybe<Server::Models::Summary::PlayerBalance> balance);
    static std::optional<Models::Profile::PlayerProfile>
    ToProfile(Maybe<Server::Models::Profile::PlayerProfile> profile);
    static std::optional<Models::Profile::ProfileCompletedState>
    ToGetProfileCompletedState(Maybe<Server::Models::Profile::ProfileCompletedState> state);
    static std::optional<Models::Profile::Update::UpdateCost>
    ToCost(Maybe<Server::Models::Profile::Update::UpdateCost> cost);
    static std::optional<Models::Profile::Update::Cost> ToContextual(Maybe<Server::Models::Profile::Update::Cost> cost);
    static std::optional<QList<Models::Skills::Skill>> ToSkills(Maybe<QList<Server::Models::Skills::Skill>> skills);
    static std::optional<Models::Skills::PostBuySkillResponse>
    ToBuySkillResponse(Maybe<Server::Models::Skills::PostBuySkillResponse> response);
};

}  // namespace Services::Player
