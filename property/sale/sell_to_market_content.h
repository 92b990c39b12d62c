#pragma once
#include "core/balance/balance_config.h"
#include "engine/async/task.h"
#include "game/account/player_summary.h"
#include "property/sale/sell_content.h"

namespace Property {

// Listing at an auction, for a fee that depends on its duration. Its layout is MarketListing.
class SellPropertyToMarketContent : public Property::SellContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, priceText)
    LAYOUT_PART(Engine::Button, marketButton)
    LAYOUT_PART(Engine::Behaviour, timesParent)  // with a ToggleGroup
    LAYOUT_TEMPLATE(timeToggle)                  // with a label

public:
    static constexpr qsizetype MOST_DURATIONS = 5;  // that fit into a row

    struct Payload {
        SharesData Data;
        std::function<Engine::Task<bool>(MarketSharesPlaceEventArgs)> OnMarketShares;
    };

    using SellContent::SellContent;

    // Once. Nothing can be listed before the game's balance has told the durations.
    void SetData(const Payload& payload);

protected:
    void showValue() override;

private:
    void offerDurations(const QList<Core::AuctionConfig>& auctions);
    void selectAuctionTime(const QString& time);
    void updateMarketButton();
    QString refusal() const;
    Engine::Task<> placeSharesOnMarket();

    std::function<Engine::Task<bool>(MarketSharesPlaceEventArgs)> onMarketShares;
    QList<Core::AuctionConfig> durations;  // with their fees, as the game's balance has them now
    QString selectedTime;
    qint64 selectedCoins = 0;
    std::optional<Game::PlayerBalance> balance;
    bool isMarketFull = false;  // of the player's auctions
};

}  // namespace Property
