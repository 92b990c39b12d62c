#include "property/sale/sell_to_market_content.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "engine/ui/input/toggle.h"
#include "game/account/player_service.h"
#include "game/market/marketplace_service.h"
#include "game/property/own_portfolio.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/text/amounts.h"

namespace UI::Flyout::OCS::Value {

void SellPropertyToMarketContent::SetData(const Payload& payload)
{
    onMarketShares = payload.OnMarketShares;
    SetUI(payload.Data);
    marketButton->setInteractable(false);
    service<Services::IConfigsService>()
        ->Configs()
        .subscribe([this](const Services::BalanceConfig& config) {
            if (selectedTime.isEmpty() && config && config->Marketplace)
                offerDurations(config->Marketplace->AuctionConfigs);
        })
        .until(this);
    const auto follow = [this](const Models::Summary::PlayerSummary& summary) {
        playerCoins = summary.Balance ? summary.Balance->Coins : 0;
        updateMarketButton();
    };
    service<Services::IPlayerService>()->PlayerSummaryModel().subscribe(follow).until(this);

    using Auctions = std::optional<Services::IMarketplaceService::AuctionList>;
    const auto count = [this](const std::tuple<Auctions, Models::Profile::PlayerProfile>& latest) {
        const auto& [auctions, player] = latest;
        const auto own = std::ranges::count(auctions.value_or(Services::IMarketplaceService::AuctionList()),
                                            service<Services::IPlayerService>()->CurrentPlayerID(),
                                            &Models::Marketplace::Auction::UserID);
        isMarketFull = player.MarketplaceCapacity > 0 && own >= player.MarketplaceCapacity;
    };
    Engine::combineLatest(service<Services::IMarketplaceService>()->AuctionsModel(),
                          service<Services::IPlayerService>()->PlayerProfileModel())
        .subscribe(count)
        .until(this);
}

void SellPropertyToMarketContent::offerDurations(const QList<Models::Configs::AuctionConfig>& auctions)
{
    QStringList offered;
    for (const Models::Configs::AuctionConfig& auction : auctions.mid(0, MOST_DURATIONS)) {
        if (offered.contains(auction.AuctionTime)) {
            Engine::Log::warning(auction.AuctionTime + QStringLiteral(" already added!"));
            continue;
        }
        offered += auction.AuctionTime;
        auto* const toggle = Engine::Scene::instance().copy<Engine::Toggle>(timeToggle, timesParent);
        toggle->setGroup(timesParent->get<Engine::ToggleGroup>());
        const auto length = Engine::TimeSpan::parseIso(auction.AuctionTime);
        toggle->getBelow<Engine::Label>()->setText(
            Auxiliary::DateAndTime::ToOneSignificant(length.value_or(Engine::TimeSpan())));
        toggle->onValueChanged.add([this, auction](bool chosen) {
            if (chosen)
                SelectAuctionTime(auction);
        });
        toggle->setChecked(offered.size() == 1);
    }
    marketButton->setInteractable(holding().Shares > 0 && !selectedTime.isEmpty());
}

void SellPropertyToMarketContent::SelectAuctionTime(const Models::Configs::AuctionConfig& auction)
{
    selectedTime = auction.AuctionTime;
    selectedCoins = auction.AuctionPrice;
    priceText->setText(Amounts::coins(selectedCoins));
    updateMarketButton();
}

void SellPropertyToMarketContent::updateMarketButton()
{
    Buttons::bindCoinPrice(
        marketButton, playerCoins, selectedCoins, [this] { PlaceSharesOnMarket(); }, Shortfall::Report::View,
        [this] { return refusal(); });
}

QString SellPropertyToMarketContent::refusal() const
{
    const QString ofShares = OwnPortfolio::refusalToAuction(holding().VenueID, chosenShares());
    return ofShares.isEmpty() && isMarketFull ? QStringLiteral("message_error_marketplace_capacity_full") : ofShares;
}

void SellPropertyToMarketContent::showValue()
{
    valueText->setText(Amounts::shortCash(Engine::BigInteger(holding().ShareValue) * chosenShares()));
}

Engine::Task<> SellPropertyToMarketContent::PlaceSharesOnMarket()
{
    const Buttons::BusyButton busy(marketButton);
    co_await onMarketShares({.Shares = chosenShares(), .SelectedTime = selectedTime, .CoinsCost = selectedCoins});
}

}  // namespace UI::Flyout::OCS::Value
