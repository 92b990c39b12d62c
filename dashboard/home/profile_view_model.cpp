/*
 * Copies service models into the observable properties that the home tab binds to, and resets them
 * for another player.
 */
#include "dashboard/home/profile_view_model.h"

namespace Dashboard {

void PlayerProfileViewModel::Update(const Game::Profile::PlayerProfile& profile)
{
    PrimaryAvatarUrl = profile.PrimaryAvatarUrl();
    Name = profile.Name;
    // GeoInfo, when present, wins over the profile's own CountryCode.
    CountryCode = profile.GeoInfo ? profile.GeoInfo->CountryCode : profile.CountryCode;
    PortfolioCapacity = profile.PortfolioCapacity;
}

void PlayerSummaryViewModel::Update(const Game::PlayerSummary& summary)
{
    PropertyValue = summary.PropertyValue;
    Level = summary.Level;
}

void RentAvailableToCollectViewModel::Update(const Game::Profit::RentAvailableToCollect& rent)
{
    Lost = rent.Lost;
    RecoveryCostCoins = rent.RecoveryCostCoins.value_or(0);
    AvailableToCollect = rent.AvailableToCollect;
}

void ProfileViewModel::Clear()
{
    // Empty models blank the texts, but their numbers could pass for real values, so the optional
    // ones are set to nullopt after each Update().
    PlayerProfile.Update({});
    PlayerProfile.NumberOfProperties = std::nullopt;
    PlayerProfile.PortfolioCapacity = std::nullopt;
    PlayerSummary.Update({});
    PlayerSummary.PropertyValue = std::nullopt;
    RentAvailableToCollect.Update({});
    RentAvailableToCollect.AvailableToCollect = std::nullopt;
}

}  // namespace Dashboard
