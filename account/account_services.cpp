/*
 * Registers the account services with the ServiceTable, each under its own string name. Where the
 * type alone is enough, the short form of supply is used; a service that needs a constructor
 * argument comes with a factory instead.
 */
#include "account_services.h"

#include "achievement_service.h"
#include "anouncement_service.h"
#include "authentication_service.h"
#include "cloud_messaging_service.h"
#include "collection_service.h"
#include "leaderboard_service.h"
#include "player_service.h"
#include "quests_service.h"
#include "rate_us_service.h"
#include "referral_service.h"
#include "service_table.h"

void supplyAccountServices()
{
    using Services::ServiceTable;
    ServiceTable::supply<Services::AuthenticationService>("AuthenticationService");
    // The constructor needs the stored player id, which is at hand only in the inputs the factory
    // is given, so a lambda builds this service and passes the id on.
    ServiceTable::supply("PlayerService", [](const Services::ServiceInputs& inputs) {
        return std::make_shared<Services::PlayerService>(inputs.StoredPlayerId);
    });
    ServiceTable::supply<Services::AnouncementService>("AnouncementService");
    ServiceTable::supply<Services::AchievementService>("AchievementService");
    ServiceTable::supply<Services::CollectionService>("CollectionService");
    ServiceTable::supply<Services::LeaderboardService>("LeaderboardService");
    ServiceTable::supply<Services::CloudMessagingService>("CloudMessagingService");
    ServiceTable::supply<Services::ReferralService>("ReferralService");
    ServiceTable::supply<Services::RateUsService>("RateUsService");
    ServiceTable::supply<Services::QuestsService>("QuestsService");
}
