#include "startup/services.h"

#include "account/services/achievements/achievement_service.h"
#include "account/services/announcements/anouncement_service.h"
#include "account/services/authentication/authentication_service.h"
#include "account/services/collections/collection_service.h"
#include "account/services/leaderboard/leaderboard_service.h"
#include "account/services/messages/cloud_messaging_service.h"
#include "account/services/player/player_service.h"
#include "account/services/quests/quests_service.h"
#include "account/services/rate_us/rate_us_service.h"
#include "account/services/referral/referral_service.h"
#include "bank/catalogue/catalogue.h"
#include "bank/offers/banners_service.h"
#include "bank/offers/personalized_offers_service.h"
#include "bank/offers/promo_service.h"
#include "bank/services/ads_service.h"
#include "bank/services/bank_service.h"
#include "bank/services/shortfall_guide.h"
#include "bank/services/starter_pack_service.h"
#include "bank/services/video_rewards_service.h"
#include "core/assets/assets_service.h"
#include "core/balance/configs_service.h"
#include "core/cache/cache_service.h"
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "dashboard/services/quests_challenges_service.h"
#include "engine/device/platform.h"
#include "map/location/gps_mock_service.h"
#include "map/location/gps_service.h"
#include "map/services/agent_service.h"
#include "map/services/location_service.h"
#include "map/services/nft_service.h"
#include "map/services/venues_service.h"
#include "map/world/map_service.h"
#include "market/services/activities_service.h"
#include "market/services/marketplace_service.h"
#include "market/services/offers_service.h"
#include "market/services/stock_exchange_service.h"
#include "nearby/services/categories_service.h"
#include "portfolio/services/paperwork_service.h"
#include "portfolio/services/profit_service.h"
#include "property/services/portfolio_service.h"
#include "property/services/property_level_service.h"
#include "property/services/shares_service.h"
#include "property/services/upgrades_service.h"
#include "rewards/services/chests_service.h"
#include "rewards/services/inventory_service.h"
#include "rewards/services/lootboxes_service.h"
#include "rewards/services/rewards_service.h"
#include "tutorial/services/tutorial_services.h"
#include "ui/locale/translation_service.h"

Game::ServiceList Initializer::MakeServices()
{
    using namespace Services;
    using std::make_shared;

    // Made first, since others are made with them.
    std::shared_ptr<IGPSService> gps;
    if (Engine::Platform::instance().isEditor())
        gps = make_shared<GPSMockService>();
    else
        gps = make_shared<GPSService>();
    const auto settings = make_shared<::Services::SettingsService::SettingsService>();
    const auto player = make_shared<PlayerService>(GameSession::GetPlayerInfo(*settings).Id);

    // The first of a kind is the one that everybody gets, so the order is part of what callers rely on.
    return {
        make_shared<TimeService>(),
        gps,
        make_shared<Activities::ActivitiesService>(),
        settings,
        make_shared<AuthenticationService>(),
        player,
        make_shared<AnouncementService>(),
        make_shared<TranslationService>(),
        make_shared<ProfitService>(),
        make_shared<PortfolioService>(),
        make_shared<VenuesService>(),
        make_shared<AchievementService>(),
        make_shared<CollectionService>(),
        make_shared<ConfigsService>(),
        make_shared<LeaderboardService>(),
        make_shared<MarketplaceService>(),
        make_shared<OffersService>(),
        make_shared<CategoriesService>(),
        make_shared<MapService>(),
        make_shared<BankService>(),
        make_shared<CloudMessagingService>(),
        make_shared<StarterPackService>(),
        make_shared<ChestsService>(),
        make_shared<PromoService>(),
        make_shared<RewardsService>(),
        make_shared<ReferralService>(),
        make_shared<AgentService>(),
        make_shared<StockExchangeService>(),
        make_shared<LocationService>(),
        make_shared<AssetsService>(),
        make_shared<RateUsService>(),
        make_shared<PropertyLevelService>(),
        make_shared<BannersService>(),
        make_shared<Tutorial::OfflineTutorialService>(*settings),
        make_shared<Tutorial::OnlineTutorialService>(*settings),
        // A second one, which is never handed out: which services a session starts, and in which order, is given.
        make_shared<BannersService>(),
        make_shared<SharesService>(),
        make_shared<PersonalizedOffersService>(),
        make_shared<InventoryService>(),
        make_shared<PaperworkService>(),
        make_shared<QuestsService>(),
        make_shared<UpgradesService>(),
        make_shared<NFTService>(),
        make_shared<CacheService>(),
        make_shared<LootboxesService>(),
        make_shared<AdsService>(),
        make_shared<QuestsChallenges::QuestsChallengesService>(),
        make_shared<InAppPurchase::Catalogue>(),
        make_shared<ShortfallGuide>(),
        make_shared<VideoRewardsService>(),
    };
}
