#pragma once
#include "core/config/interface_names.h"

// The numbers that name every screen, popup and flyout. Code passes them as plain integers:
//     ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::RankingScreen);
// They are stored and sent, so a number never changes; gaps are numbers of earlier versions.
namespace UI {
namespace Identifiers {

enum Screen : int {
    MapScreen = 1,
    DashboardScreen = 2,
    RankingScreen = 3,
    ProfileScreen = 4,
    OtherPlayerProfileScreen = 5,
    LogInScreen = 7,
    EmployeesEditScreen = 11,
    LoadingScreen = 12,
    MarketplaceScreen = 16,
    ARNearbyVenues = 17,
    RemoteConfigAppHealthCheck = 18,
    TutorialScreen = 19,  // the overlays of tutorial steps: never opened by the navigator
    OfflineTutorial = 20,
    ReturningPlayer = 21,
    FinishRegistrationScreen = 22,
    InventoryScreen = 23,
    QuestsScreen = 24,
    EnableGPSScreen = 25,
    TOSAcceptScreen = 26,
    IDFAScreen = 27,
    NavigationBar = 28,
    QuestsTabsScreen = 29,
};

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
    StarerPackPopup = 16,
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
    SortMarketplaceVenues = 40,
    SortNearVenues = 41,
    SortPortfolioVenues = 42,
    FilterVenues = 43,
    PropertyLevelPopup = 44,
    MakeOfferPopup = 45,
    RecievedOfferPopup = 46,
    CounterOfferPopup = 47,
    LootboxPromoPopup = 48,
    LootboxRewardPopup = 49,
    LootboxRewardChancesPopup = 50,
    LandsListPopup = 51,
    BankPopup = 52,
    FreeCoinsPopup = 53,
    ChestRewardPopupBase = 54,
    ChallengeRewardPopup = 55,
};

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
};

}  // namespace Identifiers

using ScreenIdentifier = Identifiers::Screen;
using PopupIdentifier = Identifiers::Popup;
using FlyoutIdentifier = Identifiers::Flyout;

}  // namespace UI
