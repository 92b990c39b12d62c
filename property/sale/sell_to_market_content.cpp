/*
 * Lets the player put shares on the market for a chosen time, at a price in coins. SetData
 * subscribes to the configs, the balance, the auctions and the profile, and each of them updates a
 * piece of state. Choosing a time sets the price, and updateMarketButton then binds button,
 * balance and price together. The click goes through placeSharesOnMarket to the callback of the
 * payload, while refusal gives the reason when the shares can't be offered.
 */
#include "property/sale/sell_to_market_content.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "core/utils/lookup.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "engine/ui/input/toggle.h"
#include "game/account/own_balance.h"
#include "game/account/player_service.h"
#include "game/market/marketplace_service.h"
#include "game/property/own_portfolio.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/text/amounts.h"

namespace Property {

void SellPropertyToMarketContent::SetData(const Payload& payload)
{
    onMarketShares = payload.OnMarketShares;
    setUI(payload.Data);
    // There is no time to choose before the configs arrive; offerDurations enables the button.
    marketButton->setInteractable(false);
    service<Core::IConfigsService>()
        ->Configs()
        .subscribe([this](const Core::BalanceConfig& config) {
            if (!config || !config->Marketplace)
                return;
            durations = config->Marketplace->AuctionConfigs;
            // The first usable config makes the toggles. A later one keeps them and the player's
            // choice, and looks up the price of that time again.
            if (selectedTime.isEmpty())
                offerDurations(durations);
            else
                selectAuctionTime(selectedTime);
        })
        .until(this);
    const auto follow = [this](const UI::OwnBalance& known) {
        balance = known;
        updateMarketButton();
    };
    Game::ownBalance().subscribe(follow).until(this);

    using Auctions = std::optional<Game::IMarketplaceService::AuctionList>;
    const auto count = [this](const std::tuple<Auctions, Game::Profile::PlayerProfile>& latest) {
        const auto& [auctions, player] = latest;
        // A list that has not come yet counts as no auctions.
        const auto own = std::ranges::count(auctions.value_or(Game::IMarketplaceService::AuctionList()),
                                            service<Game::IPlayerService>()->CurrentPlayerID(), &Game::Auction::UserID);
        // A capacity of 0 or less sets no limit. With a capacity of 5, the fifth auction of the
        // player's own makes the market full. refusal reads the flag.
        isMarketFull = player.MarketplaceCapacity > 0 && own >= player.MarketplaceCapacity;
    };
    Engine::combineLatest(service<Game::IMarketplaceService>()->AuctionsModel(),
                          service<Game::IPlayerService>()->PlayerProfileModel())
        .subscribe(count)
        .until(this);
}

// The toggles are made from the first MOST_DURATIONS entries. The cut comes before the check for
// duplicates, so a repeated time uses up a place without getting a toggle.
void SellPropertyToMarketContent::offerDurations(const QList<Core::AuctionConfig>& auctions)
{
    QStringList offered;
    for (const Core::AuctionConfig& auction : auctions.mid(0, MOST_DURATIONS)) {
        if (offered.contains(auction.AuctionTime)) {
            Engine::Log::warning(auction.AuctionTime + QStringLiteral(" already added!"));
            continue;
        }
        offered += auction.AuctionTime;
        auto* const toggle = Engine::Scene::instance().copy<Engine::Toggle>(timeToggle, timesParent);
        // All toggles join the group of their parent, so that they form one choice.
        toggle->setGroup(timesParent->get<Engine::ToggleGroup>());
        const auto length = Engine::TimeSpan::parseIso(auction.AuctionTime);
        // A time that can't be parsed is shown as a zero length; its toggle still selects the time
        // as it was written.
        toggle->getBelow<Engine::Label>()->setText(
            Core::DateAndTime::ToOneSignificant(length.value_or(Engine::TimeSpan())));
        toggle->onValueChanged.add([this, time = auction.AuctionTime](bool chosen) {
            if (chosen)
                selectAuctionTime(time);
        });
        // Checks the first toggle made. It comes after the handler is added, so that this also
        // selects its time and price.
        toggle->setChecked(offered.size() == 1);
    }
    // Needs the selection made by the first toggle: with no durations on offer the button stays
    // disabled.
    marketButton->setInteractable(holding().Shares > 0 && !selectedTime.isEmpty());
}

void SellPropertyToMarketContent::selectAuctionTime(const QString& time)
{
    // The time is the key into durations, so it has to be spelt exactly as the config has it.
    selectedTime = time;
    if (const auto auction = Core::firstWith(durations, &Core::AuctionConfig::AuctionTime, time))
        selectedCoins = auction->AuctionPrice;
    priceText->setText(UI::Amounts::coins(selectedCoins));
    updateMarketButton();
}

// Called on each change of balance or of the chosen time, since both amounts are passed to the
// binding here.
void SellPropertyToMarketContent::updateMarketButton()
{
    UI::bindCoinPrice(
        marketButton, balance, selectedCoins, [this] { placeSharesOnMarket(); }, Game::Shortfall::Report::View,
        [this] { return refusal(); });
}

// Empty means that nothing stands in the way. A reason that concerns the shares comes before the
// full market.
QString SellPropertyToMarketContent::refusal() const
{
    const QString ofShares = Game::refusalToAuction(holding().VenueID, chosenShares());
    return ofShares.isEmpty() && isMarketFull ? QStringLiteral("message_error_marketplace_capacity_full") : ofShares;
}

void SellPropertyToMarketContent::showValue()
{
    // The whole value without deductions: 3 shares at 200 show 600.
    valueText->setText(UI::Amounts::shortCash(Engine::BigInteger(holding().ShareValue) * chosenShares()));
}

Engine::Task<> SellPropertyToMarketContent::placeSharesOnMarket()
{
    const UI::BusyButton busy(marketButton);
    // The number of shares, time and price are read at the moment of the click. Featured is not
    // set and stays false.
    co_await onMarketShares({.Shares = chosenShares(), .SelectedTime = selectedTime, .CoinsCost = selectedCoins});
}

}  // namespace Property
