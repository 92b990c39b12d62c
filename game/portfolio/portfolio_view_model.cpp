/*
 * Turns the backend's properties into flat rows for lists and sums their daily profit.
 * PortfolioViewModel makes one shared, constant row for each entry with a venue ID, and a row
 * copies what came, keeping its defaults where an optional part is absent. Construction and
 * paperwork are worked out from the row when asked.
 */
#include "game/portfolio/portfolio_view_model.h"

#include "core/services/time_service.h"

namespace Game {

// Members are initialised in the order the header declares them, so Venue has to stay ahead of
// VenueID, Name, Address and IsSpecial, and StateView ahead of Level, which read them.
PropertyViewModel::PropertyViewModel(const Portfolio::Property& property)
    : Venue(property.Venue),
      ShareholderTier(property.ShareholderTier),
      VenueID(Venue.ID),
      Name(Venue.Name),
      Address(Venue.Address.value_or(Venues::Address())),
      OwnedSharesValue(property.Shares * property.ShareValue),
      Shares(property.Shares),
      TotalShares(property.TotalShares),
      BoughtShares(property.BoughtShares),
      ShareValue(property.ShareValue),
      StateView(property.StateView),
      Level(StateView.CurrentLevel()),
      IsSpecial(Venue.IsSpecial)
{
    if (const auto& category = Venue.Category) {
        CollectionID = category->CollectionID;
        CategoryID = category->Id;
        CategoryNameID = category->NameID;
        CategoryValuationLevel = category->ValuationLevel;
    }
    if (Venue.Location) {
        Latitude = Venue.Location->Latitude;
        Longitude = Venue.Location->Longitude;
    }
    if (Venue.Extras) {
        NftTier = Venue.Extras->NftTier;
        CardUrl = Venue.Extras->CardUrl;
    }
    if (property.Paperwork) {
        PaperworkCost = property.Paperwork->FinishCost.value_or(0);
        PaperworkEndDate = property.Paperwork->EndDate.toUtc();
    }
    if (property.Estimation)
        Profit = property.Estimation->Profit;
    if (property.Purchase)
        PurchaseDate = property.Purchase->Date;
    if (Construction())
        NextLevel = Construction()->To;
}

std::optional<double> PropertyViewModel::DailyProfit() const
{
    // Profit is for one share: 2.5 with 4 shares gives 10.
    return Profit ? std::optional(*Profit * double(Shares)) : std::nullopt;
}

bool PropertyViewModel::IsInPaperwork() const { return PaperworkEndDate > Core::TimeService::UtcNow(); }

PortfolioViewModel::PortfolioViewModel(const QList<Portfolio::Property>& properties)
{
    for (const Portfolio::Property& property : properties) {
        if (!property.Venue.ID.isEmpty())
            Properties.push_back(std::make_shared<const PropertyViewModel>(property));
    }
}

std::optional<double> PortfolioViewModel::DailyProfit() const
{
    // Empty until a known profit is met: 3, unknown and 5 give 8, and unknown alone gives nothing,
    // while a portfolio without properties gives 0.
    std::optional<double> sum;
    for (const PropertyPtr& property : Properties) {
        if (const auto profit = property->DailyProfit())
            sum = sum.value_or(0) + *profit;
    }
    return Properties.empty() ? 0 : sum;
}

PropertyPtr PortfolioViewModel::Find(const QString& venueID) const
{
    const auto found = std::find_if(Properties.begin(), Properties.end(),
                                    [&](const PropertyPtr& property) { return property->VenueID == venueID; });
    // The caller shares ownership, so the row outlives this model if need be.
    return found == Properties.end() ? nullptr : *found;
}

}  // namespace Game
