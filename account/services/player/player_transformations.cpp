#include "account/services/player/player_transformations.h"

#include "account/conversions/money_conversions.h"
#include "core/balance/balance_transformations.h"
#include "core/session/conversion.h"

namespace Services::Player {
namespace {

namespace Wire = Server::Models;

Models::Profile::GeographicData convert(const Wire::Profile::GeographicData& w)
{
    std::optional<Models::Profile::Coordinates> coordinates;
    if (w.Coordinates)
        coordinates = {w.Coordinates->Latitude, w.Coordinates->Longitude};
    return {w.ZipCode, w.RegionCode, w.City, w.CountryCode, w.IP, w.MetroCode, coordinates, w.TimeZone};
}

}  // namespace

std::optional<Models::Summary::PlayerBalance>
ModelTransformations::ToBalance(const std::optional<Wire::Summary::PlayerBalance>& balance)
{
    if (!balance)
        return Conversion::failed("Content is null");
    return MoneyConversions::ToBalance(balance);
}

std::optional<Models::Summary::PlayerSummary>
ModelTransformations::ToSummary(const std::optional<Wire::Summary::PlayerSummary>& summary)
{
    if (!summary)
        return Conversion::failed("Player Summary content is null!");
    const Wire::Summary::PlayerSummary& w = *summary;
    Models::Summary::PlayerSummary made{std::nullopt,         w.PropertyValue,  w.CurrentLevelThreshold,
                                        w.NextLevelThreshold, w.Level,          w.CashLimit,
                                        w.LastRent,           w.MaxRefillCoins, w.BoostEndDate};
    if (w.Balance)
        made.Balance = MoneyConversions::ToBalance(w.Balance);
    else
        Conversion::failed("Player Summary Balance is null!");
    return made;
}

std::optional<Models::Profile::PlayerProfile>
ModelTransformations::ToProfile(const std::optional<Wire::Profile::PlayerProfile>& profile)
{
    if (!profile)
        return Conversion::failed("Player Profile content is null!");
    const Wire::Profile::PlayerProfile& w = *profile;
    Models::Profile::PlayerProfile made;
    made.Name = w.Name;
    made.Photo = w.Photo;
    made.Photo_Small = w.Photo_Small;
    made.Avatar = AvatarUrlNormalizer::Normalize(w.Avatar);
    made.Level = w.Level;
    made.JoinDate = w.JoinDate;
    made.ExpirationDate = w.ExpirationDate;
    made.VipStatus = w.VipStatus;
    made.IsGuest = w.IsGuest;
    made.NumberOfProperties = w.NumberOfProperties;
    made.NumberOfSpecialProperties = w.NumberOfSpecialProperties;
    made.AchievementsCompleted = w.AchievementsCompleted;
    made.PortfolioCapacity = w.PortfolioCapacity;
    made.PaperworkCapacity = w.PaperworkCapacity;
    made.MarketplaceCapacity = w.MarketplaceCapacity;
    made.PlayerID = w.PlayerID;
    made.UserID = w.UserID;
    made.PlayerId = w.PlayerId;
    made.EmpireValue = w.EmpireValue;
    if (w.GeoInfo)
        made.GeoInfo = convert(*w.GeoInfo);
    made.CountryCode = w.CountryCode;
    made.City = w.City;
    return made;
}

std::optional<Models::Profile::ProfileCompletedState>
ModelTransformations::ToGetProfileCompletedState(const std::optional<Wire::Profile::ProfileCompletedState>& state)
{
    if (!state)
        return Conversion::failed("Profile completed state is null");
    return Models::Profile::ProfileCompletedState{state->ProfileCompleted};
}

std::optional<Models::Profile::Update::UpdateCost>
ModelTransformations::ToCost(const std::optional<Wire::Profile::Update::UpdateCost>& cost)
{
    if (!cost)
        return Conversion::failed("Content is null");
    Models::Profile::Update::UpdateCost made;
    if (const auto& w = cost->Updates)
        made.Updates = {w->NameVersion, w->GeoInfoVersion, w->AvatarVersion};
    made.CoinsPrice = cost->CoinsCost;
    return made;
}

std::optional<Models::Profile::Update::Cost>
ModelTransformations::ToContextual(const std::optional<Wire::Profile::Update::Cost>& cost)
{
    if (!cost)
        return Conversion::failed("Content is null");
    Models::Profile::Update::Cost made;
    if (cost->Combined && cost->Combined->ContextualsDict) {
        for (const auto& [avatar, w] : *cost->Combined->ContextualsDict)
            made.Combined.ContextualsDict.insert(avatar, {w.Description, w.Satisfied});
    }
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
    Models::Skills::PostBuySkillResponse made;
    if (const auto& paid = response->Paid) {
        made.Paid.emplace().Cash = paid->Cash;
        if (paid->Coin)
            made.Paid->Coin = {paid->Coin->Value, paid->Coin->TransactionID};
    }
    return made;
}

}  // namespace Services::Player
