#pragma once
#include "portfolio/progress/paperwork_section_info.h"
#include "portfolio/upgrades/upgrades_info.h"
#include "property/buy/trading_flyout.h"
#include "property/owned/profit_value_info.h"
#include "property/sale/shares_value_info.h"

namespace Property {

// The card of an ordinary venue that the player owns shares of. While the paperwork of a purchase runs, it stands in
// the place of the buy section.
class PortfolioPropertyFlyout : public Property::TradingFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Portfolio::PaperworkSectionInfo, paperworkSection)
    LAYOUT_PART(Property::SharesValueInfo, sharesInfo)
    LAYOUT_PART(Property::ProfitValueInfo, profitInfo)
    LAYOUT_PART(Portfolio::UpgradesInfo, upgradesInfo)

public:
    using TradingFlyout::TradingFlyout;
    int Identifier() const override;

protected:
    void follow() override;
    Parameters openingParameters() const override;
    Channel channel() const override;

private:
    void showVenue(const Holding& holding, const Game::Share& share, const Terms& terms);
    void showUpgrades(const Holding& holding, const Core::Config& config);
    Engine::Task<> refreshUpgrades();
    void showPaperwork(const std::optional<Game::PaperworkInfo>& paperwork);
    Engine::Task<> finishPaperwork();
};

}  // namespace Property
