/*
 * Names the popup numbers for the sources that open or compare them. The enum is unscoped, so its
 * values pass as plain integers without a cast, but its names also land directly in
 * Game::Identifiers. A new name must therefore differ from those of the screens and flyouts as
 * well.
 */
#pragma once
#include "game/navigation/identifiers.h"

namespace Game::Identifiers {

enum Popup : int {
    InfoPopup = 0,  // shown as a toast
    Toast = 1,
    CollectRentPopup = 2,
    ContentPopup = 3,
    EmployeePopup = 4,
    TipPopup = 5,
    MarketplaceOfferPopup = 6,
    FinishPaperworkPopup = 7,
    FinishLevelUpPopup = 8,
    UpgradePopup = 9,
    MarkerPopup = 10,
    CashRecoveryPopup = 11,
    RateUsPopup = 12,
    ChestRewardPopup = 13,
    ReferralLinkPopup = 14,
    PromoOfferPopUp = 15,
    StarerPackPopup = 16,  // sic
    // 17 and 18 are skipped. The explicit value on each line keeps the later numbers in place when
    // a line is added or removed.
    InternetConnectionFailedPopup = 19,
    NetworkErrorPopup = 20,
    UpdateAppPopup = 21,
    ServerErrorPopup = 22,
    MaintenancePopup = 23,
    GuestAttentionPopup = 24,
    PropertyCertificatePopup = 25,
    PremiumPropertyCertificatePopup = 26,
    LevelCertificatePopup = 27,
    RegisterReminderPopup = 28,
    CollectionPopup = 29,
    RewardPopup = 30,
    ConfirmSignOutPopup = 31,
    InfoSplashPopUp = 32,
    SkipOnlineTutorialPopup = 33,
    InventoryCardPopup = 34,
    QuestItemPopup = 35,
    QuestRewardPopup = 36,
    InventoryUsedPopup = 37,
    LevelUpPopup = 38,
    AccountDeletePopup = 39,
    // This name and the next three lack the popup suffix, yet they are numbered and used as popups
    // like the rest.
    SortMarketplaceVenues = 40,
    SortNearVenues = 41,
    SortPortfolioVenues = 42,
    FilterVenues = 43,
    PropertyLevelPopup = 44,
    MakeOfferPopup = 45,
    RecievedOfferPopup = 46,  // sic
    CounterOfferPopup = 47,
    LootboxPromoPopup = 48,
    LootboxRewardPopup = 49,
    LootboxRewardChancesPopup = 50,
    LandsListPopup = 51,
    BankPopup = 52,
    FreeCoinsPopup = 53,
    ChestRewardPopupBase = 54,
    ChallengeRewardPopup = 55,
    LeaveGuestPopup = 56,
};

}  // namespace Game::Identifiers
