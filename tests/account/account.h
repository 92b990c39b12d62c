/*
 * Base fixture for tests of the account services. Its constructor supplies the services one by
 * one, lets a derived test add its own, and starts the session last, so that all of them belong to
 * it. A derived test calls signIn() itself when it needs a player.
 */
#pragma once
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
#include "tests/support/signing_in.h"

// A session with the services of the player's account, before anybody has signed in.
class AccountTest : public TestSupport::SigningInTest {
protected:
    // `more` supplies further services.
    explicit AccountTest(const std::function<void(SessionTest&)>& more = {})
    {
        supply<Core::TimeService>();
        supply<Account::AuthenticationService>();
        // A factory and not a plain type, because the player's id has to be read from the settings
        // when the service is made. Services made again after a sign-in thereby start with the
        // stored id.
        supply([] {
            return std::make_shared<Account::PlayerService>(
                Core::GameSession::GetPlayerInfo(Core::SettingsService()).Id);
        });
        supply<Account::AnnouncementService>();
        supply<Account::AchievementService>();
        supply<Account::CollectionService>();
        supply<Account::LeaderboardService>();
        supply<Account::CloudMessagingService>();
        supply<Account::ReferralService>();
        supply<Account::RateUsService>();
        supply<Account::QuestsService>();
        // Calling an empty std::function would throw. Further services have to be supplied before
        // the session starts.
        if (more)
            more(*this);
        startWithSignIn();
    }
};
