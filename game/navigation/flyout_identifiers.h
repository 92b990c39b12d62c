/*
 * Gives the flyout numbers their names and so completes the enum that identifiers.h only declares.
 * The underlying type has to stay int as it is there, or sources that see both will not compile.
 */
#pragma once
#include "game/navigation/identifiers.h"

namespace Game::Identifiers {

enum Flyout : int {
    PortfolioPropertyFlyout = 0,
    BuyPropertyFlyout = 1,
    TransactionFlyout = 2,
    NearVenuesListFlyout = 3,
    PortfolioListFlyout = 4,
    OtherPlayerPortfolioFlyout = 5,
    SkillFlyout = 6,
    AuctionPropertyFlyout = 7,
    BoostFlyout = 8,
    SelectLanguageFlyout = 9,
    CreditsFlyout = 10,
    SupportFlyout = 11,
    TrendsFlyout = 12,
    BankFlyout = 13,
    PortfolioPremiumPropertyFlyout = 14,
    BuyPremiumPropertyFlyout = 15,
    BuyPremiumNonNftPropertyFlyout = 16,
    PortfolioPremiumNonNftPropertyFlyout = 17,
    LicenceFlyout = 18,
};

}  // namespace Game::Identifiers
