/*
 * Turns factories registered by name into the ordered list of services. supply() fills the map and
 * build() reads it, so factories have to be supplied before. build() first makes the services that
 * others take as inputs, then walks ORDER and puts everything in its place.
 */
#include "service_table.h"

#include "game_session.h"
#include "settings_service.h"

#include <map>
#include <string>

namespace Services {
namespace {

std::map<std::string, ServiceTable::Factory>& factories()
{
    // Created on first use, so supply() also works while other files' statics are still being
    // initialized.
    static std::map<std::string, ServiceTable::Factory> all;
    return all;
}

std::shared_ptr<IService> make(const char* name, const ServiceInputs& inputs)
{
    const auto found = factories().find(name);
    return found == factories().end() ? nullptr : found->second(inputs);
}

// The first of a kind is the one that everybody gets, so the order is part of what callers rely on.
constexpr const char* ORDER[] = {
    "TimeService", "GPSService", "ActivitiesService", "SettingsService", "AuthenticationService", "PlayerService",
    "AnouncementService", "TranslationService", "ProfitService", "PortfolioService", "VenuesService", "AchievementService",
    "CollectionService", "ConfigsService", "LeaderboardService", "MarketplaceService", "OffersService", "CategoriesService",
    "MapService", "BankService", "CloudMessagingService", "StarterPackService", "ChestsService", "PromoService",
    "RewardsService", "ReferralService", "AgentService", "StockExchangeService", "LocationService", "AssetsService",
    "RateUsService", "PropertyLevelService", "BannersService", "OfflineTutorialService", "OnlineTutorialService",
    "BannersService", "SharesService", "PersonalizedOffersService", "InventoryService", "PaperworkService", "QuestsService",
    "UpgradesService", "NFTService", "CacheService", "LootboxesService", "AdsService", "QuestsChallengesService",
};

}  // namespace

// A second factory under the same name replaces the first.
void ServiceTable::supply(const char* name, Factory factory) { factories()[name] = std::move(factory); }

Game::ServiceList ServiceTable::build()
{
    ServiceInputs inputs;
    // The order of these steps decides what a factory finds in its inputs: GPS gets them empty,
    // the player gets GPS, settings and the stored id, and the agent gets the same, without
    // itself.
    inputs.GPS = make("GPSService", inputs);
    const auto settings = std::make_shared<SettingsService::SettingsService>();
    inputs.Settings = settings;
    inputs.StoredPlayerId = GameSession::GetPlayerInfo(*settings).Id;
    const std::shared_ptr<IService> player = make("PlayerService", inputs);
    inputs.Agent = make("AgentService", inputs);

    // Remembers what was made above, so the loop places these instances instead of making new
    // ones. One that came out null stays null and is left out.
    const std::map<std::string, std::shared_ptr<IService>> made = {
        {"GPSService", inputs.GPS}, {"SettingsService", settings}, {"PlayerService", player}, {"AgentService", inputs.Agent}};
    Game::ServiceList services;
    for (const char* name : ORDER) {
        const auto known = made.find(name);
        if (std::shared_ptr<IService> service = known == made.end() ? make(name, inputs) : known->second)
            services.push_back(std::move(service));
    }
    return services;
}

}  // namespace Services
