/*
 * Builds the complete list of services for a session. The GPS source, the settings and the player
 * service are made ahead of the list: the first depends on the platform, and the player service
 * and both tutorial services are constructed from the settings. The others are created in place,
 * and since a braced list is evaluated from left to right, they come into being in list order. No
 * object is kept here between calls, so two calls share nothing.
 */
#include "startup/services.h"

#include "account/services/achievements/achievement_service.h"
#include "account/services/announcements/announcement_service.h"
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

namespace Startup {

// A service that another one takes as a constructor argument needs a local variable above the
// list, because an entry made inside the list cannot be named by a later entry. A service that
// stands alone goes straight into the list, at the place where it is to be registered.
Core::ServiceRegistry::ServiceList makeServices()
{
    using std::make_shared;

    // Made first, since others are made with them.
    std::shared_ptr<Game::IGPSService> gps;
    // Both classes are held through the one interface, so the list has a single GPS entry
    // whichever was chosen: the mock in the editor, the real one elsewhere.
    if (Engine::Platform::instance().isEditor())
        gps = make_shared<Map::GPSMockService>();
    else
        gps = make_shared<Map::GPSService>();
    // The same settings object is read for the player's id, listed as a service and handed to both
    // tutorial services, so it has to exist before all of them. A new object at one of these
    // places would be a different one from the service that callers get.
    const auto settings = make_shared<Core::SettingsService>();
    // The id is the one that the settings hold at this moment. A sign-in that comes later does not
    // pass through this line, so the service has to learn the new id in another way.
    const auto player = make_shared<Account::PlayerService>(Core::GameSession::GetPlayerInfo(*settings).Id);

    // The first of a kind is the one that everybody gets, so the order is part of what callers rely on.
    return {
        make_shared<Core::TimeService>(),
        gps,
        make_shared<Market::ActivitiesService>(),
        settings,
        make_shared<Account::AuthenticationService>(),
        player,
        make_shared<Account::AnnouncementService>(),
        make_shared<UI::TranslationService>(),
        make_shared<Portfolio::ProfitService>(),
        make_shared<Property::PortfolioService>(),
        make_shared<Map::VenuesService>(),
        make_shared<Account::AchievementService>(),
        make_shared<Account::CollectionService>(),
        make_shared<Core::ConfigsService>(),
        make_shared<Account::LeaderboardService>(),
        make_shared<Market::MarketplaceService>(),
        make_shared<Market::OffersService>(),
        make_shared<Nearby::CategoriesService>(),
        make_shared<Map::MapService>(),
        make_shared<Bank::BankService>(),
        make_shared<Account::CloudMessagingService>(),
        make_shared<Bank::StarterPackService>(),
        make_shared<Rewards::ChestsService>(),
        make_shared<Bank::PromoService>(),
        make_shared<Rewards::RewardsService>(),
        make_shared<Account::ReferralService>(),
        make_shared<Map::AgentService>(),
        make_shared<Market::StockExchangeService>(),
        make_shared<Map::LocationService>(),
        make_shared<Core::AssetsService>(),
        make_shared<Account::RateUsService>(),
        make_shared<Property::PropertyLevelService>(),
        make_shared<Bank::BannersService>(),
        make_shared<Tutorial::OfflineTutorialService>(*settings),
        make_shared<Tutorial::OnlineTutorialService>(*settings),
        // A second one, which is never handed out: which services a session starts, and in which order, is given.
        make_shared<Bank::BannersService>(),
        make_shared<Property::SharesService>(),
        make_shared<Bank::PersonalizedOffersService>(),
        make_shared<Rewards::InventoryService>(),
        make_shared<Portfolio::PaperworkService>(),
        make_shared<Account::QuestsService>(),
        make_shared<Property::UpgradesService>(),
        make_shared<Map::NFTService>(),
        make_shared<Core::CacheService>(),
        make_shared<Rewards::LootboxesService>(),
        make_shared<Bank::AdsService>(),
        make_shared<Dashboard::QuestsChallengesService>(),
        make_shared<Bank::Catalogue>(),
        make_shared<Bank::ShortfallGuide>(),
        make_shared<Bank::VideoRewardsService>(),
    };
}

}  // namespace Startup
