#pragma once
#include "game/portfolio/paperwork_info.h"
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
    Engine::Task<> Fill() override;
    bool isComplete() const override;
    Channel channel() const override;

private:
    PropertyInfo::Payload description(qint64 ownShares);
    Level::LevelUpPayload levelUpData(qint64 ownShares);
    void fillUpgrades(const Models::Portfolio::ShareHolder& player);
    Engine::Task<> RefreshUpgrades();

    Engine::Task<> GetPaperworkDetails();
    void SetPaperwork();
    void ShowBuySection();
    Engine::Task<> OnPaperworkSpeedUp();
    Engine::Task<> OnPaperworkCompleted();

    std::optional<Models::Paperwork::PaperworkInfo> paperworkInfo;
    Engine::Slot followedBalance;                  // which describes the upgrades
    std::optional<BuyInfo::Payload> waitingOffer;  // for the buy section, once the paperwork is over
};

}  // namespace UI::New
