#pragma once
#include "portfolio/progress/paperwork_section_info.h"
#include "portfolio/upgrades/upgrades_info.h"
#include "property/buy/trading_flyout.h"
#include "property/owned/profit_value_info.h"
#include "property/sale/shares_value_info.h"

namespace UI::New {

// The card of an ordinary venue that the player owns shares of. While the paperwork of a purchase runs, it stands in
// the place of the buy section.
class PortfolioPropertyFlyout : public UI::New::Property::TradingFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::New::PaperworkSectionInfo, paperworkSection)
    LAYOUT_PART(UI::New::SharesValueInfo, sharesInfo)
    LAYOUT_PART(UI::New::ProfitValueInfo, profitInfo)
    LAYOUT_PART(UI::New::UpgradesInfo, upgradesInfo)

public:
    using TradingFlyout::TradingFlyout;
    int Identifier() const override;

protected:
    void Follow() override;
    Parameters OpeningParameters() const override;
    Channel channel() const override;

private:
    void showVenue(const Holding& holding, const Models::Shares::Share& share, const Terms& terms);
    void showUpgrades(const Holding& holding, const Models::Configs::Config& config);
    Engine::Task<> refreshUpgrades();
    void showPaperwork(const std::optional<Models::Paperwork::PaperworkInfo>& paperwork);
    Engine::Task<> finishPaperwork();
};

}  // namespace UI::New
