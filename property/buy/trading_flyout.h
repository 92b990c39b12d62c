#pragma once
#include "property/buy/buy_info.h"
#include "property/card/property_flyout.h"
#include "property/header/property_info.h"

namespace Property {

// Base of the two cards of an ordinary venue: carries out what their buy section asks for. A purchase that was sent
// runs to its end; a card that was closed meanwhile shows and logs nothing of it.
class TradingFlyout : public Property::PropertyFlyout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the cards of ordinary venues")
    LAYOUT_PART(Property::PropertyInfo, propertyInfo)
    LAYOUT_PART(Property::BuyInfo, buyInfo)

public:
    using PropertyFlyout::PropertyFlyout;

protected:
    // How a card's purchases are known to the backend and to analytics.
    struct Channel {
        Game::PurchaseContext Context;
        QLatin1String BuyEvent;
        QLatin1String PrintEvent;
    };
    virtual Channel channel() const = 0;

    void showBuySection(const Game::Share& share, const Terms& terms,
                        const std::optional<Game::Profit::BuyEstimation>& estimation);
    // The venue in the head of the card.
    PropertyInfo::Payload description(std::optional<qint64> level, qint64 shares, qint64 maxShares) const;

private:
    enum class Way { Bought, Printed, PrintedByCard };

    Engine::Task<> venueBought(Terms shown, qint64 shares, qint64 totalPrintingFee, bool printAndBuy);
    Engine::Task<bool> useFreeCard(qint64 shares, QString cardID);
    void logPurchase(Way way, const Terms& terms, qint64 shares, qint64 printingFee) const;
    void showCertificate(qint64 ownShares, bool isWorthKnown) const;
    qint64 sharesOfPlayer() const;
};

}  // namespace Property
