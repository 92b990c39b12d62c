#pragma once
#include <QString>

#include <optional>

// Rewards for watching an advert: the backend issues a token before the advert and takes it back, unchanged, after it.
// The services that grant such rewards differ only in what a token says about its reward.
namespace Server {

template <class Reward>
struct AdRewardClaims {
    QString ID;
    QString Version;
    Reward Data;
    QString PlayerID;
    QString Secret;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("version", model.Version);
        field("data", model.Data);
        field("playerId", model.PlayerID);
        field("secret", model.Secret);
    }
};

template <class Reward>
struct AdRewardToken {
    std::optional<AdRewardClaims<Reward>> Claims;
    QString Token;
    static void Fields(auto& model, auto& field)
    {
        field("claims", model.Claims);
        field("token", model.Token);
    }
};

// Claims the reward.
struct AdRewardTokenBody {
    QString Token;
    static void Fields(auto& model, auto& field) { field("token", model.Token); }
};

struct AdRewardAnswer {
    bool IsAvailable = false;
    static void Fields(auto& model, auto& field) { field("available", model.IsAvailable); }
};

}  // namespace Server
